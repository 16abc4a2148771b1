#include "kit/Action.h"

#include "api/WebRequestManager.h"
#include "core/GameApp.h"
#include "core/Messages.h"
#include "kit/deeds/KeptDeeds.h"
#include "kit/deeds/OpenDeeds.h"
#include "routes/BalanceSignals.h"

namespace Trovenna {

namespace {

constexpr int BrokenDown = 500;  // nobody knows whether the server has done it

bool NamesReason(const QByteArray& answer) {
    return ServerMessage(answer) != ServerMessage({});
}

/// Before anybody is told, and whoever has asked may have gone. The code is 0 when there was no answer.
void Settle(const Deed& deed, int code, const Callback<>& known) {
    OpenDeeds& deeds = OpenDeeds::Instance();
    const WebRequestManager& server = *WebRequestManager::Instance();
    const bool isInDoubt = code == 0 ? server.HasLeft() : code == BrokenDown;
    if (!isInDoubt || deed.changesNothing) {
        deeds.End(deed.key);
        if (code != 200 && !deed.changesNothing) deeds.Refuse(deed);
    } else if (code == 0 && server.IsRefused()) {  // not done, but what the game shows may be out of date
        KeptDeeds::Remove(deed.key);
        deeds.Lose(deed.CostingEachTime(Deed::Nothing), known);
    } else {
        deeds.Lose(deed, known, code == 0);
    }
}

/// What goes to the wallet is remembered by a name of its own: who has put a horse into a farm, and takes it
/// out, does one and the same deed.
QString InWallet(const Action::Steps& steps) {
    return steps.deed.key + " by " + steps.wallet->action;
}

/// Once it has succeeded, the way back needs no warning either.
void ForgetInWallet(const Action::Steps& steps, NoncePolling::Outcome outcome) {
    if (outcome == NoncePolling::Outcome::Succeeded) KeptDeeds::RemoveAll(steps.deed.key + " by ");
    if (outcome == NoncePolling::Outcome::Refused) KeptDeeds::Remove(InWallet(steps));
}

/// Some windows that wait for a wallet outlive whoever has locked them, and the sign-in, too.
void FreeWindows() {
    Signals::Get<OnSetInteractable>().Dispatch(true);
}

}  // namespace

bool Action::IsRunning() const {
    return OpenDeeds::IsUnderWay(m_deed);
}

/// An action does one thing at a time.
bool Action::MayBegin(const DeedName& deed) const {
    OpenDeeds& deeds = OpenDeeds::Instance();
    return deeds.MayBegin(deed.key) && (!IsRunning() || deeds.MayBegin(m_deed));
}

bool Action::MayRun(const Steps& steps) const {
    return MayBegin(steps.deed) && (!steps.wallet || OpenDeeds::Instance().MayBegin(InWallet(steps)));
}

void Action::Run(const Steps& steps) {
    if (!MayRun(steps)) return;
    if (!steps.question) return Send(steps);
    Ask(*steps.question, {m_owner, [this, steps] { Send(steps); }});
}

void Action::Send(const Steps& steps) {
    if (!MayRun(steps)) return;
    OpenDeeds& deeds = OpenDeeds::Instance();
    deeds.Begin(steps.deed);
    m_deed = steps.deed.key;
    Lock(steps, true);

    const Callback<> known(m_owner, [steps] {
        if (steps.known) steps.known();
    });
    const Callback<int, const QByteArray&> answered(
        m_owner, [this, steps](int code, const QByteArray& body) { OnAnswer(steps, code, body); });
    const Callback<bool> lost(m_owner, [this, steps](bool isTold) { OnLostAnswer(steps, isTold); });

    const bool pays = !steps.deed.changesNothing && !steps.wallet;
    RequestCallback callback(&deeds, [=, deed = steps.deed](bool, int code, const QByteArray& body) {
        Settle(deed, code, known);
        if (code == 200 && pays) GameApp::Instance()->OnPaid();
        answered(code, body);
    });
    callback.While(deeds.WhileSignedIn()).WhenEnded([=, deed = steps.deed](RequestEnd end) {
        if (end == RequestEnd::Answered) return;
        Settle(deed, 0, known);
        lost(end == RequestEnd::Settled);
    });
    if (steps.wallet) callback.Finally([](bool) { FreeWindows(); });
    if (steps.waiting == BusyPopup) callback.Holding(ShowBusyPopup());
    if (steps.deed.changesNothing)
        steps.ask(callback);
    else
        steps.send(DeedCallback(callback));
}

void Action::OnLostAnswer(const Steps& steps, bool isTold) {
    Lock(steps, false);
    if (steps.failed) steps.failed();
    if (!isTold) TellForNow([] { ShowRefusal({}); }, steps.deed.key);
}

void Action::OnAnswer(const Steps& steps, int code, const QByteArray& body) {
    m_status = code;
    if (code == 200 && steps.wallet && GoToWallet(steps, body)) return;

    Lock(steps, false);
    if (code != 200 || steps.wallet) {
        if (steps.failed) steps.failed();
        if (code == BrokenDown && !NamesReason(body) && OpenDeeds::Instance().TellToWait(steps.deed)) return;
        const auto tell = [&] { code != 200 && steps.refused ? steps.refused(body) : ShowRefusal(body); };
        return code == BrokenDown ? TellForNow(tell, steps.deed.key) : tell();
    }
    if (steps.done) steps.done(body);
    if (!steps.toast.isEmpty()) ShowToast(steps.toast);
}

bool Action::GoToWallet(const Steps& steps, const QByteArray& body) {
    const auto succeed = [done = steps.done, body] {
        if (done) done(body);
    };
    const Callback<> unlock(m_owner, [this, steps] { Lock(steps, false); });
    const Callback<> fail(m_owner, [steps] {
        if (steps.failed) steps.failed();
    });
    OpenDeeds& deeds = OpenDeeds::Instance();
    const auto end = [=, &deeds](NoncePolling::Outcome outcome) {
        deeds.End(steps.deed.key);
        ForgetInWallet(steps, outcome);
        if (outcome == NoncePolling::Outcome::Succeeded) GameApp::Instance()->OnPaid();
        FreeWindows();
        unlock();
        if (outcome == NoncePolling::Outcome::Refused) fail();
    };
    const auto release = [=, &deeds, key = steps.deed.key] {
        deeds.Release(key);
        unlock();
    };
    const WalletTrip::Listeners listeners{{m_owner, succeed}, {&deeds, end}, {&deeds, release}};
    if (!WalletTrip::Begin(body, *steps.wallet, listeners)) return false;
    deeds.Begin(steps.deed);
    KeptDeeds::Add(InWallet(steps));  // phones end games in the background
    Lock(steps, true);                // a trip that this one has ended has unlocked the windows
    return true;
}

void Action::Lock(const Steps& steps, bool isLocked) {
    for (Selectable* control : m_controls) control->SetInteractable(!isLocked);
    if (steps.wallet) Signals::Get<OnSetInteractable>().Dispatch(!isLocked);
}

void ShowTransactionError(const QByteArray& answer) {
    if (!ServerMessage(answer).contains("You have a pending transaction")) return ShowRefusal(answer);
    ShowMessage(
        "Information",
        "Your last transaction failed. Please wait for us to refund your money and try again. This process can take up to 5 minutes.");
}

}  // namespace Trovenna
