#include "server/messaging/Devices.h"

#include "server/state/Table.h"

namespace server {

namespace {

struct Subscription {
    QString topic;  // the empty one is a topic too
    QString token;
};
const Table<Subscription> SubscriptionTable{"subscriptions", {"PRIMARY KEY (topic, token)"}};

const QString Same = "WHERE topic = IFNULL(?, '') AND token = ?";  // Qt writes NULL for an empty text

}  // namespace

void Devices::Accept(std::unique_ptr<QWebSocket> socket) {
    m_connected.remove_if([](const Device& device) { return !device.socket->isValid(); });
    Device& device = m_connected.emplace_back(std::move(socket));
    QObject::connect(device.socket.get(), &QWebSocket::textMessageReceived, [&device](const QString& text) {
        if (device.token.isEmpty()) device.token = text;
    });
}

void Devices::Subscribe(const QString& topic, const QString& token) {
    SubscriptionTable.Replace(m_database, {topic, token});
}

void Devices::Unsubscribe(const QString& topic, const QString& token) {
    m_database.Run("DELETE FROM subscriptions " + Same, {topic, token});
}

int Devices::Send(const QString& topic, const Trovenna::PushMessage& message) {
    int reached = 0;
    for (const Device& device : m_connected) {
        if (!device.socket->isValid() || !SubscriptionTable.First(m_database, Same, {topic, device.token}))
            continue;
        device.socket->sendTextMessage(QString::fromUtf8(engine::WriteRecord(message)));
        ++reached;
    }
    return reached;
}

}  // namespace server
