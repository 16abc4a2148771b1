#pragma once

#include <optional>

#include "core/NoncePolling.h"
#include "engine/objects/Component.h"

namespace Trovenna {

/// What the wallet is asked to do with the transaction in a server's answer.
struct WalletStep {
    QString action;  ///< as the wallet's page knows it; none where the server needs no signature
    NoncePolling::Endpoint check;  ///< tells how the transaction has ended
    int tokenId = 0;  ///< of the horse, where the wallet's page needs it and the server leaves it out
};

/// Takes one transaction to the wallet and, when the player is back, asks the server once how it has ended.
/// It lives with the application, so that it doesn't matter which window is open by then. A success reads the
/// balances anew and says "Transaction successful."; NoncePolling tells of all else.
class WalletTrip : public Component {
public:
    struct Listeners {
        Callback<> succeeded;
        /// Once, however, and before `succeeded`. No wallet that comes to the front counts as a refusal,
        /// though a slow one may still succeed.
        NoncePolling::Ended ended;
        Callback<> released;  ///< as in NoncePolling
    };

    /// False, and no wallet opens, when the answer holds no transaction.
    static bool Begin(const QByteArray& answer, const WalletStep& step, const Listeners& listeners);

    void OnCreated() override;
    void OnApplicationPause(bool paused) override;

private:
    struct Pending {
        NoncePolling::Endpoint check;
        Listeners listeners;
    };

    void Leave(const QString& action, const QString& data);
    Routine AwaitWallet(QString action, QString data);
    void Check();
    void Forget();

    std::optional<Pending> m_pending;  ///< from the hand-over to the start of the check
    RoutineHandle m_wallet;
    TimerHandle m_next;
};

}  // namespace Trovenna
