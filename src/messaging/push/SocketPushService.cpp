/*
 * Gets push messages over a WebSocket and connects again after it closes. The first RequestToken
 * with an address starts both the connection and the pings; later calls return the same token.
 */
#include "messaging/push/SocketPushService.h"

#include <QUuid>

#include "engine/data/Record.h"

namespace Trovenna {

namespace {

constexpr char TokenKey[] = "PushDeviceToken";
constexpr int LongestPause = 30;  // seconds between two tries
constexpr double PingPause = 30;  // gateways cut a connection that has been silent for a minute

QString KeptToken() {
    Preferences& preferences = *Device().preferences;
    if (!preferences.Has(TokenKey)) preferences.Set(TokenKey, QUuid::createUuid().toString(QUuid::Id128));
    return preferences.GetText(TokenKey);
}

}  // namespace

Async<QString> SocketPushService::RequestToken() {
    if (!m_address.isEmpty() && !m_socket) {
        m_token = KeptToken();
        Connect();
        // Started once; it reads m_socket at each ping, so it goes on with the new socket after a
        // reconnection.
        Every(PingPause, [this] { m_socket->Ping(); }, TimeKind::Real);
    }
    co_return m_token;
}

void SocketPushService::Connect() {
    m_socket = Device().sockets->Create();
    m_socket->opened = [this] {
        m_failures = 0;
        m_socket->SendText(m_token);
    };
    m_socket->textReceived = [this](const QString& text) {
        if (PushMessage message; TryReadRecord(text.toUtf8(), message)) messageReceived.Dispatch(message);
    };
    m_socket->closed = [this](int, const QString&) { ConnectLater(); };
    m_socket->Open(m_address);
}

void SocketPushService::ConnectLater() {
    // The pause grows by a second with each failure: 1, 2, 3, up to 30. Waiting also lets the
    // closed callback return before Connect replaces its socket.
    After(std::min(++m_failures, LongestPause), [this] { Connect(); }, TimeKind::Real);
}

}  // namespace Trovenna
