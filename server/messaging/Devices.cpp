/*
 * Passes push messages to connected devices by topic. Subscriptions are rows in the database and
 * outlast a connection, while the sockets are held in memory. A device can be reached once it has
 * sent its token and that token is subscribed to the topic. Messages given to SendLater wait in a
 * queue until SendWaiting sends them or DropWaiting discards them.
 */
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

QString TopicOf(int accountId) {
    return "player-" + QString::number(accountId);
}

}  // namespace

void Devices::Accept(std::unique_ptr<QWebSocket> socket) {
    // Closed sockets are cleared out only when a new one comes, which is why Send checks each for
    // itself.
    m_connected.remove_if([](const Device& device) { return !device.socket->isValid(); });
    Device& device = m_connected.emplace_back(std::move(socket));
    // The handler keeps the device's address. That works because a std::list never moves its
    // elements; a vector would when it grows.
    QObject::connect(device.socket.get(), &QWebSocket::textMessageReceived, [&device](const QString& text) {
        if (device.token.isEmpty()) device.token = text;
    });
}

void Devices::Subscribe(const QString& topic, const QString& token, int accountId) {
    // Clearing first takes the token off the topic of the player who used the device before. For
    // account 7 and topic "news" it then stands on "news" and "player-7".
    Unsubscribe(token);
    for (const QString& each : {topic, TopicOf(accountId)})
        SubscriptionTable.Replace(m_database, {each, token});
}

void Devices::Unsubscribe(const QString& token) {
    m_database.Run("DELETE FROM subscriptions WHERE token = ?", {token});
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

void Devices::SendLater(int accountId, const Trovenna::PushMessage& message) {
    m_waiting.append({TopicOf(accountId), message});
}

void Devices::SendWaiting() {
    // The queue is emptied before the first message goes out, so no message is sent twice.
    for (const auto& [topic, message] : std::exchange(m_waiting, {})) Send(topic, message);
}

}  // namespace server
