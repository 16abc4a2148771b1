/*
 * Adapts the device's WebSocket to ITransport, whose callbacks must be set before the socket's
 * first event.
 */
#pragma once

#include "engine/device/WebSocket.h"
#include "realtime/sockjs/Transport.h"

namespace Trovenna {

/// Carries the frames over one WebSocket.
class WebSocketTransport : public ITransport {
public:
    explicit WebSocketTransport(const QUrl& session);

    void Send(const QByteArray& quoted) override;
    void Ping() override;
    void Close() override;

private:
    std::unique_ptr<WebSocket> m_socket;
    // Set by whichever side closes first.
    bool m_isClosed = false;
};

}  // namespace Trovenna
