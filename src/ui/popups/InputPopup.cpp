/*
 * Fills the prompt from its record, lets OK be pressed only while the line has text, and sends
 * each change out through OnEditName.
 */
#include "ui/popups/InputPopup.h"

namespace Trovenna {

void InputPopup::AddListeners() {
    m_btnOk.clicked.AddListener(this, &InputPopup::OnOk);
    m_btnCancel.clicked.AddListener(this, &InputPopup::OnCancel);
    m_inputName.changed.AddListener(this, &InputPopup::OnChanged);
}

void InputPopup::OnPropertiesSet() {
    m_txtTitle.SetText(Properties().Title);
    m_txtOKText.SetText(Properties().OKText);
    m_txtCancelText.SetText(Properties().CancelText);
    m_btnCancel.SetShown(Properties().ShowOption);
    // On coming back, the typed text stays, so the OK button is set from the field and not from
    // Message.
    if (!IsBack()) m_inputName.SetText(Properties().Message);
    m_btnOk.SetInteractable(!m_inputName.GetText().isEmpty());
}

void InputPopup::OnChanged(QString text) {
    m_btnOk.SetInteractable(!text.isEmpty());
    Signals::Get<OnEditName>().Dispatch(text);
}

void InputPopup::OnOk() {
    Properties().OnClickOK();
    UI_Close();
}

void InputPopup::OnCancel() {
    // Copied before closing, so the action does not depend on the record after UI_Close.
    const auto action = Properties().OnClickCancel;
    UI_Close();
    action();
}

}  // namespace Trovenna
