#pragma once

#include <QWebSocket>
#include <list>
#include <memory>

#include "api/records/PushRecords.h"
#include "server/state/Database.h"

namespace server {

/// Plays the push service: knows which token is on which topic, and reaches the devices that are connected.
class Devices {
public:
    explicit Devices(Database& database) : m_database(database) {}

    /// A device names itself by its token in the first text it sends.
    void Accept(std::unique_ptr<QWebSocket> socket);

    void Subscribe(const QString& topic, const QString& token);
    void Unsubscribe(const QString& topic, const QString& token);

    int Send(const QString& topic, const Trovenna::PushMessage& message);  // gives how many it has reached

private:
    struct Device {
        std::unique_ptr<QWebSocket> socket;
        QString token;
    };

    Database& m_database;
    std::list<Device> m_connected;
};

}  // namespace server
