/*
 * Decides what the player sees when a request fails. A status is first checked for reasons that
 * concern the whole session, such as a refused sign-in or maintenance, and only then gets a
 * general message. Settled means that the failure has been dealt with here; Unnoticed hands it
 * back to the caller. Messages that go through ShowStatus() wait for a running scene change and
 * for the loading overlay, whose cover the requests share through one counter.
 */
#include "core/RequestRules.h"

#include "api/NetworkManager.h"
#include "api/WebRequestManager.h"
#include "api/records/CommonRecords.h"
#include "base/Broadcast.h"
#include "core/GameApp.h"
#include "core/LoginInfoLoader.h"
#include "core/Messages.h"
#include "core/OtherLoginPopup.h"
#include "core/login/LoginSignals.h"
#include "engine/data/Record.h"
#include "routes/RaceSignals.h"
#include "routes/SessionSignals.h"
#include "ui/FadeAnimation.h"

namespace Trovenna {

namespace {

bool IsInScene(const QString& name) {
    return World::Current().scenes.Active().Name() == name;
}

void GoToLogin() {
    GameApp::Instance()->ChangeScene("Login");
}

void SignInAgain() {
    if (!IsInScene("Login")) GoToLogin();
    EnableLoginButton();
}

Routine UncoverThen(Callback<> open) {
    while (World::Current().scenes.IsChanging()) co_await Wait::Frame();
    FadeAnimation::Instance()->WaitingFadeOut(std::move(open));
}

/// Runs `open` when the loading overlay goes; where a scene is loading, that is when it is there. Of several
/// failures at once the player reads the first.
RequestEnd ShowStatus(Callback<> open) {
    FadeAnimation* overlay = FadeAnimation::Instance();
    // Without an overlay nothing is shown, so the caller must not hear that it was settled.
    if (!overlay) return RequestEnd::Unnoticed;
    overlay->StartRoutine(UncoverThen(std::move(open)));
    return RequestEnd::Settled;
}

RequestEnd ShowStatusMessage(const QString& message, Callback<> onOK = {}) {
    return ShowStatus({GameApp::Instance(), [=] { ShowTrouble("Information", message, onOK); }});
}

/// The server may have done what was asked. Who can't do it again yet reads that first.
RequestEnd TellOfLostAnswer(const QString& message, const Callback<>& onOK = {}) {
    // tellToWait goes first, and the general message follows only when it returns false.
    const auto tell = [=] {
        if (!GameApp::Instance()->tellToWait(onOK)) ShowTrouble("Information", message, onOK);
    };
    return ShowStatus({GameApp::Instance(), [=] { TellForNow(tell); }});
}

/// Nobody reads a notice on a broadcast's own screen: finding itself signed out, it signs in again.
RequestEnd EndBroadcastSession() {
    NetworkManager::Instance()->InitSignInfo({});
    return RequestEnd::Settled;
}

// The order of the cases matters. Once the broadcast and advert cases are through, a 401 outside
// the Login scene counts as a sign-in elsewhere while isOnLogin stands, whatever its body says.
// That notice clears isOnLogin, so a second 401 from the same moment goes on to the cases that
// read the body, and an unknown body ends as Unnoticed.
RequestEnd ActOnRefusedSignIn(const QByteArray& body) {
    const QString anotherDevice = "Your account is currently logged onto another device";
    OtherLoginPopup* notice = OtherLoginPopup::Instance();
    if (Broadcast::Is(Broadcast::Alone) && body.contains(anotherDevice.toUtf8()))
        return EndBroadcastSession();

    if (body.contains("The user hasn't actually seen any ads today")) {
        auto& demand = Signals::Get<OnDailyAdDemanded>();
        if (!demand.HasListeners()) return RequestEnd::Unnoticed;
        demand.Dispatch();
    } else if (notice && notice->IsOnLogin() && !IsInScene("Login")) {
        Signals::Get<OnSignInTakenAway>().Dispatch();
        notice->OnOtherLogin(anotherDevice, GoToLogin);
    } else if (notice && body.contains("User account is disabled")) {
        LoginInfoLoader::DeleteAll();  // or every later start would end here
        notice->ShowPopup("User account is disabled.", [] {
            if (FadeAnimation* overlay = FadeAnimation::Instance()) overlay->WaitingFadeOut();
            SignInAgain();
        });
    } else if (body.contains(anotherDevice.toUtf8())) {
        Signals::Get<OnSignInTakenAway>().Dispatch();
        // The two notices above get this from ShowPopup().
        Signals::Get<OnCloseAdvertPages>().Dispatch();
        GameApp::NoticeUserNeedToReLogin(false, 401);
    } else {
        return RequestEnd::Unnoticed;
    }
    return RequestEnd::Settled;
}

// Only the message Forbidden means that the sign-in has run out; any other 403 stays Unnoticed,
// and ActOnStatus() passes it on to ActOnForbidden(). A broadcast on its own also ends its session
// on code 0.
RequestEnd ActOnExpiry(const QByteArray& body) {
    const auto refusal = ReadRecord<MessageResponse>(body);
    const bool hasExpired = refusal.message == "Forbidden";
    if (Broadcast::Is(Broadcast::Alone) && (hasExpired || refusal.code == 0)) return EndBroadcastSession();
    if (!hasExpired) return RequestEnd::Unnoticed;
    GameApp::NoticeUserNeedToReLogin(false, 403);
    return RequestEnd::Settled;
}

RequestEnd ActOnForbidden(const QByteArray& body) {
    // A code other than 0 lets the server's text speak and leaves the player where they are; code
    // 0 sends them to sign in again.
    if (ReadRecord<MessageResponse>(body).code != 0)
        return ShowStatusMessage(ServerMessage(body), EnableLoginButton);
    return ShowStatusMessage("Disconnect, please try again.", SignInAgain);
}

RequestEnd ActOnMaintenance() {
    if (Broadcast::Is(Broadcast::Alone)) Signals::Get<ShowMessageLoginErrorSignals>().Dispatch();

    return ShowStatus([] {
        // The flag is raised together with the notice, once the overlay lifts, not when the answer
        // arrives.
        GameApp::Instance()->IsMaintenance = true;
        ShowMaintenanceNotice();
    });
}

RequestEnd TellOfSession(int status, const QByteArray& body) {
    if (status == 401) return ActOnRefusedSignIn(body);
    if (status == 403) return ActOnExpiry(body);
    return WebRequestManager::IsMaintenance(status, body) ? ActOnMaintenance() : RequestEnd::Unnoticed;
}

}  // namespace

RequestCallback RequestRules::CoverScreen(RequestCallback callback) {
    const Ref<FadeAnimation> overlay = FadeAnimation::Instance();
    if (!overlay || HasOpenMessage()) return callback;  // the player must be able to answer it
    overlay->OnFadeIn();
    ++m_covering;
    return callback.Finally(Guard(this, [=, this](bool isReceived) {
        // Of two requests under one cover, the first to end leaves it (2 to 1) and the second may
        // lift it (1 to 0). After a received answer it isn't lifted here. The overlay is tested
        // again because it may have gone meanwhile.
        if (--m_covering == 0 && !isReceived && overlay && overlay->IsBusy()) overlay->FadeOutThen({});
    }));
}

RequestEnd RequestRules::ActOnLostConnection() {
    const bool isStarting = IsInScene("SplashScene");
    const QString message = isStarting || IsInScene("Login") ? "You're offline, please turn on the internet"
                                                             : "Disconnect, please try again.";
    return TellOfLostAnswer(message, [] {
        // Asked again on OK, since the scene may have changed while the message was open. From the
        // splash scene, OK leads on to the login.
        if (IsInScene("SplashScene")) GoToLogin();
        EnableLoginButton();
    });
}

/// What the game asks by itself, every few seconds, never repeats a notice that the player is reading.
RequestEnd RequestRules::ActOnSession(int status, const QByteArray& body) {
    const bool mayConcern = status == 401 || status == 403 || WebRequestManager::IsMaintenance(status, body);
    return mayConcern && HasSessionNotice() ? RequestEnd::Settled : TellOfSession(status, body);
}

RequestEnd RequestRules::ActOnStatus(int status, const QByteArray& body) {
    if (TellOfSession(status, body) == RequestEnd::Settled) return RequestEnd::Settled;
    switch (status) {
        // Only a 401 that ActOnRefusedSignIn() left alone gets here; like a 404, it goes back to
        // the caller.
        case 401:
        case 404:
            return RequestEnd::Unnoticed;
        case 403:
            return ActOnForbidden(body);
        default:
            return TellOfLostAnswer("\nCheck your connection and try again.");
    }
}

}  // namespace Trovenna
