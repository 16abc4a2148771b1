#include "core/NoncePolling.h"

#include "api/RequestCallback.h"
#include "api/records/AccountRecords.h"
#include "core/GameApp.h"
#include "core/LostAnswer.h"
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

}  // namespace

NoncePolling::NoncePolling(GameApp& app) : m_app(app), m_retry(app) {}

void NoncePolling::Start(Endpoint endpoint, const Callback<>& succeeded, const Ended& ended) {
    const Polling next{std::move(endpoint), m_app.CurrentChainNonce, succeeded, ended, ShowBusyPopup()};
    while (m_polling) Stop();
    m_polling = std::make_shared<Polling>(next);
    if (succeeded)
        m_watch = m_app.Every(0.1, [this] {
            if (!m_polling->succeeded) m_polling->busy.reset();
        });
    Check();
}

void NoncePolling::Check() {
    ++m_polling->checks;
    const std::weak_ptr<Polling> polling = m_polling;
    RequestCallback callback(&m_app, [=, this](bool, int code, const QByteArray& body) {
        if (!polling.expired()) OnCheckNonce(code, body);
    });
    callback.WhenEnded([=, this](RequestEnd end) {
        if (end == RequestEnd::Answered || polling.expired()) return;
        if (end == RequestEnd::Settled && m_polling->checks < MostChecks) return OnLostCheck();
        m_app.HasTransactionInprogress = false;
        m_app.MetamaskTransactionResponse.clear();
        EndUnsuccessfully();
        ReadBalancesWhenReachable();
    });
    m_polling->endpoint({{"nonce", m_polling->nonce}}, callback);
}

void NoncePolling::OnLostCheck() {
    m_polling->busy.reset();
    m_retry.Again([this] {
        m_polling->busy = ShowBusyPopup();
        Check();
    });
}

void NoncePolling::End(bool success) {
    if (!m_polling) return;
    m_next.Stop();
    m_retry.Reset();
    m_watch.Stop();
    TNWeb3Wallet::StopAwait();  // or any text copied later would be read as the wallet's answer
    Polling over = std::move(*std::exchange(m_polling, {}));
    over.busy.reset();
    m_app.HasUndecidedTransaction |= !success;
    over.ended(success);
    if (success) over.succeeded();
}

void NoncePolling::GiveUp() {
    Signals::Get<OnSetInteractable>().Dispatch(true);  // the window that waited was locked
    End(false);
}

void NoncePolling::OnCheckNonce(int code, const QByteArray& body) {
    m_app.HasTransactionInprogress = false;
    const QStringList wallet = std::exchange(m_app.MetamaskTransactionResponse, {});
    if (code != 200) {
        Log::Line(QString("OnChainCheckNonce error code %1 - %2").arg(code).arg(QString::fromUtf8(body)));
        return EndUnsuccessfully();
    }
    if (WalletAnswer::IsFailure(wallet)) {
        if (!IsAnotherWallet(wallet.value(1))) return EndUnsuccessfully();
        GiveUp();
        return ShowMessage("Information", "You changed the metamask account.\n Please log in again!",
                           [] { GameApp::Instance()->ChangeScene("Login"); });
    }

    Log::Line("OnChainCheckNonce msg : " + QString::fromUtf8(body));
    const QString status = ReadRecord<CheckNonceResponse>(body).data.status;
    if (status == "SUCCESS") return End(true);
    if (status == "EXPIRED" || m_polling->checks == MostChecks) return EndUnsuccessfully();
    m_next = m_app.After(SecondsBetweenChecks, [this] { Check(); });
}

void NoncePolling::EndUnsuccessfully() {
    if (FadeAnimation* overlay = FadeAnimation::Instance())
        overlay->FadeOutThen([] {
            ShowToast(
                "Your transaction was unsuccessful.\n\nIt is likely that your transaction is being processed.\nPlease check back in a few minutes.");
        });
    GiveUp();
}

bool NoncePolling::IsAnotherWallet(const QString& address) const {
    // After a restart only the player's record knows the wallet.
    const QString own = m_app.UserAddress.isEmpty() && m_app.IsLoginViaWallet
                            ? m_app.UserInfomation.public_address
                            : m_app.UserAddress;
    return !own.isEmpty() && !address.isEmpty() && own.compare(address, Qt::CaseInsensitive) != 0;
}

}  // namespace Trovenna
