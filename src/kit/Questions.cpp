/*
 * Asks the player for consent and reports refusals in message popups. Ask turns a Question into
 * the popup's record and returns at once; the answer arrives later through one of the two
 * callbacks.
 */
#include "kit/Questions.h"

#include "core/GameApp.h"
#include "core/Messages.h"
#include "ui/FadeAnimation.h"
#include "ui/popups/MessegerPopupProperties.h"

namespace Trovenna {

Question YesOrNo(const QString& title, const QString& message) {
    return {title, message, "YES", "NO", Opening::Over};
}

Question Parting(Question question) {
    question.isParting = true;
    return question;
}

void Ask(const Question& question, const Callback<>& agreed, const Callback<>& declined) {
    auto popup = std::make_shared<MessegerPopupProperties>();
    popup->Title = question.title;
    popup->Message = question.message;
    popup->OKText = question.ok;
    popup->CancelText = question.cancel;
    popup->ShowOption = true;
    popup->IsParting = question.isParting;
    if (question.isLeftAligned) popup->TextAlignmentOption = Text::Left;
    popup->OnClickOK = agreed;
    popup->OnClickCancel = declined;
    const bool isOver = question.opening == Opening::Over;
    OpenPopup(isOver ? ScreenIds::MessegerPopup2 : ScreenIds::MessegerPopup, popup, question.opening);
}

bool RequireWallet() {
    if (GameApp::Instance()->IsLoginViaWallet) return true;
    Ask(Parting({"Information", "Please login by MetaMask to use this feature.\nDo you want to switch?"}),
        [] { GameApp::Instance()->ChangeScene("Login"); });
    // The popup is still open at this point, so the caller has to give up its action and not wait
    // for an answer.
    return false;
}

void ShowRefusal(const QByteArray& body, const Callback<>& onOK) {
    // The message is worked out now and captured by value, because the body is only a reference
    // and the popup may have to wait for the overlay to fade.
    const auto show = [message = ServerMessage(body), onOK] { ShowMessage("Information", message, onOK); };
    FadeAnimation* overlay = FadeAnimation::Instance();
    if (overlay && overlay->IsBusy())
        overlay->FadeOutThen({overlay, show});
    else
        show();
}

}  // namespace Trovenna
