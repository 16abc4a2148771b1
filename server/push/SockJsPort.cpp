/*
 * Answers the HTTP side of SockJS and keeps the sessions of both transports. A polled session
 * starts with the first xhr request under its id and is found again by that id, while a WebSocket
 * session comes in through Accept. Both pass through Open, which puts them in the common list and
 * hands them to onOpen. Tick, silence, dropping and broadcasts then work on that list.
 */
#include "server/push/SockJsPort.h"

#include <QRandomGenerator>

namespace server {

void SockJsPort::Handle(const Request& request, const Reply& reply) {
    const QStringList& path = request.path;
    if (path == QStringList{"info"}) {
        const QByteArray webSocket = offersWebSocket ? "true" : "false";
        const QByteArray entropy = QByteArray::number(QRandomGenerator::global()->generate());
        return reply.Send({200, "{\"websocket\":" + webSocket +
                                    ",\"cookie_needed\":false,\"origins\":[\"*:*\"],\"entropy\":" + entropy +
                                    "}"});
    }

    // {server}/{session}/{transport}
    if (path.size() != 3 || request.method != "POST") return reply.Send(Refuse(404, "Not found"));
    // Null for an unknown id.
    std::shared_ptr<XhrSession> session = m_polled.value(path[1]);
    if (path[2] == "xhr") {
        // A session that has ended is replaced under the same id, so a client can start afresh
        // without choosing another.
        if (!session || session->IsGone()) {
            session = std::make_shared<XhrSession>();
            m_polled.insert(path[1], session);
            Open(session);
            // The opening frame has to be the first in the queue. No request is waiting yet, so it
            // stays there until Poll below takes it out.
            session->SendFrame("o");
        }
        session->Poll(reply);
    } else if (path[2] == "xhr_send" && session && !session->IsClosed()) {
        // Sending never opens a session: an unknown or closed one gets the 404 below.
        reply.Send(session->Take(request.body));
    } else {
        reply.Send(Refuse(404, "Not found"));
    }
}

bool SockJsPort::AcceptsWebSocket(const QStringList& path) const {
    return offersWebSocket && path.size() == 3 && path[2] == "websocket";
}

void SockJsPort::Accept(std::unique_ptr<QWebSocket> socket) {
    Open(std::make_shared<WebSocketSession>(std::move(socket)));
}

void SockJsPort::Tick(qint64 now) {
    for (const auto& session : m_sessions) session->Tick(now);
    // The sessions tick first, as that can end them. A polled one is held in both containers and
    // must leave both to be freed.
    std::erase_if(m_sessions, [](const auto& session) { return session->IsGone(); });
    m_polled.removeIf([](const auto& entry) { return entry.value()->IsGone(); });
}

void SockJsPort::SetSilent(bool silent) {
    m_silent = silent;
    for (const auto& session : m_sessions) session->SetSilent(silent);
}

void SockJsPort::DropAll() {
    for (const auto& session : m_sessions) session->Drop();
}

void SockJsPort::SendFrameToAll(const QString& frame) {
    for (const auto& session : m_sessions) session->SendFrame(frame);
}

void SockJsPort::Open(const std::shared_ptr<SockJsSession>& session) {
    // A session that opens during a silence has to join in it, before onOpen can make it send
    // anything.
    session->SetSilent(m_silent);
    m_sessions.push_back(session);
    onOpen(session);
}

}  // namespace server
