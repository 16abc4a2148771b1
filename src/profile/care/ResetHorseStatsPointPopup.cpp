/*
 * Asks before a horse's stat points are reset and shows why a reset failed. The properties bring
 * the texts and both callbacks. Confirming does not itself close the popup, so the warning has a
 * place to appear.
 */
#include "profile/care/ResetHorseStatsPointPopup.h"

#include "content/UISoundManager.h"

namespace Trovenna {

void ResetHorseStatsPointPopup::AddListeners() {
    _btnConfirm.clicked.AddListener(this, [this] { Properties().OnClickOK(); });
    _btnCancel.clicked.AddListener(this, [this] {
        // Kept apart from the properties, which closing may change.
        const Callback<> action = Properties().OnClickCancel;
        UI_Close();
        action();
    });
    Signals::Get<OnShowWarningIfFailedToResetStatsPointSignal>().AddListener(
        this, [this](const QString& warning) {
            _textWarning.SetText(warning);
            // An answer may come after the popup has closed.
            _textWarning.SetShown(IsOpen());
        });
}

void ResetHorseStatsPointPopup::OnPropertiesSet() {
    const ResetHorseStatsPointPopupProperties& question = Properties();
    for (Text* text : {&_textContent, &_textButtonConfirm, &_textWarning})
        text->SetSprites(question.SpriteAssetOfTextContent);
    _textTitle.SetText(question.Title.isEmpty() ? "Notification" : question.Title);
    _textContent.SetAlignment(question.TextAlignmentOption);
    _textContent.SetText(question.Message);
    _textButtonConfirm.SetText(question.OKText);
    _textButtonCancel.SetText(question.CancelText);
    // Hides the warning of an earlier try.
    _textWarning.SetShown(false);
    UISoundManager::Instance()->SoundClick("noti");
}

}  // namespace Trovenna
