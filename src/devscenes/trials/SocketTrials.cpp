/*
 * Builds socket addresses from the API server of the build's mode for two components, which set up
 * their sockets in OnStarted. The first joins a namespace through SocketIoClient and logs its
 * signals; the second sets handlers on a bare WebSocket and lets go of it in OnDestroyed.
 */
#include "devscenes/trials/SocketTrials.h"

#include "api/ServerSettings.h"
#include "engine/Log.h"
#include "engine/World.h"

namespace Trovenna {

namespace {

constexpr int NormalClosure = 1000, NoGoodbye = 1006;

QString TrialServer() {
    return ServerSettings::For(GameBuildConfig::instance().serverMode).apiServer;
}

/// "http" becomes "ws", and so "https" "wss".
QString AsSocketAddress(const QString& address) {
    return address.startsWith("http") ? "ws" + address.mid(4) : address;
}

}  // namespace

SocketIOTrialManager::SocketIOTrialManager() : address(TrialServer() + "/stomp") {}

void SocketIOTrialManager::OnStarted() {
    Manager.emplace(AsSocketAddress(address), "/ws/battles");
    Manager->connected.AddListener(this, [] { Log::Error("OnConnected"); });
    Manager->disconnected.AddListener(this, [] { Log::Error("OnDisconnected"); });
    Manager->failed.AddListener(this, [](const QString& error) { Log::Error(error); });
    // Comes last, so that the listeners are in place before the first signal.
    Manager->Open();
}

TestSocketController::TestSocketController() : address(TrialServer() + "/ws/battles") {}

void TestSocketController::OnStarted() {
    address = AsSocketAddress(TrialServer()) + "/stomp/411/ehfabcfh/websocket";
    webSocket = Device().sockets->Create();
    webSocket->opened = OnOpen;
    webSocket->textReceived = OnMessageReceived;
    webSocket->closed = [](int code, const QString& reason) {
        // A WebSocket reports 1006 when the connection ended without a close frame; other codes
        // count as an ordinary closing.
        if (code == NoGoodbye)
            OnError(reason);
        else
            OnClosed();
    };
}

void TestSocketController::OnDestroyed() {
    // There is no socket yet if the object goes before OnStarted.
    if (webSocket) webSocket->Close(NormalClosure, {});
    webSocket.reset();
}

void TestSocketController::OnOpen() {
    Log::Error("OnOpen");
}
void TestSocketController::OnMessageReceived(const QString&) {
    Log::Error("OnMessageReceived");
}
void TestSocketController::OnClosed() {
    Log::Error("OnClosed");
}
void TestSocketController::OnError(const QString& reason) {
    Log::Error(reason);
}

}  // namespace Trovenna
