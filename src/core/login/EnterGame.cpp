/*
 * Holds the steps between a successful sign-in and the main menu. EnterGame announces the sign-in
 * before it changes the scene, while ShowPopupSyncHorse asks its question first and then runs
 * whichever step the caller passed.
 */
#include "core/login/EnterGame.h"

#include "api/MainMenuApiHelper.h"
#include "core/GameApp.h"
#include "core/OtherLoginPopup.h"
#include "engine/Log.h"
#include "routes/SessionSignals.h"
#include "ui/UIFrameManager.h"
#include "ui/popups/MessegerPopupProperties.h"

namespace Trovenna {

void NoticeSignIn() {
    // Where there is no such popup, just the signal goes out.
    if (OtherLoginPopup* notice = OtherLoginPopup::Instance()) notice->OnLogin();
    Signals::Get<OnSignedIn>().Dispatch();
}

void GoToHome() {
    GameApp::Instance()->ChangeScene("MainMenu");
}

void EnterGame() {
    Log::Line("Login to game");
    NoticeSignIn();
    GoToHome();
}

void ShowPopupSyncHorse(const Callback<>& next) {
    // Captures a copy of the callback, because the player answers after this function has returned
    // and the caller's reference may be gone.
    const auto syncFirst = [next] {
        MainMenuApiHelper::SyncHorse({}, true);  // goes on by itself
        next();
    };
    auto question = std::make_shared<MessegerPopupProperties>();
    question->Title = "WARNING";
    question->Message =
        "Your NFT collection might have been changed.\nDo you want to sync your NFT collection right now ? ";
    question->OKText = "Yes";
    question->CancelText = "No";
    question->ShowOption = true;
    question->OnClickOK = {GameApp::Instance(), syncFirst};
    question->OnClickCancel = next;
    UIFrameManager::Instance()->OpenWindow(ScreenIds::MessegerPopup, question, true);
}

}  // namespace Trovenna
