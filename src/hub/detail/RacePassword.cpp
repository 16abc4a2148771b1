/*
 * Checks the password as it is typed and passes it on through InputSignal. OnClickOK carries no
 * text, so its receiver has to rely on the last one dispatched.
 */
#include "hub/detail/RacePassword.h"

#include "routes/HubRoutes.h"

namespace Trovenna {
namespace {

// The upper bound is kept by the field's limit, the lower one by OnValueChanged; the warning there
// spells out both numbers.
constexpr int Shortest = 5, Longest = 10;

}  // namespace

void RacePassword::AddListeners() {
    m_inputName.SetLimit(Longest);
    m_inputName.changed.AddListener(this, &RacePassword::OnValueChanged);
    m_btnOk.clicked.AddListener(this, [this] { Properties().OnClickOK(); });
    m_btnCancel.clicked.AddListener(this, [this] {
        UI_Close();
        Properties().OnClickCancel();
    });
    Signals::Get<WarningInputSignal>().AddListener(this, &RacePassword::OnRefused);
}

void RacePassword::OnRefused(const QString& warning) {
    m_warning.SetText(warning);
    m_inputName.AskForKeys();  // the press of the button has taken them away
}

void RacePassword::OnPropertiesSet() {
    if (IsBack()) return;
    m_txtTitle.SetText(Properties().Title);
    m_txtOKText.SetText(Properties().OKText);
    m_txtCancelText.SetText(Properties().CancelText);
    m_btnCancel.SetShown(Properties().ShowOption);
    m_inputName.SetIsOn(false);
    m_inputName.SetTextSilently(Properties().Message);
    // The silent set doesn't report a change, so the check is run by hand to set the button and
    // dispatch the initial text. The warning it may raise is cleared afterwards.
    OnValueChanged(Properties().Message);
    m_warning.SetText({});
}

void RacePassword::OnValueChanged(const QString& text) {
    // Empty text counts as plain. "ab12" is dispatched though OK stays disabled, while "ab 12"
    // isn't dispatched at all.
    const bool isPlain = std::ranges::all_of(
        text.toUcs4(), [](char32_t c) { return QChar::isLetter(c) || QChar::isDigit(c); });
    const bool isLongEnough = text.size() >= Shortest;
    m_btnOk.SetInteractable(isPlain && isLongEnough);
    m_warning.SetText(!isPlain        ? "Password cannot contain special characters"
                      : !isLongEnough ? "Password must between 5-10 characters"
                                      : "");
    if (isPlain) Signals::Get<InputSignal>().Dispatch(text);
}

}  // namespace Trovenna
