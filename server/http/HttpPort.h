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
    quint16 Port() const { return m_port; }

private:
    bool handleRequest(const QHttpServerRequest& request, QTcpSocket* socket) override;
    void missingHandler(const QHttpServerRequest& request, QTcpSocket* socket) override;

    quint16 m_port = 0;
};

}  // namespace server
