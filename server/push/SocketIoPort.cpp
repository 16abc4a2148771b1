/*
 * Greets each Socket.IO client, answers its request to join a namespace and pings all of them from
 * one clock. Accept sets up the replies, and Tick later removes closed sockets.
 */
#include "server/push/SocketIoPort.h"

#include <QUuid>

namespace server {

namespace {

constexpr qint64 PingInterval = 25'000;

}  // namespace

void SocketIoPort::Accept(std::unique_ptr<QWebSocket> socket) {
    // The pointer stays valid when the vector grows, because the sockets themselves don't move.
    QWebSocket* client = m_sockets.emplace_back(std::move(socket)).get();
    const QString id = QUuid::createUuid().toString(QUuid::Id128);
    QObject::connect(client, &QWebSocket::textMessageReceived, [client, id](const QString& packet) {
        // The reply repeats the packet and adds the id. Another namespace such as "40/other," is
        // answered with "44/other," and an error.
        if (packet == "40" || packet == "40/ws/battles,")
            client->sendTextMessage(packet + R"({"sid":")" + id + R"("})");
        else if (packet.startsWith("40/"))
            client->sendTextMessage("44" + packet.mid(2).section(u',', 0, 0) +
                                    R"(,{"message":"Invalid namespace"})");
    });
    client->sendTextMessage(QString(R"(0{"sid":"%1","upgrades":[],"pingInterval":%2,"pingTimeout":20000})")
                                .arg(id)
                                .arg(PingInterval));
}

void SocketIoPort::Tick(qint64 now) {
    std::erase_if(m_sockets,
                  [](const auto& socket) { return socket->state() == QAbstractSocket::UnconnectedState; });
    // One clock serves all clients, so a new one may get its first ping sooner than 25 seconds
    // after joining.
    if (now - m_lastPing < PingInterval) return;
    m_lastPing = now;
    for (const auto& socket : m_sockets) socket->sendTextMessage("2");
}

void SocketIoPort::DropAll() {
    for (const auto& socket : m_sockets) socket->abort();
}

}  // namespace server
