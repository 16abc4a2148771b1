#include "engine/device/qt/QtWebSocket.h"

#include <QUrl>

namespace engine {
namespace {

constexpr quint64 MaxMessageSize = 16 << 20;
constexpr int NoGoodbye = 1006;

/// Takes the handler as a copy, because it may destroy the socket that it belongs to.
template <class Handler, class... Arguments>
void Call(Handler handler, const Arguments&... arguments) {
    if (handler) handler(arguments...);
}

}  // namespace

// Qt reports some things inside the calls that cause them. All its signals are therefore taken queued, bound
// to the socket, so that those of a socket that is gone are dropped.
void QtWebSocket::Open(const QString& address) {
    if (m_socket) Drop(NoGoodbye, "opened again");
    m_error.clear();
    m_socket = std::make_unique<QWebSocket>();
    QWebSocket* const socket = m_socket.get();
    socket->setMaxAllowedIncomingMessageSize(MaxMessageSize);
    socket->setMaxAllowedIncomingFrameSize(MaxMessageSize);

    const auto failed = qOverload<QAbstractSocket::SocketError>(&QWebSocket::error);
    const auto open = [this] { Call(opened); };
    const auto receive = [this](const QString& text) { Call(textReceived, text); };
    const auto pong = [this] { Call(ponged); };
    const auto end = [this] { End(); };
    connect(socket, &QWebSocket::connected, socket, open, Qt::QueuedConnection);
    connect(socket, &QWebSocket::textMessageReceived, socket, receive, Qt::QueuedConnection);
    connect(socket, &QWebSocket::pong, socket, pong, Qt::QueuedConnection);
    connect(socket, &QWebSocket::disconnected, socket, end, Qt::QueuedConnection);
    connect(socket, failed, socket, end, Qt::QueuedConnection);
    connect(socket, failed, socket, [this, socket] { m_error = socket->errorString(); });

    socket->open(QUrl::fromEncoded(address.toUtf8()));
}

void QtWebSocket::SendText(const QString& text) {
    if (IsOpen()) m_socket->sendTextMessage(text);
}

void QtWebSocket::Ping() {
    if (IsOpen()) m_socket->ping();
}

void QtWebSocket::Close(int code, const QString& reason) {
    if (IsOpen())
        m_socket->close(QWebSocketProtocol::CloseCode(code), reason);
    else if (m_socket)
        Drop(code, reason);  // nobody is there yet to say goodbye to
}

bool QtWebSocket::IsOpen() const {
    return m_socket && m_socket->state() == QAbstractSocket::ConnectedState;
}

void QtWebSocket::Drop(int code, const QString& reason) {
    m_socket.reset();
    const auto report = [=, this] { Call(closed, code, reason); };
    QMetaObject::invokeMethod(this, report, Qt::QueuedConnection);
}

void QtWebSocket::End() {
    const std::unique_ptr<QWebSocket> socket = std::move(m_socket);
    const int code = m_error.isEmpty() ? int(socket->closeCode()) : NoGoodbye;
    const QString reason = m_error.isEmpty() ? socket->closeReason() : m_error;
    Call(closed, code, reason);
}

}  // namespace engine
