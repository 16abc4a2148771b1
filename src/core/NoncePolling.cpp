/*
 * Follows one transaction from its nonce to an outcome by asking an endpoint repeatedly. An answer
 * is either lost, which leads to a patient retry out of sight, or read, which ends the polling or
 * sets a timer for the next check; both count against the same limit. Every ending goes through
 * End(), which takes the polling out of m_polling before it runs the callbacks, so that one of
 * them can start the next.
 */
#include "core/NoncePolling.h"

#include "api/RequestCallback.h"
#include "api/records/AccountRecords.h"
#include "core/GameApp.h"
#include "core/TNWeb3Wallet.h"
#include "core/WalletAnswer.h"
#include "engine/Log.h"
#include "engine/data/Record.h"
#include "routes/BalanceSignals.h"
#include "ui/FadeAnimation.h"

namespace Trovenna {

namespace {

constexpr int MostChecks = 12;
constexpr double SecondsBetweenChecks = 3;
constexpr int BrokenDown = 500;

bool IsLost(int status) {
    return status == 0 || status > 404;
}

}  // namespace

NoncePolling::NoncePolling(GameApp& app) : m_app(app), m_retry(app) {}

void NoncePolling::Start(Endpoint endpoint, const Callback<>& succeeded, const Ended& ended,
                         const Callback<>& released) {
    // Put together before the old polling ends: that runs the old callback, which could change the
    // nonce or start a polling of its own, hence the loop.
    const Polling next{std::move(endpoint), m_app.CurrentChainNonce, succeeded, ended, released,
                       ShowBusyPopup()};
    while (m_polling) Stop();
    m_polling = std::make_shared<Polling>(next);
    // An empty callback gets no watch, or the first tick would take it for a window that has gone
    // and close the busy popup.
    if (succeeded)
        m_watch = m_app.Every(0.1, [this] {
            if (!m_polling->succeeded) m_polling->busy.reset();
        });
    Check();
}

void NoncePolling::Check() {
    ++m_polling->checks;
    const std::weak_ptr<Polling> polling = m_polling;
    const auto take = [=, this](int code, const QByteArray& body) {
        if (polling.expired()) return;
        if (code != 200)
            Log::Line(QString("OnChainCheckNonce error code %1 - %2").arg(code).arg(QString::fromUtf8(body)));
        if (IsLost(code) && m_polling->checks < MostChecks)
            OnLostCheck(code);
        else
            OnCheckNonce(code, body);
    };
    RequestCallback callback(&m_app, [=](bool, int code, const QByteArray& body) { take(code, body); });
    // An answered request has already been through `take`. A first failure that nobody dealt with
    // becomes 404, which isn't lost and ends the polling; one that was settled, or that hit a
    // silent repeat, becomes 0 and is tried again while checks remain.
    callback.WhenEnded([=, isRepeated = m_polling->isRepeated](RequestEnd end) {
        const bool isUnknown = end == RequestEnd::Unnoticed && !isRepeated;
        if (end != RequestEnd::Answered) take(isUnknown ? 404 : 0, {});
    });
    if (m_polling->isRepeated) callback.Silently();
    m_polling->endpoint({{"nonce", m_polling->nonce}}, callback);
}

void NoncePolling::OnLostCheck(int code) {
    // Planned before released() runs: if that stops the polling, End() cancels the retry with it.
    m_retry.Again([this] { Check(); });
    if (std::exchange(m_polling->isRepeated, true)) return;
    m_polling->busy.reset();
    if (code == BrokenDown) TellThatItFailed();
    Signals::Get<OnSetInteractable>().Dispatch(true);
    m_polling->released();
}

void NoncePolling::End(Outcome outcome) {
    if (!m_polling) return;
    m_next.Stop();
    m_retry.Reset();
    m_watch.Stop();
    TNWeb3Wallet::StopAwait();  // or any text copied later would be read as the wallet's answer
    Polling over = std::move(*std::exchange(m_polling, {}));
    over.busy.reset();
    m_app.HasUndecidedTransaction |= outcome != Outcome::Succeeded;
    over.ended(outcome);
    if (outcome == Outcome::Succeeded) over.succeeded();
}

void NoncePolling::GiveUp(Outcome outcome) {
    Signals::Get<OnSetInteractable>().Dispatch(true);  // the window that waited was locked
    End(outcome);
    m_app.ReadBalances(true);
}

void NoncePolling::OnCheckNonce(int code, const QByteArray& body) {
    m_app.HasTransactionInprogress = false;
    const QStringList wallet = std::exchange(m_app.MetamaskTransactionResponse, {});
    if (code != 200) return EndUnsuccessfully();
    if (WalletAnswer::IsFailure(wallet)) {
        if (!IsAnotherWallet(wallet.value(1))) return EndUnsuccessfully(Outcome::Refused);
        GiveUp(Outcome::Refused);
        return ShowMessage("Information", "You changed the metamask account.\n Please log in again!",
                           [] { GameApp::Instance()->ChangeScene("Login"); });
    }

    Log::Line("OnChainCheckNonce msg : " + QString::fromUtf8(body));
    const QString status = ReadRecord<CheckNonceResponse>(body).data.status;
    if (status == "SUCCESS") return End(Outcome::Succeeded);
    if (status == "EXPIRED") return EndUnsuccessfully(Outcome::Refused);
    // With no check lost, twelve checks mean 11 pauses of 3 seconds, so a pending transaction is
    // given at least 33 seconds.
    if (m_polling->checks == MostChecks) return EndUnsuccessfully();
    m_next = m_app.After(SecondsBetweenChecks, [this] { Check(); });
}

void NoncePolling::EndUnsuccessfully(Outcome outcome) {
    // Comes first, since GiveUp() clears the polling whose hasFailed is set here.
    TellThatItFailed();
    GiveUp(outcome);
}

void NoncePolling::TellThatItFailed() {
    FadeAnimation* overlay = FadeAnimation::Instance();
    // A 500 on the first check tells the player at once; hasFailed keeps the final failure from
    // telling them again.
    if (!std::exchange(m_polling->hasFailed, true) && overlay) overlay->FadeOutThen(ShowOpenTransaction);
}

bool NoncePolling::IsAnotherWallet(const QString& address) const {
    // After a restart only the player's record knows the wallet.
    const QString own = m_app.UserAddress.isEmpty() && m_app.IsLoginViaWallet
                            ? m_app.UserInfomation.public_address
                            : m_app.UserAddress;
    // Hex addresses come in mixed case: 0xAb and 0xaB are the same. An unknown address on either
    // side is no proof of a change.
    return !own.isEmpty() && !address.isEmpty() && own.compare(address, Qt::CaseInsensitive) != 0;
}

}  // namespace Trovenna
