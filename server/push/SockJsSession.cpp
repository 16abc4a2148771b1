/*
 * Queues SockJS frames and lets each transport carry them in its own way. Sending goes through
 * SendFrame and Release to Flush: a WebSocket empties the queue at once, while polling needs a
 * waiting request. Incoming text goes through Receive to onMessage. Silence holds back the queue
 * but not the incoming messages.
 */
#include "server/push/SockJsSession.h"

#include <QJsonArray>
#include <QJsonDocument>

namespace server {

void SockJsSession::Send(const QString& message) {
    // The text hello becomes the frame a["hello"].
    SendFrame('a' + QString::fromUtf8(QJsonDocument(QJsonArray{message}).toJson(QJsonDocument::Compact)));
}

void SockJsSession::SendFrame(const QString& frame) {
    if (m_isClosed) return;
    m_frames << frame;
    Release();
}

void SockJsSession::Close(int code, const QString& reason) {
    SendFrame('c' +
              QString::fromUtf8(QJsonDocument(QJsonArray{code, reason}).toJson(QJsonDocument::Compact)));
    // Set only after the frame is queued, because SendFrame ignores whatever comes once the
    // session is closed.
    m_isClosed = true;
}

void SockJsSession::SetSilent(bool silent) {
    m_silent = silent;
    Release();
}

void SockJsSession::Release() {
    if (!m_silent && !m_frames.isEmpty()) Flush();
}

bool SockJsSession::Receive(const QByteArray& json) {
    const QJsonDocument document = QJsonDocument::fromJson(json);
    if (!document.isArray()) return false;
    // Checked for each message, since handling one may close the session.
    for (const QJsonValue& message : document.array())
        if (!m_isClosed) onMessage(message.toString());
    return true;
}

WebSocketSession::WebSocketSession(std::unique_ptr<QWebSocket> socket) : m_socket(std::move(socket)) {
    QObject::connect(m_socket.get(), &QWebSocket::textMessageReceived, [this](const QString& text) {
        if (!text.isEmpty() && !Receive(text.toUtf8())) Close(1007, "Broken framing");
    });
    QObject::connect(m_socket.get(), &QWebSocket::disconnected, [this] { m_isClosed = true; });
    SendFrame("o");
}

void WebSocketSession::Drop() {
    m_isClosed = true;
    m_socket->abort();
}

void WebSocketSession::Tick(qint64 now) {
    // The first tick only starts the count, so the first beat comes a full interval later.
    if (m_lastBeat == 0) m_lastBeat = now;
    if (now - m_lastBeat < HeartBeat) return;
    m_lastBeat = now;
    SendFrame("h");
}

void WebSocketSession::Flush() {
    // The queue is emptied before sending. The socket closes after the close frame, so the client
    // still gets the reason.
    for (const QString& frame : std::exchange(m_frames, {})) {
        m_socket->sendTextMessage(frame);
        if (frame.startsWith('c')) m_socket->close();
    }
}

void XhrSession::Poll(const Reply& reply) {
    // Only one request may wait. The newcomer is turned away and the earlier one stays.
    if (m_waiting && m_waiting->IsOpen()) {
        reply.Send(
            {200, "c[2010,\"Another connection still open\"]\n", "application/javascript; charset=UTF-8"});
        return;
    }
    m_waiting = reply;
    m_since.reset();
    Release();
}

Answer XhrSession::Take(const QByteArray& messages) {
    if (messages.isEmpty()) return {500, "Payload expected.", "text/plain"};
    if (!Receive(messages)) return {500, "Broken JSON encoding.", "text/plain"};
    return {204, {}};
}

void XhrSession::Drop() {
    m_isClosed = true;
    // Undelivered frames would keep IsGone false.
    m_frames.clear();
    if (m_waiting) m_waiting->Drop();
}

void XhrSession::Tick(qint64 now) {
    // Poll and Flush clear this, so the next tick starts a new count, either of waiting or of
    // absence.
    if (!m_since) m_since = now;
    const bool isWaiting = m_waiting && m_waiting->IsOpen();
    if (isWaiting && now - *m_since >= HeartBeat) SendFrame("h");
    // This also ends a closed session whose client never fetches the last frames.
    if (!isWaiting && now - *m_since >= Patience) Drop();
}

void XhrSession::Flush() {
    if (!m_waiting || !m_waiting->IsOpen()) return;
    // Taken out before it is answered, since a request can carry only one reply. All queued frames
    // share it, one on each line; later ones wait for the next request.
    const Reply reply = *std::exchange(m_waiting, {});
    m_since.reset();
    reply.Send({200, (std::exchange(m_frames, {}).join('\n') + '\n').toUtf8(),
                "application/javascript; charset=UTF-8"});
}

}  // namespace server
