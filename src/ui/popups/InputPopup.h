/*
 * A text prompt whose captions, first text and actions come from an InputPopupProperties record.
 * The typed text leaves through the OnEditName signal, as the OK action takes no argument.
 */
#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/InputField.h"
#include "engine/controls/Text.h"
#include "ui/frame/AWindowController.h"
#include "ui/popups/InputPopupProperties.h"

namespace Trovenna {

/// Asks for one line of text, which can't be left empty.
class InputPopup : public AWindowController<InputPopupProperties> {
public:
    Text m_txtTitle{this, "m_txtTitle"};
    Text m_txtOKText{this, "m_txtOKText"};
    Text m_txtCancelText{this, "m_txtCancelText"};
    InputField m_inputName{this, "m_inputName"};
    Button m_btnOk{this, "m_btnOk"};
    Button m_btnCancel{this, "m_btnCancel"};

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    void OnOk();
    // Closes before running its action, whereas OnOk runs its action first.
    void OnCancel();
    void OnChanged(QString text);
};

}  // namespace Trovenna
