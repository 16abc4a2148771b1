/*
 * Plays a STOMP client in SockJS frames against a running server, over a WebSocket and by polling,
 * and checks what comes back. Orders make the server push messages, fall silent or drop the
 * connection. The WebSocket tests take answers in order through Hear, so an unwanted message shows
 * up as a wrong answer to the next Hear.
 */
#include "PushFixture.h"

class PushTest : public PushFixture {};

TEST_F(PushTest, BringsAMessageToWhoeverSubscribedItsTopic) {
    Connect();
    Say({"\n", "SUBSCRIBE\nid:sub-3\ndestination:/topic/guild\n\n",
         "SUBSCRIBE\nid:sub-4\nreceipt:r1\ndestination:/topic/jackpots\n\n"});
    EXPECT_EQ(Hear(), "RECEIPT\nreceipt-id:r1\n\n");

    // Nobody subscribed this topic. If it were delivered all the same, the Hear below would get it
    // ahead of the guild message.
    Push("/topic/weather", "{}");
    Push("/topic/guild", "{\"body\":\"One: \\\"two\\\"\"}");
    const QString message = Hear();
    EXPECT_TRUE(message.startsWith("MESSAGE\ndestination:/topic/guild\nsubscription:sub-3\nmessage-id:"))
        << message.toStdString();
    EXPECT_TRUE(message.endsWith("\n\n{\"body\":\"One: \\\"two\\\"\"}")) << message.toStdString();

    Say({"UNSUBSCRIBE\nid:sub-3\nreceipt:r2\n\n"});
    EXPECT_EQ(Hear(), "RECEIPT\nreceipt-id:r2\n\n");
    Push("/topic/guild", "{}");
    // Follows a push to the topic just left, so hearing jackpots first proves that the other was
    // held back, without waiting for silence.
    Push("/topic/jackpots", "[]");
    EXPECT_TRUE(Hear().startsWith("MESSAGE\ndestination:/topic/jackpots\n"));
}

TEST_F(PushTest, UnderstandsFramesHoweverTheyAreCutIntoMessages) {
    Connect();
    // Written as raw JSON, since Say would end each text with a NUL. The header name is cut into
    // rec and eipt, and the second message goes on with a bare newline and a frame in CRLF lines.
    socket.sendTextMessage(R"(["SUBSCRIBE\nid:1\nrec"])");
    socket.sendTextMessage(
        R"(["eipt:a\ndestination:/topic/x\n\n\u0000\nSUBSCRIBE\r\nid:2\r\nreceipt:b\r\ndestination:/topic/y\r\n\r\n\u0000"])");
    EXPECT_EQ(Hear(), "RECEIPT\nreceipt-id:a\n\n");
    EXPECT_EQ(Hear(), "RECEIPT\nreceipt-id:b\n\n");
}

TEST_F(PushTest, EndsTheSessionAfterAnError) {
    struct Case {
        QString frame, error;
    };
    const Case cases[] = {
        {"SUBSCRIBE\nid:1\nreceipt:r\ndestination:/topic/x\n\n",
         "ERROR\nmessage:Not connected\nreceipt-id:r\n\n"},
        {"CONNECT\naccept-version:1.0,1.1\n\n", "ERROR\nmessage:Supported protocol version is 1.2\n\n"},
        {"nonsense", "ERROR\nmessage:Not connected\n\n"},
    };
    for (const Case& c : cases) {
        Open();
        Say({c.frame});
        EXPECT_EQ(Hear(), c.error);
        EXPECT_TRUE(Hear().startsWith("c[1002,"));
        EXPECT_TRUE(Until([&] { return socket.state() == QAbstractSocket::UnconnectedState; }));
        // Open connects its lambda anew in each round. With the old one still connected, the
        // opening frame would be listed twice and never equal a single "o".
        socket.disconnect();
        frames.clear();
    }
}

TEST_F(PushTest, ServesClientsWithoutWebSocketByPolling) {
    Order("/socket", R"({"websocket": false})");
    EXPECT_EQ(Call("GET", "/stomp/info?t=1").Json()["websocket"], false);

    token.clear();
    const QString session = "/stomp/000/polling1";
    // The first poll creates the session, so sending before it finds none.
    EXPECT_EQ(Call("POST", session + "/xhr_send", "[]").status, 404);
    EXPECT_EQ(Call("POST", session + "/xhr").text, "o\n");
    EXPECT_EQ(Call("POST", session + "/xhr_send", R"(["CONNECT\naccept-version:1.2\n\n\u0000"])").status,
              204);
    EXPECT_EQ(Call("POST", session + "/xhr").text,
              "a[\"CONNECTED\\nversion:1.2\\nheart-beat:0,0\\n\\n\\u0000\"]\n");
    EXPECT_EQ(
        Call("POST", session + "/xhr_send", R"(["SUBSCRIBE\nid:1\ndestination:/topic/guild\n\n\u0000"])")
            .status,
        204);
    EXPECT_EQ(Call("POST", session + "/xhr_send", "[broken").status, 500);

    // A poll without news waits for them.
    const auto poll = Send("POST", session + "/xhr");
    // Turns the second poll away and leaves the first one waiting, which then gets the message
    // below.
    EXPECT_EQ(Call("POST", session + "/xhr").text, "c[2010,\"Another connection still open\"]\n");
    Push("/topic/guild", "{}");
    EXPECT_TRUE(Finish(*poll).text.startsWith("a[\"MESSAGE\\ndestination:/topic/guild\\n"));

    // Several messages between two polls come as one frame each.
    Push("/topic/guild", "1");
    Push("/topic/guild", "2");
    // The first frame has no newline before it, hence the one added: two frames give 1 + 1 = 2.
    EXPECT_EQ(Call("POST", session + "/xhr").text.count("\na[") + 1, 2);

    const auto quiet = Send("POST", session + "/xhr");
    Call("GET", "/stomp/info");  // the poll has arrived by now
    Pass(27);
    EXPECT_EQ(Finish(*quiet).text, "h\n");

    Pass(12);  // a client that no longer asks is gone
    EXPECT_EQ(Call("POST", session + "/xhr_send", "[]").status, 404);
}

TEST_F(PushTest, CanBeCutOffAndSilenced) {
    Connect();
    Say({"SUBSCRIBE\nid:1\nreceipt:r\ndestination:/topic/guild\n\n"});
    Hear();

    Order("/silence", R"({"seconds": 5})");
    Pass(1);
    Push("/topic/guild", "late");
    const auto request = Send("GET", "/api/v1/currentTime");
    Order("/socket/frame", R"({"frame": "a[\"\\n\"]"})");
    EXPECT_FALSE(request->isFinished());
    EXPECT_TRUE(frames.isEmpty());
    Pass(5);
    // What was held back comes in the order it was sent, the message before the raw frame.
    EXPECT_TRUE(Hear().endsWith("late"));
    EXPECT_EQ(Hear(), "\n");
    EXPECT_EQ(Finish(*request).status, 200);

    Order("/socket/drop");
    EXPECT_TRUE(Until([&] { return socket.state() == QAbstractSocket::UnconnectedState; }));
}
