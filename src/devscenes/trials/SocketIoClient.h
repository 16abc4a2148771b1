#pragma once

#include "engine/Signals.h"
#include "engine/device/WebSocket.h"

namespace Trovenna {
using namespace engine;

/// As much of Socket.IO as it takes to join one namespace over a WebSocket and stay in it.
class SocketIoClient {
public:
    SocketIoClient(const QString& address, const QString& nameSpace);  ///< ws or wss; such as "/chat"

    void Open();

    Signal<> connected;
    Signal<> disconnected;
    Signal<QString> failed;

private:
    void Receive(const QString& packet);
    void Leave();

    QString m_address;
    QString m_prefix;  ///< of the namespace's packets, behind their type
    std::unique_ptr<WebSocket> m_socket;
    bool m_isConnected = false;
};

}  // namespace Trovenna
