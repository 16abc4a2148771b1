#pragma once

#include <QMap>
#include <list>

#include "server/push/SockJsSession.h"
#include "server/push/StompFrame.h"

namespace server {

/// Speaks STOMP 1.2 with every client and brings each message to those who subscribed its destination.
class StompBroker {
public:
    /// Answers a message that a client sent: `publish` reaches that client only.
    using Publish = std::function<void(const QString& destination, const QByteArray& body)>;
    using Handler = std::function<void(const QString& body, const Publish& publish)>;

    void OnSend(const QString& destination, Handler handler) {
        m_handlers.insert(destination, std::move(handler));
    }

    void Add(std::shared_ptr<SockJsSession> session);
    void PublishToAll(const QString& destination, const QByteArray& body);

    /// What is published while it lives waits for Send, or reaches nobody.
    class Draft {
    public:
        explicit Draft(StompBroker& broker) : m_broker(broker) { m_broker.m_draft = this; }
        ~Draft() { m_broker.m_draft = nullptr; }
        void Send();

    private:
        friend StompBroker;
        StompBroker& m_broker;
        QList<std::pair<QString, QByteArray>> m_messages;  // destination and body
    };

    bool HasSubscriber(const QString& destination) const;

private:
    struct Client {
        std::shared_ptr<SockJsSession> session;
        StompReader reader;
        bool isConnected = false;
        QList<std::pair<QString, QString>> subscriptions;  // id and destination
    };

    void Handle(Client& client, const StompFrame& frame);
    void Connect(Client& client, const StompFrame& frame);
    void Message(Client& client, const QString& destination, const QByteArray& body);
    void Fail(Client& client, const StompFrame& frame, const QString& message);

    std::list<Client> m_clients;
    QMap<QString, Handler> m_handlers;
    qint64 m_lastMessage = 0;
    Draft* m_draft = nullptr;
};

}  // namespace server
