#pragma once

#include <QString>
#include <functional>

#include "core/Messages.h"
#include "core/PatientRetry.h"
#include "engine/objects/Callback.h"
#include "engine/time/Timers.h"

namespace engine {
class ParameterTable;
}

namespace Trovenna {
using namespace engine;

class GameApp;
class RequestCallback;

/// Asks the server, every 3 seconds and 12 times at most, whether a transaction that the player approved in
/// the wallet has come to its end, and shows the busy popup meanwhile. There is one polling at a time: a new
/// one ends the old. When the window that asked has gone, the busy popup goes too and the rest is done out of
/// sight. A check whose answer is lost, or over which the server breaks down, is made again, unnoticed;
/// meanwhile the player can go on.
class NoncePolling {
public:
    /// The endpoint of the feature that the transaction belongs to.
    using Endpoint = std::function<void(const ParameterTable&, const RequestCallback&)>;
    enum class Outcome {
        Succeeded,
        Refused,   ///< by the player in the wallet, or by the chain: it won't be carried out any more
        Undecided  ///< nobody waits any longer, but the chain may still carry it out
    };
    /// Runs once for every polling, however it ends: after the busy popup has gone, before the success step.
    using Ended = Callback<Outcome>;

    explicit NoncePolling(GameApp& app);

    /// `succeeded` runs when the transaction did. Otherwise the player is told. `released` runs where they
    /// can go on before the end is known.
    void Start(Endpoint endpoint, const Callback<>& succeeded, const Ended& ended,
               const Callback<>& released);
    void Stop() { End(Outcome::Undecided); }

private:
    struct Polling {
        Endpoint endpoint;
        QString nonce;
        Callback<> succeeded;
        Ended ended;
        Callback<> released;
        Busy busy;
        int checks = 0;
        bool isRepeated = false;  ///< an answer was lost, and the player has heard of it
        bool hasFailed = false;   ///< as far as the player has been told
    };

    void Check();
    void OnCheckNonce(int code, const QByteArray& body);
    void OnLostCheck(int code);
    void TellThatItFailed();
    void End(Outcome outcome);
    void EndUnsuccessfully(Outcome outcome = Outcome::Undecided);
    void GiveUp(Outcome outcome);
    bool IsAnotherWallet(const QString& address) const;

    GameApp& m_app;
    std::shared_ptr<Polling> m_polling;  ///< answers to any other are dropped
    TimerHandle m_next;
    PatientRetry m_retry;
    TimerHandle m_watch;  ///< for the end of the window that asked
};

}  // namespace Trovenna
