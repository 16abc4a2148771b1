/*
 * Joins a Socket.IO namespace by exchanging short text packets over one WebSocket. The constructor
 * hooks up the socket, Open dials, and from then on Receive answers or reports what arrives.
 * m_isConnected turns true only when the server confirms the namespace, and Leave turns it back.
 */
#include "devscenes/trials/SocketIoClient.h"

#include "engine/World.h"

namespace Trovenna {

namespace {

namespace Packet {
const QString Hello = "0", Ping = "2", Pong = "3", Connect = "40", Disconnect = "41", Error = "44";
}

}  // namespace

SocketIoClient::SocketIoClient(const QString& address, const QString& nameSpace)
    : m_address(address), m_prefix(nameSpace + ','), m_socket(Device().sockets->Create()) {
    m_socket->textReceived = [this](const QString& packet) { Receive(packet); };
    m_socket->closed = [this](int, const QString& reason) {
        // After a join, a closed socket counts as leaving. Before it, the closing is a failure,
        // told only when there is a reason.
        if (m_isConnected) return Leave();
        if (!reason.isEmpty()) failed.Dispatch(reason);
    };
}

void SocketIoClient::Open() {
    m_socket->Open(m_address + "/?EIO=4&transport=websocket");
}

void SocketIoClient::Receive(const QString& packet) {
    if (packet.startsWith(Packet::Hello)) {
        m_socket->SendText(Packet::Connect);
        m_socket->SendText(Packet::Connect + m_prefix);
    } else if (packet == Packet::Ping) {
        m_socket->SendText(Packet::Pong);
    } else if (packet.startsWith(Packet::Connect + m_prefix)) {
        m_isConnected = true;
        connected.Dispatch();
    } else if (packet.startsWith(Packet::Disconnect + m_prefix)) {
        Leave();
    } else if (packet.startsWith(Packet::Error + m_prefix)) {
        failed.Dispatch(packet.section(u',', 1));
    }
}

void SocketIoClient::Leave() {
    // The exchange clears the flag first, so a disconnect packet and the closing after it dispatch
    // disconnected once.
    if (std::exchange(m_isConnected, false)) disconnected.Dispatch();
}

}  // namespace Trovenna
