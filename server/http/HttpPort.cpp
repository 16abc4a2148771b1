/*
 * Connects Qt's HTTP server with the Request and Reply of this program. A request is read, judged
 * by RefusalOf and, if accepted, handed to onRequest along with a Reply that writes straight to
 * the socket. If refused, handleRequest returns false, and Qt then calls missingHandler, which
 * sends the refusal. WebSockets go through the same judgement and end in onWebSocket. All three
 * callbacks must be set before requests arrive, as calling an empty std::function throws.
 */
#include "server/http/HttpPort.h"

#include <QHttpServerRequest>
#include <QMetaEnum>
#include <QTcpServer>

namespace server {

namespace {

auto HeadersOf(const QHttpServerRequest& source) {
#if QT_VERSION < QT_VERSION_CHECK(6, 8, 0)
    return source.headers();
#else
    return source.headers().toListOfPairs();
#endif
}

Request Read(const QHttpServerRequest& source) {
    Request request;
    // Qt names its methods like "Get", while routes are written with "GET", hence the upper case
    // below.
    request.method = QMetaEnum::fromType<QHttpServerRequest::Method>().valueToKey(int(source.method()));
    request.method = request.method.toUpper();
    // Split before decoding, so that an escaped "/" stays inside its segment.
    for (const QString& segment : source.url().path(QUrl::FullyEncoded).split(u'/', Qt::SkipEmptyParts))
        request.path << QUrl::fromPercentEncoding(segment.toUtf8());
    request.query = source.query();
    // Names are lowered because lookups here use lower case. When a header is repeated, the last
    // value stays.
    for (const auto& [name, value] : HeadersOf(source)) request.headers.insert(name.toLower(), value);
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
    // The limits are 6 MiB (6,291,456 bytes) for a form and 256 KiB (262,144 bytes) for all else.
    const bool isForm = request.headers.value("content-type").toLower().startsWith("multipart/form-data");
    return request.body.size() > (isForm ? 6 << 20 : 256 << 10);
}

bool IsForWebSocket(const Request& request) {
    return request.headers.value("upgrade").toLower() == "websocket";
}

}  // namespace

/// Keeps the sockets, by which an answer can be sent whenever it is there.
class HttpPort::Listener : public QTcpServer {
public:
    using QTcpServer::QTcpServer;
    ~Listener() override { qDeleteAll(m_sockets); }  // with Qt 6.8 nobody else owns those of WebSockets

    // Gives null when the connection is gone; a Reply made of that counts as closed and sends
    // nothing.
    QTcpSocket* SocketTo(const QHostAddress& address, quint16 port) const {
        const auto leadsThere = [&](const auto& socket) {
            return socket && socket->peerPort() == port && socket->peerAddress() == address;
        };
        const auto socket = std::ranges::find_if(m_sockets, leadsThere);
        return socket == m_sockets.end() ? nullptr : socket->get();
    }

private:
    void incomingConnection(qintptr descriptor) override {
        auto* socket = new QTcpSocket(this);
        socket->setSocketDescriptor(descriptor);
        // Sockets deleted since then have left null pointers; without this the list would grow
        // with each connection.
        m_sockets.removeAll(nullptr);
        m_sockets << socket;
        // An override of incomingConnection has to queue the socket itself, or the HTTP server
        // would never get to see it.
        addPendingConnection(socket);
    }

    QList<QPointer<QTcpSocket>> m_sockets;
};

void Reply::Send(const Answer& answer) const {
    if (!IsOpen()) return;
    QByteArray head = "HTTP/1.1 " + QByteArray::number(answer.status) + ' ' + Reason(answer.status) + "\r\n";
    // HTTP gives a 204 no content, so it has no type or length. Its body must be empty, since it
    // would still be written.
    if (answer.status != 204) {
        head += "Content-Type: " + answer.type + "\r\n";
        head += "Content-Length: " + QByteArray::number(answer.body.size()) + "\r\n";
    }
    m_socket->write(head + "\r\n" + answer.body);
}

// Announces one byte of content and closes without sending it, so the client sees a broken answer.
void Reply::Drop() const {
    if (!IsOpen()) return;
    // The beginning of an answer keeps clients from quietly asking again.
    m_socket->write("HTTP/1.1 200 OK\r\nContent-Length: 1\r\n\r\n");
    m_socket->flush();  // Qt 6.8 throws away what is still unsent
    m_socket->disconnectFromHost();
}

HttpPort::HttpPort() : m_listener(new Listener(this)) {
    connect(this, &QAbstractHttpServer::newWebSocketConnection, this, [this] {
        while (hasPendingWebSocketConnections()) onWebSocket(nextPendingWebSocketConnection());
    });
#if QT_VERSION >= QT_VERSION_CHECK(6, 8, 0)
    // Qt 6.8 upgrades a connection only if a verifier accepts it. A refusal here carries the
    // status and its words, without the JSON message.
    addWebSocketUpgradeVerifier(this, [this](const QHttpServerRequest& source) {
        using Response = QHttpServerWebSocketUpgradeResponse;
        const std::optional<Answer> refusal = RefusalOf(Read(source));
        return refusal ? Response::deny(refusal->status, Reason(refusal->status)) : Response::accept();
    });
#endif
}

bool HttpPort::Listen(quint16 port) {
    // Bound only once it listens, so a port that is taken gives false and changes nothing.
    if (!m_listener->listen(QHostAddress::LocalHost, port)) return false;
    bind(m_listener);
    return true;
}

quint16 HttpPort::Port() const {
    return m_listener->serverPort();
}

// Asked more than once about the same request, so it must come to the same result each time, and
// acceptsWebSocket with it.
std::optional<Answer> HttpPort::RefusalOf(const Request& request) const {
    if (!IsFromHere(request)) return Refuse(403, "Only this machine's own pages are served.");
    if (IsTooLarge(request)) return Refuse(400, "This is too large.");
    if (IsForWebSocket(request) && !acceptsWebSocket(request)) return Refuse(404, "Not found");
    return {};
}

bool HttpPort::handleRequest(const QHttpServerRequest& source, Sender sender) {
    Request request = Read(source);
    if (RefusalOf(request)) return false;
    // An accepted WebSocket counts as handled but never reaches onRequest.
    if (!IsForWebSocket(request)) onRequest(std::move(request), ReplyTo(source, sender));
    return true;
}

void HttpPort::missingHandler(const QHttpServerRequest& source, Sender sender) {
    // There is a refusal to take, because handleRequest passes on just those requests for which
    // RefusalOf gave one.
    ReplyTo(source, sender).Send(RefusalOf(Read(source)).value());
}

Reply HttpPort::ReplyTo([[maybe_unused]] const QHttpServerRequest& source,
                        [[maybe_unused]] Sender sender) const {
#if QT_VERSION < QT_VERSION_CHECK(6, 8, 0)
    return Reply(sender);
#else
    // On one listening port, the remote address and port together tell a connection from the
    // others.
    return Reply(m_listener->SocketTo(source.remoteAddress(), source.remotePort()));
#endif
}

}  // namespace server
