/*
 * Holds the controls for one horse's energy and the reading that fetches its boosters. The horse
 * itself lives in the window properties.
 */
#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "kit/Reading.h"
#include "kit/horse/HorseAvatarUIController.h"
#include "routes/EconomyRoutes.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// Shows how tired a horse is, and the three ways to mend that.
class EnergyRecoverPopup : public AWindowController<EnergyRecoverProperties> {
private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void WhileHiding() override;
    // Does nothing for another horse than the one in the properties, or while they hold none.
    void Update(const HorseDetailData& horse);
    void Buy(RecoverType type);
    void OfferBoosters();

    HorseAvatarUIController horseAvatarUIController{this, "horseAvatarUIController"};
    Text txtName{this, "txtName"};
    Text txtEnergy{this, "txtEnergy"};
    Image imgFillEnergy{this, "imgFillEnergy"};
    Button btnRecover1h{this, "btnRecover1h"};
    Text txtPrice1h{this, "txtPrice1h"};
    Button btnFullRecover{this, "btnFullRecover"};
    Text txtPriceFull{this, "txtPriceFull"};
    Button btnList{this, "btnList"};
    Button btnClose{this, "btnClose"};
    // Used by the list button alone, and dropped when the popup hides, so that a late page opens
    // nothing.
    Reading m_boosters{this};
};

}  // namespace Trovenna
