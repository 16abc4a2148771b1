#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "routes/EconomyRoutes.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// The player's three balances and the ways between them. The server may ask for an advert before a claim.
class BalanceWindow : public AWindowController<BalanceProperties> {
private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void UpdateInGameTokenUI();
    void UpdateUserTokenUI();
    void SetInteractable(bool interactable);
    void OnClick(BalanceType type);
    void CheckClaimAdRequired(BalanceType type);
    void ShowAdConfirmPopup(BalanceType type);
    void OpenAdPopup(BalanceType type);

    Text txtSeko{this, "txtSeko"};
    Text txtOrva{this, "txtOrva"};
    Text txtTalin{this, "txtTalin"};
    Button btnBack{this, "btnBack"};
    Button btnDirections[4]{
        {this, "SEKO_TO_ORVA"}, {this, "TALIN_TO_ORVA"}, {this, "TALIN_TO_SEKO"}, {this, "ORVA_TO_SEKO"}};
    BalanceType _balanceType{};  ///< the one chosen last
};

}  // namespace Trovenna
