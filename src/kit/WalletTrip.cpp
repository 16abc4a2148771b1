/*
 * Carries one transaction from a server's answer through the wallet to a single check of its
 * nonce. Begin puts it into `m_pending`; the wallet's answer or the player's return to the game
 * leads to Check, which takes it out again, so the later of the two finds nothing. `m_next` serves
 * both the wait for the wallet and the short wait after the return, so that each replaces the
 * other.
 */
#include "kit/WalletTrip.h"

#include "api/records/AccountRecords.h"
#include "core/GameApp.h"
#include "core/TNWeb3Wallet.h"
#include "engine/data/Json.h"
#include "engine/data/Record.h"
#include "routes/SessionSignals.h"

namespace Trovenna {

namespace {

constexpr double LongestWaitForWallet = 3;  // seconds; one that is there comes to the front sooner
constexpr double LongestWaitForClipboard = 0.3;

QString DataFor(const QByteArray& answer, int tokenId) {
    if (tokenId == 0) return TNWeb3Wallet::TransactionData(answer);
    // Without its closing brace the written object can take one more member: {"a":1} with token 12
    // becomes {"data":{"a":1,"token_id":12}}.
    const QByteArray members = Json::Parse(answer)["data"].Write().chopped(1);
    return TNWeb3Wallet::TransactionData("{\"data\":" + members +
                                         ",\"token_id\":" + QByteArray::number(tokenId) + "}}");
}

}  // namespace

bool WalletTrip::Begin(const QByteArray& answer, const WalletStep& step, const Listeners& listeners) {
    const QString nonce = ReadRecord<TransactionRespone>(answer).data.nonce;
    if (nonce.isEmpty()) return false;

    GameApp& app = *GameApp::Instance();
    WalletTrip* trip = app.Owner().Get<WalletTrip>();
    if (!trip) trip = &app.Owner().Add<WalletTrip>();
    // Has to come before `m_pending` is set anew, or it would end the new trip instead of the old
    // one.
    trip->Forget();
    app.AbandonTransaction();
    app.CatchUpWithTransactions();  // the abandoned one may have been carried out
    app.CurrentChainNonce = nonce;
    trip->m_pending = {step.check, listeners};
    if (step.action.isEmpty())
        trip->Check();
    else
        trip->Leave(step.action, DataFor(answer, step.tokenId));
    return true;
}

void WalletTrip::OnCreated() {
    Signals::Get<OnSigningOut>().AddListener(this, &WalletTrip::Forget);
}

void WalletTrip::Leave(const QString& action, const QString& data) {
    // The transaction stays pending, for a wallet that is only slow. But what locks the player out by then
    // belongs to another trip.
    const auto release = [this] {
        // `m_pending` is set whenever this runs, for Check and Forget stop `m_next` before they
        // empty it.
        Listeners& listeners = m_pending->listeners;
        // The swap comes before the call, so that a later Check or Forget no longer finds this
        // `ended` and can't report a second end.
        std::exchange(listeners, {.succeeded = listeners.succeeded}).ended(NoncePolling::Outcome::Refused);
    };
    m_next = After(LongestWaitForWallet, release, TimeKind::Real);
    m_wallet = StartRoutine(AwaitWallet(action, data));
}

Routine WalletTrip::AwaitWallet(QString action, QString data) {
    const QStringList answer = co_await TNWeb3Wallet::SendTransaction(action, data);
    GameApp::Instance()->MetamaskTransactionResponse = answer;
    if (!answer.isEmpty()) Check();
}

void WalletTrip::OnApplicationPause(bool paused) {
    // Going to the background also stops the wait for the wallet, so that no refusal is told while
    // the player is away.
    m_next.Stop();
    if (paused || !m_pending) return;
    // From the first frame on, for real time leaps over the stay in the background.
    const auto wait = [this] {
        m_next = After(LongestWaitForClipboard, [this] { Check(); }, TimeKind::Real);
    };
    m_next = After(0, wait, TimeKind::Real);
}

void WalletTrip::Check() {
    m_next.Stop();
    const std::optional<Pending> pending = std::exchange(m_pending, {});
    if (!pending) return;
    const Listeners listeners = pending->listeners;
    // Holds its own copy of the listeners, since `pending` is gone when the server answers.
    const auto succeed = [listeners] {
        GameApp::Instance()->ReadBalances(false);
        listeners.succeeded();
        ShowToast("Transaction successful.");
    };
    GameApp::Instance()->CheckNonceAt(pending->check, {this, succeed}, listeners.ended, listeners.released);
}

void WalletTrip::Forget() {
    m_next.Stop();
    // A late answer from the old wallet would otherwise run Check on the transaction of the next
    // trip.
    m_wallet.Stop();
    if (const std::optional<Pending> pending = std::exchange(m_pending, {}))
        pending->listeners.ended(NoncePolling::Outcome::Undecided);
}

}  // namespace Trovenna
