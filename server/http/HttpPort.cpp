#include "server/http/HttpPort.h"

#include <QHttpServerRequest>
#include <QMetaEnum>

namespace server {

namespace {

Request Read(const QHttpServerRequest& source) {
    Request request;
    request.method = QMetaEnum::fromType<QHttpServerRequest::Method>().valueToKey(int(source.method()));
    request.method = request.method.toUpper();
    // Split before decoding, so that an escaped "/" stays inside its segment.
    for (const QString& segment : source.url().path(QUrl::FullyEncoded).split(u'/', Qt::SkipEmptyParts))
        request.path << QUrl::fromPercentEncoding(segment.toUtf8());
    request.query = source.query();
    for (const auto& [name, value] : source.headers()) request.headers.insert(name.toLower(), value);
    request.body = source.body();
    return request;
}

/// A browser also brings the orders of strangers' pages, and lets names of theirs lead to this machine.
bool IsFromHere(const Request& request) {
    const QByteArray address = "http://" + request.headers.value("host");
    const QByteArray page = request.headers.value("origin");
    return QStringList{"127.0.0.1", "localhost", "::1"}.contains(QUrl(address).host()) &&
           (page.isEmpty() || page == address);
}

/// Only a form may hold a picture, and the game sends none above 5 MB. All else is short, and whatever reads
/// it is soon done.
bool IsTooLarge(const Request& request) {
    const bool isForm = request.headers.value("content-type").toLower().startsWith("multipart/form-data");
    return request.body.size() > (isForm ? 6 << 20 : 256 << 10);
}

}  // namespace

void Reply::Send(const Answer& answer) const {
    if (!IsOpen()) return;
    QByteArray head = "HTTP/1.1 " + QByteArray::number(answer.status) + ' ' + Reason(answer.status) + "\r\n";
    if (answer.status != 204) {
        head += "Content-Type: " + answer.type + "\r\n";
        head += "Content-Length: " + QByteArray::number(answer.body.size()) + "\r\n";
    }
    m_socket->write(head + "\r\n" + answer.body);
}

void Reply::Drop() const {
    if (!IsOpen()) return;
    // The beginning of an answer keeps clients from quietly asking again.
    m_socket->write("HTTP/1.1 200 OK\r\nContent-Length: 1\r\n\r\n");
    m_socket->disconnectFromHost();
}

HttpPort::HttpPort() {
    connect(this, &QAbstractHttpServer::newWebSocketConnection, this, [this] {
        while (hasPendingWebSocketConnections()) onWebSocket(nextPendingWebSocketConnection());
    });
}

bool HttpPort::Listen(quint16 port) {
    m_port = listen(QHostAddress::LocalHost, port);
    return m_port != 0;
}

bool HttpPort::handleRequest(const QHttpServerRequest& source, QTcpSocket* socket) {
    Request request = Read(source);
    if (!IsFromHere(request)) {
        Reply(socket).Send(Refuse(403, "Only this machine's own pages are served."));
        return true;
    }
    if (IsTooLarge(request)) {
        Reply(socket).Send(Refuse(400, "This is too large."));
        return true;
    }
    // True leaves the connection to the WebSocket protocol.
    if (request.headers.value("upgrade").toLower() == "websocket") return acceptsWebSocket(request);
    onRequest(std::move(request), Reply(socket));
    return true;
}

void HttpPort::missingHandler(const QHttpServerRequest&, QTcpSocket* socket) {
    Reply(socket).Send(Refuse(404, "Not found"));
}

}  // namespace server
