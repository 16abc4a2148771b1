#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

struct GuildConfirmDonationPopupProperties : WindowProperties {
    bool IsMultiItems = false;
    double Amount = 0;  ///< none is named where it is 0
    Sprite ItemIcon;
    QString UrlIcon;  ///< where there is no ItemIcon
    QString ItemName;
    Callback<> ConfirmCallback;
};

/// The last question before something goes to the vault for good.
class GuildConfirmDonationPopup : public AWindowController<GuildConfirmDonationPopupProperties> {
public:
    Control _goMultiItems{this, "_goMultiItems"};
    Control _goSingleItem{this, "_goSingleItem"};
    Text _textDonationItemAmount{this, "_textDonationItemAmount"};
    Text _textDonationItemName{this, "_textDonationItemName"};
    Image _imgItemIcon{this, "_imgItemIcon"};
    Button _btnNo{this, "_btnNo"};
    Button _btnYes{this, "_btnYes"};

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    void OnConfirmYesDonation();
};

}  // namespace Trovenna
