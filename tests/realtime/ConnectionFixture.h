#pragma once

#include <gmock/gmock.h>

#include "api/NetworkManager.h"
#include "core/GameApp.h"
#include "core/GameServerTime.h"
#include "realtime/WebSocketComponent.h"
#include "support/TestGame.h"

/// A game with its connection service, and the server's side of it.
struct ConnectionFixture : testing::Test, engine::Referable {
    TestGame game;
    Trovenna::WebSocketComponent* service = nullptr;

    void SetUp() override {
        using namespace Trovenna;
        game.Add<NetworkManager>();
        game.Add<WebRequestManager>();
        game.Add<GameServerTime>();
        game.Add<GameApp>();
        service = &game.Add<WebSocketComponent>();
        game.http->Always("/stomp/info", 200, R"({"websocket":true})");
        game.http->Always("/currentTime", 200, R"({"current_time":1})");
    }

    TestWebSocket& Socket() { return *game.sockets->last; }

    /// Runs until the game has opened another socket, and accepts it; false when none comes in time.
    bool AcceptNext(double seconds = 15) {
        const int before = game.sockets->created;
        for (double passed = 0; game.sockets->created == before; passed += 0.1) {
            if (passed > seconds) return false;
            game.Run(0.1);
        }
        Socket().Accept();
        Socket().Receive("o");
        Socket().Receive(R"(a["CONNECTED\nversion:1.2\nheart-beat:0,0\n\n\u0000"])");
        return true;
    }
    void Connect() {
        service->OnRunSocketJs();
        ASSERT_TRUE(AcceptNext());
    }

    /// Reaches the game as from the server: only where it has subscribed to the topic.
    void Push(const QString& topic, const QByteArray& body) {
        if (!Topics().contains(topic)) return;
        const QString frame = "MESSAGE\ndestination:" + topic + "\nsubscription:sub-1\nmessage-id:1\n\n" +
                              QString::fromUtf8(body) + QChar(u'\0');
        Socket().Receive("a[" + QString::fromLatin1(Trovenna::Escape::Quote(frame)) + "]");
    }

    /// What the game is subscribed to on the socket that is open now.
    QStringList Topics() {
        const QString unsubscribed = R"(["UNSUBSCRIBE\nid:%1\n\n\u0000"])";
        const auto read = [](const QString& frame, const QString& header) {
            return frame.section("\\n" + header + ':', 1).section("\\n", 0, 0);
        };
        QStringList topics;
        for (const QString& sent : Socket().sent)
            if (sent.startsWith("[\"SUBSCRIBE") &&
                !Socket().sent.contains(unsubscribed.arg(read(sent, "id"))))
                topics << read(sent, "destination");
        return topics;
    }
};
