#include "kit/Action.h"

#include "api/WebRequestManager.h"
#include "core/GameServerTime.h"
#include "core/LostAnswer.h"
#include "engine/device/Services.h"
#include "routes/BalanceSignals.h"

namespace Trovenna {

/// The player is told why they can't try again yet.
bool Action::IsFree() const {
    constexpr double LongestCover = 30;  // seconds, until nothing shows any more that it still runs
    const WebRequestManager& server = *WebRequestManager::Instance();
    const bool isLate = Device().time->SinceStart() - m_begun > LongestCover;
    if (m_state == InDoubt || (m_state == Running && (isLate || !server.IsReachable()))) {
        server.rules->ActOnLostConnection();
        GameServerTime::Instance()->CheckServerConnection();
    }
    return m_state == Idle;
}

void Action::Run(const Steps& steps) {
    if (!IsFree()) return;
    if (!steps.question) return Send(steps);
    Ask(*steps.question, {m_owner, [this, steps] { Send(steps); }});
}

void Action::Send(const Steps& steps) {
    if (!IsFree()) return;
    Enter(Running, steps);

    RequestCallback callback(
        m_owner, [this, steps](bool, int code, const QByteArray& body) { OnAnswer(steps, code, body); });
    callback.WhenEnded([this, steps](RequestEnd end) {
        if (end == RequestEnd::Answered) return;
        if (steps.failed) steps.failed();
        if (end == RequestEnd::Unnoticed) ShowRefusal({});
        OnLostAnswer(steps);
    });
    if (steps.waiting == BusyPopup) callback.Holding(ShowBusyPopup());
    steps.send(callback);
}

void Action::OnLostAnswer(const Steps& steps) {
    Enter(InDoubt, steps);
    const auto release = [this, steps] { Enter(Idle, steps); };
    ReadBalancesWhenReachable({m_owner, [steps] { steps.reread(); }}, {m_owner, release});
}

void Action::OnAnswer(const Steps& steps, int code, const QByteArray& body) {
    m_status = code;
    if (code == 200 && steps.wallet && GoToWallet(steps, body)) return;

    Enter(Idle, steps);
    constexpr int BrokenDown = 500;  // nobody knows whether the server has taken the price
    if (code == BrokenDown) ReadBalancesWhenReachable();
    if (code != 200 || steps.wallet) {
        if (steps.failed) steps.failed();
        return code != 200 && steps.refused ? steps.refused(body) : ShowRefusal(body);
    }
    if (steps.done) steps.done(body);
    if (!steps.toast.isEmpty()) ShowToast(steps.toast);
}

bool Action::GoToWallet(const Steps& steps, const QByteArray& body) {
    const auto succeed = [done = steps.done, body] {
        if (done) done(body);
    };
    const auto release = [this, steps] { Enter(Idle, steps); };
    const auto giveUp = [this, steps] {
        Enter(Idle, steps);
        if (steps.failed) steps.failed();
    };
    if (!WalletTrip::Begin(body, *steps.wallet, {{m_owner, succeed}, {m_owner, release}, {m_owner, giveUp}}))
        return false;
    Enter(Running, steps);  // a trip that this one has ended has unlocked the windows
    return true;
}

void Action::Enter(State state, const Steps& steps) {
    if (state == Running) m_begun = Device().time->SinceStart();
    if (std::exchange(m_state, state) == InDoubt) return;  // they are free already
    for (Selectable* control : m_controls) control->SetInteractable(state != Running);
    if (steps.wallet) Signals::Get<OnSetInteractable>().Dispatch(state != Running);
}

void ShowTransactionError(const QByteArray& answer) {
    if (!ServerMessage(answer).contains("You have a pending transaction")) return ShowRefusal(answer);
    ShowMessage(
        "Information",
        "Your last transaction failed. Please wait for us to refund your money and try again. This process can take up to 5 minutes.");
}

}  // namespace Trovenna
