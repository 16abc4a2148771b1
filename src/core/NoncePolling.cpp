#include "core/NoncePolling.h"

#include "api/RequestCallback.h"
#include "api/records/AccountRecords.h"
#include "core/GameApp.h"
#include "core/Messages.h"
#include "core/WalletAnswer.h"
#include "engine/Log.h"
#include "engine/data/Record.h"
#include "routes/BalanceSignals.h"
#include "routes/HubSignals.h"
#include "ui/FadeAnimation.h"
#include "ui/ScreenIds.h"

namespace Trovenna {

namespace {

constexpr int MostChecks = 12;
constexpr double SecondsBetweenChecks = 3;

/// The window that waits for the transaction is locked and shows that it's busy.
void UnlockWindows() {
    Signals::Get<OnCloseMenuWindow>().Dispatch(ScreenIds::LoadingPopup);
    Signals::Get<OnSetInteractable>().Dispatch(true);
}

}  // namespace

void NoncePolling::Start(Endpoint endpoint, const Callback<>& succeeded) {
    Stop();
    m_endpoint = std::move(endpoint);
    m_succeeded = succeeded;
    m_checks = 0;
    Check();
}

void NoncePolling::Stop() {
    ++m_polling;
    m_next.Stop();
}

void NoncePolling::Check() {
    ++m_checks;
    const auto isCurrent = [this, polling = m_polling] { return polling == m_polling; };
    RequestCallback callback(m_succeeded.Owner(), [=, this](bool, int code, const QByteArray& body) {
        if (isCurrent()) OnCheckNonce(code, body);
    });
    callback.WhenEnded([=](RequestEnd end) {
        if (end != RequestEnd::Answered && isCurrent()) UnlockWindows();
    });
    m_endpoint({{"nonce", m_app.CurrentChainNonce}}, callback);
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
        return ShowMessage("Information", "You changed the metamask account.\n Please log in again!",
                           [] { GameApp::Instance()->ChangeScene("Login"); });
    }

    Log::Line("OnChainCheckNonce msg : " + QString::fromUtf8(body));
    const QString status = ReadRecord<CheckNonceResponse>(body).data.status;
    if (status == "SUCCESS") return m_succeeded();
    if (status == "EXPIRED" || m_checks == MostChecks) return EndUnsuccessfully();
    m_next = m_app.After(SecondsBetweenChecks, [this] { Check(); });
}

void NoncePolling::EndUnsuccessfully() {
    if (FadeAnimation* overlay = FadeAnimation::Instance())
        overlay->FadeOutThen([] {
            ShowToast(
                "Your transaction was unsuccessful.\n\nIt is likely that your transaction is being "
                "processed.\nPlease "
                "check back in a few minutes.");
        });
    UnlockWindows();
}

bool NoncePolling::IsAnotherWallet(const QString& address) const {
    // After a restart only the player's record knows the wallet.
    const QString own = m_app.UserAddress.isEmpty() && m_app.IsLoginViaWallet
                            ? m_app.UserInfomation.public_address
                            : m_app.UserAddress;
    return !own.isEmpty() && !address.isEmpty() && own.compare(address, Qt::CaseInsensitive) != 0;
}

}  // namespace Trovenna
