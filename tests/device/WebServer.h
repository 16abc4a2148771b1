#pragma once

#include <QPointer>
#include <QTcpServer>
#include <QTcpSocket>
#include <functional>

/// A web server on this machine that shows the very bytes it was sent and answers with the bytes that a test
/// gives it.
class WebServer {
public:
    struct Request {
        QByteArray head;  ///< first line and headers
        QByteArray body;

        QByteArray FirstLine() const { return head.left(head.indexOf("\r\n")); }
        QByteArray Header(const QByteArray& name) const;  ///< null when it wasn't sent
    };
    using Answer = std::function<QByteArray(const Request&)>;  ///< an empty answer leaves the request open

    explicit WebServer(Answer answer = {});

    QString Address(const QByteArray& path = "/") const;
    static QByteArray Ok(const QByteArray& body = "ok", const QByteArray& headers = {});
    static QByteArray MovedTo(const QByteArray& address, int status);

    QList<Request> requests;
    int closed = 0;  ///< connections that the other side ended
    bool closesAfterAnswer = false;
    void CloseAll();  ///< connections that wait for a further request, too
    void StopListening() { m_server.close(); }
    void ListenAgain() { m_server.listen(QHostAddress::LocalHost, m_port); }

private:
    void Read(QTcpSocket* connection);

    QTcpServer m_server;
    quint16 m_port;
    QList<QPointer<QTcpSocket>> m_connections;
    Answer m_answer;
};
