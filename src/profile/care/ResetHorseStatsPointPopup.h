#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "engine/objects/Callback.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

struct ResetHorseStatsPointPopupProperties : WindowProperties {
    QString Title;  ///< "Notification" when empty
    QString Message;
    QString OKText = "OK";
    QString CancelText = "Cancel";
    Text::Alignment TextAlignmentOption = Text::Centre;
    SpriteSet SpriteAssetOfTextContent;  ///< the common ones when empty
    Callback<> OnClickOK;
    Callback<> OnClickCancel;
};

/// For the reset popup's warning line, while the popup is open.
struct OnShowWarningIfFailedToResetStatsPointSignal : Signal<QString> {};

/// A question that stays open when it is agreed to, so that it can show what stands in the way.
class ResetHorseStatsPointPopup : public AWindowController<ResetHorseStatsPointPopupProperties> {
private:
    void AddListeners() override;
    void OnPropertiesSet() override;

    Text _textTitle{this, "_textTitle"};
    Text _textContent{this, "_textContent"};
    Text _textWarning{this, "_textWarning"};
    Text _textButtonConfirm{this, "_textButtonConfirm"};
    Text _textButtonCancel{this, "_textButtonCancel"};
    Button _btnConfirm{this, "_btnConfirm"};
    Button _btnCancel{this, "_btnCancel"};
};

}  // namespace Trovenna
