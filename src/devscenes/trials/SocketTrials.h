#pragma once

#include "devscenes/trials/SocketIoClient.h"
#include "engine/objects/Component.h"

// Two ways to reach the server of the build's mode. Both only log what happens.
namespace Trovenna {

/// Joins the battles over Socket.IO.
class SocketIOTrialManager : public Component {
public:
    SocketIOTrialManager();

    QString address;

    void OnStarted() override;

private:
    std::optional<SocketIoClient> Manager;
};

/// Prepares a plain WebSocket, and never opens it.
class TestSocketController : public Component {
public:
    TestSocketController();

    QString address;

    void OnStarted() override;
    void OnDestroyed() override;

private:
    static void OnOpen();
    static void OnMessageReceived(const QString& message);
    static void OnClosed();
    static void OnError(const QString& reason);

    std::unique_ptr<WebSocket> webSocket;
};

}  // namespace Trovenna
