#include "kit/Action.h"

#include "api/WebRequestManager.h"
#include "core/LostAnswer.h"
#include "routes/BalanceSignals.h"
#include "ui/FadeAnimation.h"

namespace Trovenna {

void Action::Run(const Steps& steps) {
    if (m_isRunning) return;
    if (!steps.question) return Send(steps);
    Ask(*steps.question, {m_owner, [this, steps] { Send(steps); }});
}

void Action::Send(const Steps& steps) {
    if (m_isRunning) return;
    SetRunning(steps, true);

    RequestCallback callback(
        m_owner, [this, steps](bool, int code, const QByteArray& body) { OnAnswer(steps, code, body); });
    callback.WhenEnded([this, steps](RequestEnd end) {
        if (end == RequestEnd::Answered) return;
        if (steps.failed) steps.failed();
        if (end == RequestEnd::Unnoticed) ShowRefusal({});
        OnLostAnswer(steps);
    });
    if (steps.waiting == BusyPopup) callback.Holding(ShowBusyPopup());
    steps.send(steps.waiting == Overlay ? WebRequestManager::Instance()->rules->CoverScreen(callback)
                                        : callback);
}

void Action::OnLostAnswer(const Steps& steps) {
    const auto goOn = [this, steps] {
        SetRunning(steps, false);
        if (steps.reread) steps.reread();
    };
    ReadBalancesWhenReachable({m_owner, goOn});
}

void Action::OnAnswer(const Steps& steps, int code, const QByteArray& body) {
    m_status = code;
    if (steps.waiting == Overlay) FadeAnimation::Instance()->FadeOutThen({});
    if (code == 200 && steps.wallet && GoToWallet(steps, body)) return;

    SetRunning(steps, false);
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
    const auto release = [this, steps] { SetRunning(steps, false); };
    const auto giveUp = [this, steps] {
        SetRunning(steps, false);
        if (steps.failed) steps.failed();
    };
    if (!WalletTrip::Begin(body, *steps.wallet, {{m_owner, succeed}, {m_owner, release}, {m_owner, giveUp}}))
        return false;
    SetRunning(steps, true);  // a trip that this one has ended has unlocked the windows
    return true;
}

void Action::SetRunning(const Steps& steps, bool running) {
    m_isRunning = running;
    for (Selectable* control : m_controls) control->SetInteractable(!running);
    if (steps.wallet) Signals::Get<OnSetInteractable>().Dispatch(!running);
}

void ShowTransactionError(const QByteArray& answer) {
    if (!ServerMessage(answer).contains("You have a pending transaction")) return ShowRefusal(answer);
    ShowMessage(
        "Information",
        "Your last transaction failed. Please wait for us to refund your money and try again. This process can take up to 5 minutes.");
}

}  // namespace Trovenna
