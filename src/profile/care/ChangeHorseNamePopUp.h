#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/InputField.h"
#include "engine/controls/Text.h"
#include "engine/objects/Callback.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

struct ChangeHorseNameProperties : WindowProperties {
    QString Title;
    QString Message;  ///< the name to start from
    QString OKText = "OK";
    QString CancelText = "Cancel";
    bool ShowOption = false;  ///< with a cancel button
    bool IsEnough = false;    ///< the balance covers the fee
    Callback<> OnClickOK;
    Callback<> OnClickCancel;
};

/// Takes a horse's new name and checks its form. The name goes out as OnEditName; what the server has against
/// it comes in as WarningInputSignal.
class ChangeHorseNamePopUp : public AWindowController<ChangeHorseNameProperties> {
private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void Warn(const QString& warning);
    void OnEndEdit(const QString& name);
    void OnOk();
    void OnCancel();

    Text m_txtOKText{this, "m_txtOKText"};
    Text m_txtCancelText{this, "m_txtCancelText"};
    Text m_warning{this, "m_warning"};
    InputField m_inputName{this, "m_inputName"};
    Button m_btnOk{this, "m_btnOk"};
    Button m_btnCancel{this, "m_btnCancel"};
};

}  // namespace Trovenna
