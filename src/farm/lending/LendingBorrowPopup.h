#pragma once

#include "api/records/LendingRecords.h"
#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "engine/objects/Callback.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

struct LendingBorrowProperties : WindowProperties {
    int horseID = 0;
    QString HorseName;
    QString LendingType;
    Trovenna::PriceConfig PriceConfig;
    engine::Callback<> Callback;  ///< the player has approved
    bool IsMsp = false;           ///< the horse has a VIP pass
    QString MspExpiredDate;
};

/// The terms of a rental, for the renter to approve. It stays until the server has answered.
class LendingBorrowPopup : public AWindowController<LendingBorrowProperties> {
public:
    Text txtHorseName{this, "txtHorseName"};
    Text txtRentalDay{this, "txtRentalDay"};
    Text txtRentalPrice{this, "txtRentalPrice"};
    Control objIconORVA{this, "objIconORVA"};
    Text txtMeshExpiredDate{this, "txtMeshExpiredDate"};
    Button btnApprove{this, "btnApprove"};
    Button btnClose{this, "btnClose"};

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    void OnClickApprove();
};

}  // namespace Trovenna
