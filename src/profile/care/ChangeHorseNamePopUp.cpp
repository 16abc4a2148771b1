/*
 * Checks a horse's new name while it is typed and passes it on when editing ends. Warn ties the
 * warning to the OK button: a text locks it, an empty one frees it. The name leaves by OnEditName
 * before OnClickOK runs, so the listener already has it when it is asked to act.
 */
#include "profile/care/ChangeHorseNamePopUp.h"

#include <QRegularExpression>

#include "routes/HubRoutes.h"
#include "ui/popups/InputPopupProperties.h"

namespace Trovenna {

namespace {

constexpr int ShortestName = 3;
constexpr int LongestName = 20;
const QString OuterSpace = "You can't use space before or after horse's name";

/// Empty for a name that may be typed on, or sent.
QString FaultOf(const QString& name) {
    static const QRegularExpression special("[^A-Za-z0-9 ]");
    // The first fault wins: "Al!" is told of its special character, not of its length. A name that
    // is too long is left to the field's limit.
    if (name.startsWith(u' ')) return OuterSpace;
    if (name.contains("  ")) return "You can't use more than one space between text";
    if (name.contains(special)) return "Horse name cannot contain special characters";
    return name.size() < ShortestName ? "Horse name must between 3-20 characters" : "";
}

}  // namespace

void ChangeHorseNamePopUp::AddListeners() {
    m_inputName.SetLimit(LongestName);
    m_inputName.changed.AddListener(this, [this](const QString& name) { Warn(FaultOf(name)); });
    m_inputName.ended.AddListener(this, &ChangeHorseNamePopUp::OnEndEdit);
    m_btnOk.clicked.AddListener(this, &ChangeHorseNamePopUp::OnOk);
    m_btnCancel.clicked.AddListener(this, &ChangeHorseNamePopUp::OnCancel);
    Signals::Get<WarningInputSignal>().AddListener(this,
                                                   [this](const QString& text) { m_warning.SetText(text); });
}

void ChangeHorseNamePopUp::OnPropertiesSet() {
    if (IsBack()) return;
    m_inputName.SetTextSilently(Properties().Message);
    m_warning.SetText({});
    m_txtOKText.SetText(Properties().OKText);
    m_txtCancelText.SetText(Properties().CancelText);
    m_btnCancel.SetShown(Properties().ShowOption);
    m_btnOk.SetInteractable(Properties().IsEnough);
    // Tells the listener the starting name, in case the player confirms without typing.
    Signals::Get<OnEditName>().Dispatch(Properties().Message);
}

void ChangeHorseNamePopUp::Warn(const QString& warning) {
    m_warning.SetText(warning);
    m_btnOk.SetInteractable(warning.isEmpty());
}

void ChangeHorseNamePopUp::OnEndEdit(const QString& name) {
    if (name.isEmpty()) return;
    // Tested only here: on the way to "Red Star" the text is "Red " for a moment, which must not
    // warn.
    if (name.endsWith(u' ')) Warn(OuterSpace);
    Signals::Get<OnEditName>().Dispatch(name);
}

/// A tap on the button leaves the caret in the field.
void ChangeHorseNamePopUp::OnOk() {
    OnEndEdit(m_inputName.GetText());
    if (m_btnOk.IsInteractable()) Properties().OnClickOK();
}

void ChangeHorseNamePopUp::OnCancel() {
    // Copied first, because closing may change the properties.
    const Callback<> action = Properties().OnClickCancel;
    UI_Close();
    action();
}

}  // namespace Trovenna
