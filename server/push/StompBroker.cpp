/*
 * Gives each session a STOMP reader and a list of subscriptions, and routes frames between them
 * and the server. Incoming text is collected until a frame is whole, then Handle changes the
 * subscriptions or calls the handler for its destination. Outgoing messages go through
 * PublishToAll, or into a draft while one is open, and reach a client once for each matching
 * subscription. A client has to connect before any other command, and an error ends its session.
 */
#include "server/push/StompBroker.h"

namespace server {

void StompBroker::Add(std::shared_ptr<SockJsSession> session) {
    // Closed clients are cleared only here, so until the next one joins, other code can still meet
    // them in the list.
    m_clients.remove_if([](const Client& client) { return client.session->IsClosed(); });
    Client& client = m_clients.emplace_back(Client{.session = std::move(session)});
    // The callback keeps a reference to its list entry, which is why the clients are in a
    // std::list: adding or removing others leaves that entry in place.
    client.session->onMessage = [this, &client](const QString& message) {
        client.reader.Add(message);
        while (const auto frame = client.reader.Next()) Handle(client, *frame);
    };
}

void StompBroker::PublishToAll(const QString& destination, const QByteArray& body) {
    // The draft gets the messages of PublishToAll only; a handler's reply to its own client goes
    // out at once.
    if (m_draft) return m_draft->m_messages.append({destination, body});
    for (Client& client : m_clients) Message(client, destination, body);
}

void StompBroker::Draft::Send() {
    // Has to come first. With the draft still set, PublishToAll would append to the very list
    // being walked, and nothing would go out.
    m_broker.m_draft = nullptr;
    for (const auto& [destination, body] : m_messages) m_broker.PublishToAll(destination, body);
}

bool StompBroker::HasSubscriber(const QString& destination) const {
    for (const Client& client : m_clients)
        for (const auto& subscription : client.subscriptions)
            if (subscription.second == destination && !client.session->IsClosed()) return true;
    return false;
}

void StompBroker::Handle(Client& client, const StompFrame& frame) {
    // One text can hold several frames, and an earlier one may have closed the session.
    if (client.session->IsClosed()) return;
    if (frame.command == "CONNECT" || frame.command == "STOMP") return Connect(client, frame);
    if (!client.isConnected) return Fail(client, frame, "Not connected");

    const QString id = frame.Header("id"), destination = frame.Header("destination");
    if (frame.command == "SUBSCRIBE") {
        if (id.isEmpty() || destination.isEmpty())
            return Fail(client, frame, "A subscription needs id and destination");
        client.subscriptions.append({id, destination});
    } else if (frame.command == "UNSUBSCRIBE") {
        client.subscriptions.removeIf([&](const auto& subscription) { return subscription.first == id; });
    } else if (frame.command == "SEND") {
        const auto handler = m_handlers.constFind(destination);
        if (handler == m_handlers.cend()) return Fail(client, frame, "Nothing listens at " + destination);
        (*handler)(frame.body, [&](const QString& to, const QByteArray& body) { Message(client, to, body); });
    } else if (frame.command != "DISCONNECT") {
        return Fail(client, frame, "Unknown command");
    }

    // Sent after the command has been carried out, and before a DISCONNECT closes the session,
    // which would then send nothing more.
    if (const QString receipt = frame.Header("receipt"); !receipt.isEmpty())
        client.session->Send(StompFrame{"RECEIPT", {{"receipt-id", receipt}}}.ToText());
    if (frame.command == "DISCONNECT") client.session->Close(1000, "Normal closure");
}

void StompBroker::Connect(Client& client, const StompFrame& frame) {
    // The client lists its versions: "1.1,1.2" is accepted, "1.0,1.1" is not.
    if (!frame.Header("accept-version").split(',').contains("1.2"))
        return Fail(client, frame, "Supported protocol version is 1.2");
    client.isConnected = true;
    // The zeros mean that neither side sends STOMP heart-beats; the SockJS sessions have their
    // own.
    client.session->Send(StompFrame{"CONNECTED", {{"version", "1.2"}, {"heart-beat", "0,0"}}}.ToText());
}

void StompBroker::Message(Client& client, const QString& destination, const QByteArray& body) {
    // Two subscriptions to one destination bring two messages, each with its own subscription id
    // and message number.
    for (const auto& [id, subscribed] : client.subscriptions)
        if (subscribed == destination)
            client.session->Send(StompFrame{"MESSAGE",
                                            {{"destination", destination},
                                             {"subscription", id},
                                             {"message-id", QString::number(++m_lastMessage)},
                                             {"content-type", "application/json"}},
                                            QString::fromUtf8(body)}
                                     .ToText());
}

void StompBroker::Fail(Client& client, const StompFrame& frame, const QString& message) {
    StompFrame error{"ERROR", {{"message", message}}};
    // Tells the client which of its frames failed, if it had asked for a receipt.
    if (const QString receipt = frame.Header("receipt"); !receipt.isEmpty())
        error.headers.append({"receipt-id", receipt});
    // The error has to go before the close, as a closed session takes no more frames.
    client.session->Send(error.ToText());
    client.session->Close(1002, message);
}

}  // namespace server
