#include "server/messaging/Devices.h"

#include "engine/data/Record.h"

namespace server {

Devices::Devices(Database& database) : m_database(database) {
    database.Run("CREATE TABLE IF NOT EXISTS subscriptions (topic TEXT, token TEXT, UNIQUE (topic, token))");
}

void Devices::Accept(std::unique_ptr<QWebSocket> socket) {
    m_connected.remove_if([](const Device& device) { return !device.socket->isValid(); });
    Device& device = m_connected.emplace_back(std::move(socket));
    QObject::connect(device.socket.get(), &QWebSocket::textMessageReceived, [&device](const QString& text) {
        if (device.token.isEmpty()) device.token = text;
    });
}

// The empty topic is a topic too, and Qt would write NULL for it.

void Devices::Subscribe(const QString& topic, const QString& token) {
    m_database.Run("INSERT OR IGNORE INTO subscriptions VALUES (IFNULL(?, ''), ?)", {topic, token});
}

void Devices::Unsubscribe(const QString& topic, const QString& token) {
    m_database.Run("DELETE FROM subscriptions WHERE topic = IFNULL(?, '') AND token = ?", {topic, token});
}

int Devices::Send(const QString& topic, const Trovenna::PushMessage& message) {
    const QString isSubscribed = "SELECT 1 FROM subscriptions WHERE topic = IFNULL(?, '') AND token = ?";
    int reached = 0;
    for (const Device& device : m_connected) {
        if (!device.socket->isValid() || !m_database.Value(isSubscribed, {topic, device.token}).isValid())
            continue;
        device.socket->sendTextMessage(QString::fromUtf8(engine::WriteRecord(message)));
        ++reached;
    }
    return reached;
}

}  // namespace server
