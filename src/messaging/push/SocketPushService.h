#pragma once

#include "messaging/push/PushService.h"

namespace Trovenna {

/// A push service at the other end of a WebSocket, so only a running game gets messages. The device names
/// itself in the first text it sends; every text that comes is a PushMessage.
class SocketPushService : public PushService {
public:
    explicit SocketPushService(const QString& address) : m_address(address) {}  ///< empty: there is none

    /// The first request connects. The token is made once and kept.
    Async<QString> RequestToken() override;

private:
    void Connect();
    void ConnectLater();

    QString m_address;
    QString m_token;
    std::unique_ptr<WebSocket> m_socket;
    int m_failures = 0;  ///< since it was last connected
};

}  // namespace Trovenna
