#pragma once

#include <QWebSocket>
#include <list>
#include <memory>

#include "api/records/PushRecords.h"
#include "server/state/Database.h"

namespace server {

/// Plays the push service: knows which token is on which topic, and reaches the devices that are connected.
/// Each player has a topic, too. A device is on that of whoever has subscribed it last.
class Devices {
public:
    explicit Devices(Database& database) : m_database(database) {}

    /// A device names itself by its token in the first text it sends.
    void Accept(std::unique_ptr<QWebSocket> socket);

    void Subscribe(const QString& topic, const QString& token, int accountId);
    void Unsubscribe(const QString& token);  // from all

    int Send(const QString& topic, const Trovenna::PushMessage& message);  // gives how many it has reached

    /// For news of what is being written: it goes out when that is kept, or is dropped with it.
    void SendLater(int accountId, const Trovenna::PushMessage& message);
    void SendWaiting();
    void DropWaiting() { m_waiting.clear(); }

private:
    struct Device {
        std::unique_ptr<QWebSocket> socket;
        QString token;
    };

    Database& m_database;
    std::list<Device> m_connected;
    QList<std::pair<QString, Trovenna::PushMessage>> m_waiting;  // by topic
};

}  // namespace server
