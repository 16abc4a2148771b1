/*
 * Runs the engine's WebSocket against a real QWebSocketServer in the same thread, so the tests
 * have to run the event loop through WaitFor to let the two ends talk. The fixture's callbacks
 * write what the client is told into one list, and Next takes it off in order. After Connect that
 * list is empty and both ends are at hand: socket is the client, peer the server's side.
 */
#include <gtest/gtest.h>

#include <QWebSocketServer>

#include "WaitFor.h"
#include "WebServer.h"
#include "engine/device/qt/QtWebSocket.h"

namespace {

/// A server with one client, which writes down what it hears.
class WebSocketTest : public testing::Test {
protected:
    WebSocketTest() {
        server.listen(QHostAddress::LocalHost);
        QObject::connect(&server, &QWebSocketServer::newConnection,
                         [this] { peer.reset(server.nextPendingConnection()); });
        socket->opened = [this] { heard << "opened"; };
        socket->textReceived = [this](const QString& text) { heard << text.left(20); };
        socket->closed = [this](int code, const QString& reason) {
            heard << QString("closed %1 %2").arg(code).arg(reason);
        };
    }

    void Connect() {
        socket->Open(server.serverUrl().toString());
        ASSERT_TRUE(WaitFor([this] { return peer && socket->IsOpen(); }));
        // Both ends can be ready before the callback comes, so "opened" is awaited before it is
        // cleared away.
        ASSERT_TRUE(WaitFor([this] { return !heard.isEmpty(); }));
        heard.clear();
    }

    /// The next thing that the client hears.
    QString Next() {
        EXPECT_TRUE(WaitFor([this] { return !heard.isEmpty(); }));
        return heard.isEmpty() ? QString() : heard.takeFirst();
    }

    QWebSocketServer server{"test", QWebSocketServer::NonSecureMode};
    std::unique_ptr<QWebSocket> peer;
    std::unique_ptr<engine::WebSocket> socket = engine::QtWebSockets().Create();
    QStringList heard;
};

TEST_F(WebSocketTest, CarriesTextsInTheirOrder) {
    Connect();
    QStringList received;
    QObject::connect(peer.get(), &QWebSocket::textMessageReceived,
                     [&](const QString& text) { received << text; });
    // Each é takes two bytes in UTF-8, so this is about 6 MB; in the middle, it shows whether a
    // short text can overtake a long one.
    const QString longText(3'000'000, u'é');
    for (const QString& text : {QString("one"), longText, QString("three")}) socket->SendText(text);
    EXPECT_TRUE(WaitFor([&] { return received.size() == 3; }));
    EXPECT_EQ(received, QStringList({"one", longText, "three"}));

    peer->sendTextMessage("a");
    peer->sendTextMessage("b");
    EXPECT_EQ(Next(), "a");
    EXPECT_EQ(Next(), "b");
}

TEST_F(WebSocketTest, HearsTheAnswerToAPing) {
    Connect();
    socket->ponged = [this] { heard << "pong"; };
    socket->Ping();
    EXPECT_EQ(Next(), "pong");
}

TEST_F(WebSocketTest, TellsOnceHowItWasClosed) {
    // Covers a close by either side, a lost connection and a message that is too big for the
    // client: 17 << 20 is 17,825,792 characters. Code 1006 never travels over the wire; it is the
    // client's own word for an end without a closing handshake.
    struct {
        std::function<void()> close;
        QString heard;
    } const cases[] = {
        {[this] { socket->Close(1000, "bye"); }, "closed 1000 bye"},
        {[this] { peer->close(QWebSocketProtocol::CloseCode(4001), "full"); }, "closed 4001 full"},
        {[this] { peer->abort(); }, "closed 1006 The remote host closed the connection"},
        {[this] { peer->sendTextMessage(QString(17 << 20, u'x')); },
         "closed 1009 Received message is too big."},
    };
    for (const auto& [close, expected] : cases) {
        Connect();
        close();
        // A callback inside Close would run in the middle of the caller's own code, so the news
        // has to wait for the event loop.
        EXPECT_TRUE(heard.isEmpty()) << "told inside the call";
        EXPECT_EQ(Next(), expected);
        EXPECT_FALSE(socket->IsOpen());
        // Both calls come after the end and must do nothing.
        socket->SendText("nobody is there");
        socket->Close(1000, "again");
    }
    Connect();
    EXPECT_EQ(heard, QStringList());  // nothing was told late
}

TEST_F(WebSocketTest, TellsWhenItCantConnect) {
    // Without an answer function it replies 200 OK, which is no upgrade to a WebSocket.
    WebServer noSockets;
    for (const QString& address : {QString("ws://127.0.0.1:1/"), noSockets.Address().replace("http", "ws"),
                                   QString("file:///etc/hostname"), QString("nonsense")}) {
        socket->Open(address);
        EXPECT_TRUE(heard.isEmpty()) << "told inside the call";
        EXPECT_TRUE(Next().startsWith("closed 1006")) << address.toStdString();
    }
}

TEST_F(WebSocketTest, CanBeClosedWhileItConnects) {
    // An empty answer leaves the handshake open, so the client is still connecting when it is
    // closed.
    WebServer silent([](const auto&) { return QByteArray(); });
    socket->Open(silent.Address().replace("http", "ws"));
    ASSERT_TRUE(WaitFor([&] { return silent.requests.size() == 1; }));
    socket->Close(1000, "changed my mind");
    EXPECT_TRUE(Next().startsWith("closed 1000"));
    EXPECT_TRUE(WaitFor([&] { return silent.closed == 1; }));

    socket->Open(server.serverUrl().toString());
    socket->Close(1000, "at once");
    EXPECT_TRUE(Next().startsWith("closed 1000"));
}

TEST_F(WebSocketTest, OpeningAgainEndsTheFirstConnection) {
    Connect();
    // Moved out, or the second connection would destroy it in peer.reset and its end couldn't be
    // watched.
    const std::unique_ptr<QWebSocket> first = std::move(peer);
    socket->Open(server.serverUrl().toString());
    EXPECT_TRUE(Next().startsWith("closed 1006"));
    EXPECT_EQ(Next(), "opened");
    EXPECT_TRUE(WaitFor([&] { return first->state() == QAbstractSocket::UnconnectedState; }));
}

TEST_F(WebSocketTest, ItsOwnerMayLetGoOfItInsideACallback) {
    Connect();
    // The callback destroys the object that holds it. Reading the captured text afterwards works
    // only if the callback itself outlives the call; "late" must then reach nobody.
    socket->textReceived = [this, last = QString("bye")](const QString&) {
        socket.reset();
        heard << last;
    };
    peer->sendTextMessage("c");
    peer->sendTextMessage("late");
    EXPECT_EQ(Next(), "bye");
    EXPECT_TRUE(WaitFor([&] { return peer->state() == QAbstractSocket::UnconnectedState; }));
    EXPECT_TRUE(heard.isEmpty());
}

}  // namespace
