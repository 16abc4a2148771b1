/*
 * Waits for the machine's secrets, reads the stored account and sends it through two requests,
 * first the white list, then the login. A login answer with a token goes to the NetworkManager
 * before the scene is left. Both requests share Expect, which sorts what comes back into success,
 * refusal and no answer. Failures end in the popup, and in a renewal the last kind also starts the
 * chain again from the white list.
 */
#include "race/broadcast/LoginStreamingController.h"

#include "api/LoginApiHelper.h"
#include "api/MainMenuApiHelper.h"
#include "api/NetworkManager.h"
#include "engine/data/Record.h"
#include "race/broadcast/GameStreamingController.h"
#include "routes/RaceSignals.h"

namespace Trovenna {

namespace {
constexpr double PauseBeforeAsking = 0.5;  // seconds
constexpr double PauseBetweenRenewals = 30;
constexpr int ServerFault = 500;
constexpr char NoAnswer[] = "The server is out of reach, under maintenance, or has locked the account.";
constexpr char Refused[] = "The server has refused the broadcast account.";
}  // namespace

void LoginStreamingController::OnStarted() {
    // This signal only brings up the text; unlike OnNoAnswer it plans no further try.
    Signals::Get<ShowMessageLoginErrorSignals>().AddListener(this,
                                                             [this] { ShowMessageLoginError(NoAnswer); });
    StartRoutine(Begin());
}

Routine LoginStreamingController::Begin() {
    while (!Device().secrets->IsReady()) co_await Wait::Frame();
    // The account stays in a member because a renewal's later tries begin at CheckWhiteList and
    // don't read it again.
    m_account = BroadcastAccount::Read(*Device().secrets);
    if (!m_account.IsComplete()) {
        ShowMessageLoginError("No broadcast account is stored on this machine.");
        co_return;
    }
    co_await Wait::RealSeconds(PauseBeforeAsking);
    CheckWhiteList();
}

void LoginStreamingController::CheckWhiteList() {
    MainMenuApiHelper::CheckAccountWhiteList(
        m_account.userName,
        Expect("This account isn't allowed to broadcast.", [this](const QByteArray&) { SignIn(); }));
}

void LoginStreamingController::SignIn() {
    LoginApiHelper::Login(m_account.userName, m_account.password,
                          Expect(Refused, [this](const QByteArray& body) { Enter(body); }));
}

void LoginStreamingController::Enter(const QByteArray& signInAnswer) {
    const SigninInfo signIn = ReadRecord<SignInResponse>(signInAnswer).data;
    // A 200 without a token counts as no answer, so a renewal tries again instead of entering with
    // an empty session.
    if (signIn.access_token.isEmpty()) return OnNoAnswer();
    NetworkManager::Instance()->InitSignInfo(signIn);
    GameStreamingController::Leave(GetScene());
}

RequestCallback LoginStreamingController::Expect(const QString& otherwise,
                                                 std::function<void(const QByteArray&)> accepted) {
    // The capture by value copies `otherwise` and `accepted`, which are needed after Expect has
    // returned.
    RequestCallback callback(this, [=, this](bool, int status, const QByteArray& body) {
        if (status == 200) return accepted(body);
        // A 503 goes to OnNoAnswer and can be tried again; a 403 shows `otherwise` and ends the
        // attempt, even in a renewal.
        if (status >= ServerFault)
            OnNoAnswer();
        else
            ShowMessageLoginError(otherwise);
    });
    return callback.WhenEnded([this](RequestEnd end) {
        if (end != RequestEnd::Answered) OnNoAnswer();
    });
}

void LoginStreamingController::OnNoAnswer() {
    ShowMessageLoginError(NoAnswer);
    if (m_isRenewal) After(PauseBetweenRenewals, [this] { CheckWhiteList(); }, TimeKind::Real);
}

void LoginStreamingController::ShowMessageLoginError(const QString& reason) {
    txtReason.SetText(reason);
    messagePopup.SetShown(true);
}

}  // namespace Trovenna
