#pragma once

#include <QString>
#include <functional>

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
/// the wallet has come to its end. There is one polling at a time: a new one takes the place of the old. It
/// ends with the window that wants to know.
class NoncePolling {
public:
    /// The endpoint of the feature that the transaction belongs to.
    using Endpoint = std::function<void(const ParameterTable&, const RequestCallback&)>;

    explicit NoncePolling(GameApp& app) : m_app(app) {}

    /// `succeeded` runs when the transaction did. Otherwise the player is told.
    void Start(Endpoint endpoint, const Callback<>& succeeded);
    void Stop();

private:
    void Check();
    void OnCheckNonce(int code, const QByteArray& body);
    void EndUnsuccessfully();
    bool IsAnotherWallet(const QString& address) const;

    GameApp& m_app;
    Endpoint m_endpoint;
    Callback<> m_succeeded;
    int m_polling = 0;  ///< answers to earlier pollings are dropped
    int m_checks = 0;
    TimerHandle m_next;
};

}  // namespace Trovenna
