#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "ui/frame/AWindowController.h"
#include "ui/widgets/InputFieldSprite.h"

namespace Trovenna {

/// What has been typed into the password popup so far, while it holds only letters and digits.
struct InputSignal : Signal<QString> {};

/// For "RacePassword".
struct RacePassPopupProperties : WindowProperties {
    QString Title;
    QString Message;  ///< the text that the field begins with
    QString OKText = "OK";
    QString CancelText = "Cancel";
    bool ShowOption = false;  ///< with a cancel button
    Callback<> OnClickOK;     ///< the popup stays open, to show what the server has against the password
    Callback<> OnClickCancel;
};

/// Asks for the password of a protected race.
class RacePassword : public AWindowController<RacePassPopupProperties> {
protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    void OnRefused(const QString& warning);
    void OnValueChanged(const QString& text);

    Text m_txtTitle{this, "m_txtTitle"};
    Text m_txtOKText{this, "m_txtOKText"};
    Text m_txtCancelText{this, "m_txtCancelText"};
    Text m_warning{this, "m_warning"};
    InputFieldSprite m_inputName{this, "m_inputName", SpriteIcon::Lock, true};
    Button m_btnOk{this, "m_btnOk"};
    Button m_btnCancel{this, "m_btnCancel"};
};

}  // namespace Trovenna
