/*
 * Plays a small HTTP server on the loopback interface, driven by the Qt event loop. Each readyRead
 * signal leads to a fresh look at what has arrived. Once a request is complete it is recorded,
 * then handed to the test's answer function, whose bytes go out unchanged.
 */
#include "WebServer.h"

QByteArray WebServer::Request::Header(const QByteArray& name) const {
    // Skips the request line; trimming below also takes the '\r' that splitting at '\n' leaves.
    for (const QByteArray& line : head.split('\n').mid(1)) {
        const qsizetype colon = line.indexOf(':');
        if (line.left(colon).compare(name, Qt::CaseInsensitive) == 0) return line.mid(colon + 1).trimmed();
    }
    return {};
}

WebServer::WebServer(Answer answer) : m_answer(std::move(answer)) {
    m_server.listen(QHostAddress::LocalHost);
    // Kept because the server forgets its port when it closes, and ListenAgain needs the same one.
    m_port = m_server.serverPort();
    QObject::connect(&m_server, &QTcpServer::newConnection, &m_server, [this] {
        QTcpSocket* const connection = m_server.nextPendingConnection();
        m_connections << connection;
        QObject::connect(connection, &QTcpSocket::readyRead, &m_server, [=, this] { Read(connection); });
        QObject::connect(connection, &QTcpSocket::disconnected, &m_server, [this] { ++closed; });
    });
}

void WebServer::Read(QTcpSocket* connection) {
    // Peeking leaves an incomplete request in the socket, so the next signal sees it from its
    // start.
    const QByteArray received = connection->peek(connection->bytesAvailable());
    const qsizetype end = received.indexOf("\r\n\r\n");
    if (end < 0) return;
    Request request{received.left(end), {}};
    const qsizetype size = request.Header("Content-Length").toLongLong();
    // With a head of 100 bytes and a body of 5, nothing happens before 109 bytes are there; a
    // missing length counts as 0.
    if (received.size() < end + 4 + size) return;
    request.body = received.mid(end + 4, size);
    connection->skip(end + 4 + size);

    requests << request;
    const QByteArray answer = m_answer ? m_answer(request) : Ok();
    connection->write(answer);
    if (closesAfterAnswer) connection->disconnectFromHost();
}

void WebServer::CloseAll() {
    for (const auto& connection : std::exchange(m_connections, {}))
        if (connection) connection->disconnectFromHost();
}

QString WebServer::Address(const QByteArray& path) const {
    return QString::fromLatin1("http://127.0.0.1:" + QByteArray::number(m_port) + path);
}

QByteArray WebServer::Ok(const QByteArray& body, const QByteArray& headers) {
    return "HTTP/1.1 200 OK\r\n" + headers + "Content-Length: " + QByteArray::number(body.size()) +
           "\r\n\r\n" + body;
}

QByteArray WebServer::MovedTo(const QByteArray& address, int status) {
    return "HTTP/1.1 " + QByteArray::number(status) + " Moved\r\nLocation: " + address +
           "\r\nContent-Length: 4\r\n\r\ngone";
}
