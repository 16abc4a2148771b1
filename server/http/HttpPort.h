#pragma once

#include <QAbstractHttpServer>
#include <QPointer>
#include <QTcpSocket>
#include <functional>

#include "server/http/Answer.h"
#include "server/http/Request.h"

namespace server {

/// The way back to whoever sent a request; it may be kept and used later.
class Reply {
public:
    explicit Reply(QTcpSocket* socket) : m_socket(socket) {}

    bool IsOpen() const { return m_socket && m_socket->state() == QAbstractSocket::ConnectedState; }
    void Send(const Answer& answer) const;
    void Drop() const;  // cuts the connection in the middle of an answer

private:
    QPointer<QTcpSocket> m_socket;
};

/// Takes HTTP requests and WebSockets on one port, from this machine only.
class HttpPort : public QAbstractHttpServer {
public:
    std::function<void(Request, Reply)> onRequest;
    std::function<bool(const Request&)> acceptsWebSocket;
    std::function<void(std::unique_ptr<QWebSocket>)> onWebSocket;

    HttpPort();
    bool Listen(quint16 port);  // 0 takes any free port
    quint16 Port() const;

private:
#if QT_VERSION < QT_VERSION_CHECK(6, 8, 0)
    using Sender = QTcpSocket*;
#else
    using Sender = QHttpServerResponder&;  // can't answer later
#endif
    class Listener;

    // What the first one doesn't take, the second answers. A WebSocket that it takes is left to its protocol.
    bool handleRequest(const QHttpServerRequest& source, Sender sender) override;
    void missingHandler(const QHttpServerRequest& source, Sender sender) override;
    std::optional<Answer> RefusalOf(const Request& request) const;
    Reply ReplyTo(const QHttpServerRequest& source, Sender sender) const;

    Listener* m_listener;
};

}  // namespace server
