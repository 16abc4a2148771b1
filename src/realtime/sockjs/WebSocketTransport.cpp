/*
 * Opens a socket at the session's address and passes its texts on as SockJS frames, until either
 * side closes.
 */
#include "realtime/sockjs/WebSocketTransport.h"

#include "engine/World.h"

namespace Trovenna {

WebSocketTransport::WebSocketTransport(const QUrl& session) : m_socket(Device().sockets->Create()) {
    m_socket->textReceived = [this](const QString& text) {
        if (!m_isClosed && !text.isEmpty()) messageReceived(text.toUtf8());
    };
    m_socket->ponged = [this] {
        // A pong is passed on as a heart-beat frame, which sets the session's count of silence
        // back to zero.
        if (!m_isClosed) messageReceived("h");
    };
    m_socket->closed = [this](int code, const QString& reason) {
        // Told once at most, and not after our own Close.
        if (!std::exchange(m_isClosed, true)) closed(code, reason);
    };
    QUrl address = UriExtensions::AddPath(session, "websocket");
    address.setScheme(session.scheme() == "https" ? "wss" : "ws");
    m_socket->Open(address.toString(QUrl::FullyEncoded));
}

void WebSocketTransport::Send(const QByteArray& quoted) {
    // SockJS expects an array of strings, even for one message.
    if (!m_isClosed) m_socket->SendText('[' + QString::fromLatin1(quoted) + ']');
}

void WebSocketTransport::Ping() {
    if (!m_isClosed) m_socket->Ping();
}

void WebSocketTransport::Close() {
    if (!std::exchange(m_isClosed, true)) m_socket->Close(1000, {});
}

}  // namespace Trovenna
