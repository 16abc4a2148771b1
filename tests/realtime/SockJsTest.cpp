/*
 * Drives a SockJS session against fake HTTP, sockets and time, from the info request over the
 * choice of a transport to STOMP traffic and the closing event. Begin starts a session, BeginOpen
 * brings it to an open WebSocket, and BeginConnected goes on past the STOMP handshake. What the
 * session reports gathers in one list of events, which the tests compare as a whole. PollingTest
 * opens its session over plain HTTP requests instead. Time is moved on by the tests, so they can
 * cover long timeouts.
 */
#include <gmock/gmock.h>

#include "realtime/sockjs/SockJsWrapper.h"
#include "support/TestGame.h"

using namespace Trovenna;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::MatchesRegex;

namespace {

const QByteArray Info = R"({"websocket":true,"cookie_needed":false,"origins":["*:*"],"entropy":1})";
const QByteArray InfoWithoutWebSocket = R"({"websocket":false})";

struct SockJsTest : testing::Test, Referable {
    TestGame game;
    std::unique_ptr<SockJS> session;
    QStringList events;

    void Begin(const Options& options = {}) {
        // A second call replaces the session, and the old one is destroyed only after the new one
        // has been built. Tests that loop over cases rely on getting a fresh session this way.
        session = std::make_unique<SockJS>("http://server:81/stomp/", QStringList(), options);
        session->Opened.AddListener(this, [this] { events << "open"; });
        session->Received.AddListener(this, [this](const StompFrame& frame) { events << frame.content; });
        session->Closed.AddListener(this, [this](const CloseEvent& event) {
            // The exclamation mark stands for an unclean end: "closed 1006 lost!" was a failure,
            // "closed 1000 Normal closure" was not.
            events << QString("closed %1 %2%3").arg(event.Code).arg(event.Reason, event.WasClean ? "" : "!");
        });
        game.Frame();
    }
    void BeginOpen() {
        Begin();
        game.http->Last()->Answer(200, Info);
        Socket().Accept();
        // Answers to pings count as signs of life, so with them the tests of a silent server would
        // never see the session end.
        Socket().answersPings = false;
        Socket().Receive("o");
    }
    void BeginConnected(const char* heartBeat = "0,0") {
        BeginOpen();
        session->Connect();
        Socket().Receive(QString(R"(a["CONNECTED\nversion:1.2\nheart-beat:%1\n\n\u0000"])").arg(heartBeat));
        // The "open" is dropped here, so tests that start from this point list only what comes
        // later.
        events.clear();
    }

    TestWebSocket& Socket() { return *game.sockets->last; }
    static QString Message(const QString& body) {
        return QString(R"(a["MESSAGE\ndestination:/topic/a\n\n%1\u0000"])").arg(body);
    }
};

TEST_F(SockJsTest, OpensAWebSocketAtTheServersAddress) {
    Begin();
    EXPECT_EQ(game.http->Last()->address, "http://server:81/stomp/info?t=1700000000000");
    game.http->Last()->Answer(200, Info);
    // The server part has three digits and the session id eight characters. The base address ends
    // with a slash, yet no double slash may appear.
    EXPECT_THAT(Socket().address.toStdString(),
                MatchesRegex("ws://server:81/stomp/[0-9][0-9][0-9]/[a-z0-5]{8}/websocket"));

    Socket().Accept();
    Socket().Receive("o");
    EXPECT_THAT(events, ElementsAre("open"));
}

TEST_F(SockJsTest, TriesWhatItsOptionsAllow) {
    // The whitelist passes over the WebSocket although the info allows it. The fixed server and
    // session id make the whole address predictable.
    Begin(
        {.Transports = {"xhr-polling"}, .SessionIdGenerator = [] { return QString("me"); }, .Server = "007"});
    game.http->Last()->Answer(200, Info);
    EXPECT_EQ(game.http->Last()->address, "http://server:81/stomp/007/me/xhr");
}

TEST(InfoDtoTest, HoldsAllThatTheServerSays) {
    const auto info =
        InfoDto::Parse(R"({"websocket":false,"cookie_needed":true,"origins":["*:*"],"entropy":4294967295})");
    ASSERT_TRUE(info);
    EXPECT_FALSE(info->WebSocket);
    EXPECT_TRUE(info->CookieNeeded);
    EXPECT_THAT(info->Origins, ElementsAre("*:*"));
    // This is 2^32 - 1, the largest value of 32 unsigned bits, which a signed 32-bit field
    // couldn't hold.
    EXPECT_EQ(info->Entropy, 4294967295);
}

TEST(TransportCollectionTest, OnlyATransportThatMayBeTriedBringsItsFacade) {
    const ITransportFactory helper{"helper"};
    auto factories = TransportFactoryFactory::GetTransportFactories();
    // The factory keeps a bare pointer, so helper has to live as long as the list does.
    factories.front().FacadeTransport = &helper;
    const auto facades = [&](const QStringList& whitelist, bool webSocket) {
        return TransportCollection::FilterToEnabled(factories, whitelist, {.WebSocket = webSocket}).Facade;
    };
    // The facade comes along only if its own transport passes both tests. It is gone when the info
    // rules out WebSockets, and also when the whitelist names only another transport.
    EXPECT_THAT(facades({}, true), ElementsAre(testing::Field(&ITransportFactory::TransportName, "helper")));
    EXPECT_THAT(facades({}, false), IsEmpty());
    EXPECT_THAT(facades({"xhr-polling"}, true), IsEmpty());
}

TEST_F(SockJsTest, TellsItsStepsToALoggerUntilThatIsTakenAway) {
    struct Diary : ILogger {
        QStringList lines;
        void Debug(const QString& text) override { lines << "debug " + text; }
        void Info(const QString& text) override { lines << "info " + text; }
        void Error(const QString& text) override { lines << "error " + text; }
    };
    const auto diary = std::make_shared<Diary>();
    SockJS::SetLogger(diary);
    BeginOpen();
    Socket().Drop(1006, "cut");
    // The next session opens with no logger set, so the four lines expected below all come from
    // the first one. Nothing may end up in the game's own log either.
    SockJS::SetLogger(nullptr);
    BeginOpen();
    EXPECT_THAT(diary->lines, ElementsAre("debug Trying websocket", "info Open",
                                          "error Transport lost: 1006 cut", "info Closed: 1006 cut"));
    EXPECT_THAT(game.log, IsEmpty());
}

TEST_F(SockJsTest, PingsAtThePaceAskedForAndHearsThePongs) {
    BeginConnected();
    session->onPong.AddListener(this, [this] { events << "pong"; });
    session->SetPing(1000);
    game.Run(20.9);  // a faster pace doesn't shorten the server's time
    // One line break goes out with the CONNECT, and one more for each of the 20 full seconds.
    EXPECT_EQ(Socket().sent.count(R"(["\n"])"), 1 + 20);
    // A lone line break from the server is heard as a pong, in its place among the messages.
    Socket().Receive(R"(a["\n","MESSAGE\n\none\u0000","\n"])");
    EXPECT_THAT(events, ElementsAre("pong", "one", "pong"));
}

TEST_F(SockJsTest, SpeaksStompInTheOrderOfTheCalls) {
    BeginOpen();
    session->Connect();
    session->Subscribe("/topic/a");
    session->Subscribe("/topic/a");
    SockJsWrapper::Send(*session, "/app/b", "1234");
    session->Unsubscribe("/topic/a");
    session->Unsubscribe("/topic/never");

    // The sent list holds CONNECT, a line break and then SUBSCRIBE, hence index 2. The id is cut
    // out between "id:" and the next escaped line break, because it isn't known beforehand.
    const QString id = Socket().sent.value(2).section("id:", 1).section("\\n", 0, 0);
    // The second Subscribe to the same topic sends nothing, and neither does the Unsubscribe from
    // a topic that was never subscribed to.
    EXPECT_THAT(Socket().sent,
                ElementsAre(R"(["CONNECT\naccept-version:1.2\nheart-beat:10000,10000\n\n\u0000"])",
                            R"(["\n"])", R"(["SUBSCRIBE\nid:)" + id + R"(\ndestination:/topic/a\n\n\u0000"])",
                            R"(["SEND\ndestination:/app/b\ncontent-length:4\n\n1234\u0000"])",
                            R"(["UNSUBSCRIBE\nid:)" + id + R"(\n\n\u0000"])"));

    // Subscription ids are never used again, not even by the next session.
    BeginOpen();
    session->Subscribe("/topic/a");
    // The escaped line break at the end keeps an id such as 1 from being found inside 12.
    EXPECT_FALSE(Socket().sent.last().contains("id:" + id + "\\n"));
}

TEST_F(SockJsTest, KeepsTheConnectionAlive) {
    BeginConnected();
    game.Run(30.5);
    // One is sent with the CONNECT and three more follow at a pace of 10 s, after 10, 20 and 30 s.
    EXPECT_EQ(Socket().sent.count(R"(["\n"])"), 4);
}

TEST_F(SockJsTest, HandlesWhatIsSoundInABrokenFrame) {
    BeginOpen();
    // The listener from Begin has written "bad" down, and this one then throws. The exception must
    // not keep the frames behind it from being heard.
    session->Received.AddListener(this, [](const StompFrame& frame) {
        if (frame.content == "bad") throw std::runtime_error("unreadable");
    });
    // The unknown command HELLO and the null are skipped without harm to their neighbours. The
    // last string holds two STOMP frames, and both count.
    Socket().Receive(R"(a["\n","MESSAGE\n\none\u0000","HELLO\n\n\u0000",null,"MESSAGE\n\nbad\u0000",)"
                     R"("MESSAGE\n\ntwo\u0000MESSAGE\n\nthree\u0000"])");
    // Neither a truncated frame nor an unknown one yields a message or ends the session.
    Socket().Receive("a[");
    Socket().Receive("?");
    EXPECT_THAT(events, ElementsAre("open", "one", "bad", "two", "three"));
}

TEST_F(SockJsTest, EndsAfterEveryKindOfFailure) {
    struct Case {
        std::function<void()> failure;
        const char* closed;
    };
    // Each case looks up Socket() and the session when it runs, so it acts on the connection that
    // the loop has just made. Only a close frame from the server and the session's own Close count
    // as clean. A second "o" means that the server no longer knows the session.
    const Case cases[] = {
        {[&] { Socket().Drop(1006, "lost"); }, "closed 1006 lost!"},
        {[&] { Socket().Receive(R"(c[3000,"Go away!"])"); }, "closed 3000 Go away!"},
        {[&] { Socket().Receive("o"); }, "closed 1006 Server lost session!"},
        {[&] { game.Run(71); }, "closed 1006 The server fell silent!"},
        {[&] { session->Close(1000, "Normal closure"); }, "closed 1000 Normal closure"},
    };
    for (const Case& each : cases) {
        BeginConnected();
        each.failure();
        game.Run(0.1);
        EXPECT_THAT(events, ElementsAre(each.closed));
    }
}

TEST_F(SockJsTest, HearsAServerThatOnlySendsHeartBeats) {
    BeginConnected();
    // Ten times 25 s is 250 s, far more than the 71 s of full silence that end a session above.
    for (int i = 0; i < 10; ++i) {
        game.Run(25);
        Socket().Receive("h");
    }
    EXPECT_EQ(session->State(), ReadyState::OPEN);
}

TEST_F(SockJsTest, HearsAServerThatOnlyAnswersPings) {
    BeginConnected();
    Socket().answersPings = true;
    // No frame arrives in these 300 s, so the pongs alone keep the session open.
    game.Run(300);
    EXPECT_EQ(session->State(), ReadyState::OPEN);
}

TEST_F(SockJsTest, KeepsTheConnectionAliveInTheBackground) {
    BeginConnected();
    game.Background(45);
    // One from the CONNECT and four more in 45 s: the pace of 10 s holds in the background as
    // well.
    EXPECT_EQ(Socket().sent.count(R"(["\n"])"), 5);
}

TEST_F(SockJsTest, AStallOfTheGameDoesntCountAgainstTheServer) {
    // A WebSocket gets about 0.6 s to open before polling takes over. A stall of 0.59 s would pass
    // that limit together with the 0.2 s of the run below, and the other two pass it alone. None
    // of them may lead to a request to /xhr.
    for (double stall : {0.59, 0.8, 30.0}) {
        Begin();
        game.http->Last()->Answer(200, Info);
        game.time->sinceStart += stall;
        game.Run(0.2);
        Socket().Accept();
        Socket().Receive("o");
        EXPECT_EQ(session->State(), ReadyState::OPEN) << stall;
        EXPECT_EQ(game.http->Count("/xhr"), 0) << stall;
    }
}

TEST_F(SockJsTest, WaitsLongerForAServerWithASlowHeartBeat) {
    // The server promises a beat every 60 s here, so 100 s of silence are still borne, but 140 s
    // are not. With "0,0" the session is over by 71 s.
    BeginConnected("60000,0");
    game.Run(100);
    EXPECT_EQ(session->State(), ReadyState::OPEN);
    game.Run(40);
    EXPECT_EQ(session->State(), ReadyState::CLOSED);
}

TEST_F(SockJsTest, EndsWhenTheServerDoesntSpeakStomp) {
    BeginOpen();
    session->Connect();
    // The CONNECT stays unanswered. That ends the session sooner than plain silence would, and
    // with a reason of its own.
    game.Run(20.1);
    EXPECT_THAT(events, ElementsAre("open", "closed 1006 The server doesn't speak STOMP!"));
}

TEST_F(SockJsTest, EndsWithoutASoundInfo) {
    // A network error, an error status, a body that is no info object and no answer within 8.1 s
    // must all end alike. No transport is tried after any of them.
    const std::function<void()> failures[] = {
        [&] { game.http->Last()->Fail(); },
        [&] { game.http->Last()->Answer(500); },
        [&] { game.http->Last()->Answer(200, "null"); },
        [&] { game.Run(8.1); },
    };
    for (const auto& failure : failures) {
        events.clear();
        Begin();
        failure();
        game.Run(0.1);
        EXPECT_THAT(events, ElementsAre("closed 1002 Cannot connect to server!"));
    }
}

TEST_F(SockJsTest, FallsBackToPolling) {
    // The WebSocket is passed over if the info rules it out, if the socket drops before it has
    // opened, or if it takes too long to open.
    const std::function<void()> refusals[] = {
        [&] { game.http->Last()->Answer(200, InfoWithoutWebSocket); },
        [&] {
            game.http->Last()->Answer(200, Info);
            Socket().Drop(1006);
        },
        [&] {
            game.http->Last()->Answer(200, Info);
            game.Run(0.7);  // two round trips of at least 300 ms
        },
    };
    for (const auto& refusal : refusals) {
        events.clear();
        Begin();
        refusal();
        ASSERT_TRUE(game.http->Last()->Path().endsWith("/xhr"));
        game.http->Last()->Answer(200, "o\n");
        EXPECT_THAT(events, ElementsAre("open"));
    }
}

TEST_F(SockJsTest, EndsWhenNoTransportIsLeft) {
    Begin();
    game.http->Last()->Answer(200, InfoWithoutWebSocket);
    // Polling was the last choice. As the session had not opened yet, it ends with 2000 and not
    // with the 1006 of a lost connection.
    game.http->Last()->Answer(404);
    game.Run(0.1);
    EXPECT_THAT(events, ElementsAre("closed 2000 All transports failed!"));
}

TEST_F(SockJsTest, RefusesWhatItCantDo) {
    // These are refused before any request: an address without a scheme, a blank protocol, a
    // repeated one, a ws scheme and an address with a fragment.
    EXPECT_THROW(SockJS("no address"), std::invalid_argument);
    EXPECT_THROW(SockJS("http://server/stomp", {"v1", " "}), std::invalid_argument);
    EXPECT_THROW(SockJS("http://server/stomp", {"v1", "v1"}), std::invalid_argument);
    EXPECT_THROW(SockJS("ws://server/stomp"), std::invalid_argument);
    EXPECT_THROW(SockJS("http://server/stomp#there"), std::invalid_argument);
    Begin();
    EXPECT_THROW(session->Subscribe("/topic/a"), InvalidStateException);
    EXPECT_THROW(session->Close(1001, ""), InvalidAccessException);
    // A WebSocket close frame has room for a reason of 123 bytes, so 124 is the first length that
    // is too long.
    EXPECT_THROW(session->Close(1000, QString(124, 'x')), std::invalid_argument);

    // What couldn't be sent isn't taken for done.
    game.http->Last()->Answer(200, Info);
    Socket().Receive("o");
    // Had the refused call above been remembered, this one would pass for a duplicate and send
    // nothing.
    session->Subscribe("/topic/a");
    EXPECT_THAT(Socket().sent, testing::SizeIs(1));
}

TEST_F(SockJsTest, TellsEachChangeOfItsStateBeforeWhatFollows) {
    const auto listen = [this] {
        Begin();
        session->StateChanged.AddListener(this, [this](ReadyState from, ReadyState to) {
            // The states appear as numbers: "0>1" comes before "open", and "2>3" before the
            // closing event.
            events << QString("%1>%2").arg(int(from)).arg(int(to));
        });
        session->Failed.AddListener(this, [this] { events << "failed"; });
    };
    listen();
    game.http->Last()->Answer(200, Info);
    for (const char* frame : {"o", "h", R"(c[3000,"bye"])"}) Socket().Receive(frame);
    game.Frame();
    // The exchange also empties the list, so the second session below starts with a clean one.
    EXPECT_THAT(std::exchange(events, {}), ElementsAre("0>1", "open", "1>2", "2>3", "closed 3000 bye"));

    listen();
    game.http->Last()->Fail();
    game.Frame();
    // A session that never opened skips state 1, and Failed is told before Closed.
    EXPECT_THAT(events, ElementsAre("0>2", "2>3", "failed", "closed 1002 Cannot connect to server!"));
}

TEST_F(SockJsTest, NeverTriesStreaming) {
    Begin({.Transports = {"xhr-streaming"}});
    game.http->Last()->Answer(200, Info);
    game.Frame();
    // Streaming is not a choice even when it is the only transport asked for, so nothing is left
    // to try.
    EXPECT_THAT(events, ElementsAre("closed 2000 All transports failed!"));
}

TEST_F(SockJsTest, StreamingHandsOnEachFrameAsSoonAsItIsWhole) {
    // The factory is picked by its place in the list, so a change of that order breaks this test.
    // A session would not choose it, hence the direct call to Build.
    const ITransportFactory& streaming = TransportFactoryFactory::GetTransportFactories().at(1);
    const auto transport = streaming.Build(QUrl("http://server/stomp/007/me"), {});
    transport->messageReceived = [this](const QByteArray& frame) { events << QString::fromUtf8(frame); };
    transport->closed = [this](int code, const QString& reason) {
        events << QString("%1 %2").arg(code).arg(reason);
    };

    const auto stream = game.http->Last();
    EXPECT_EQ(stream->address, "http://server/stomp/007/me/xhr_streaming");
    // Each call of received passes the whole body so far, not just the new part. The first 8 bytes
    // hold "o" with its line break and end after the first of the two bytes of ö. The first 15
    // bytes end with "h" but lack its line break, so that frame comes only with the full answer.
    // The unfinished rest is never handed on.
    const QByteArray whole = "o\na[\"zwölf\"]\nh\nunfinished";
    stream->received(whole.left(8));  // through the middle of a letter
    EXPECT_THAT(events, ElementsAre("o"));
    stream->received(whole.left(15));
    stream->Answer(200, whole);
    // When one answer is complete, the transport asks for the next stream by itself.
    ASSERT_NE(game.http->Last(), stream);
    game.http->Last()->received("h\n");
    game.http->Last()->Fail();
    EXPECT_THAT(events, ElementsAre("o", "a[\"zwölf\"]", "h", "h", "1006 permanent"));
}

struct PollingTest : SockJsTest {
    void SetUp() override {
        Begin();
        game.http->Last()->Answer(200, InfoWithoutWebSocket);
        Poll()->Answer(200, "o\n");
    }
    // The lookup is done anew on each call, so after an answer Poll() gives the request that
    // followed it.
    std::shared_ptr<TestHttp::Request> Poll() { return game.http->Find("/xhr"); }
    std::shared_ptr<TestHttp::Request> Batch() { return game.http->Find("/xhr_send"); }
};

TEST_F(PollingTest, TakesEachFrameOfAnAnswer) {
    // The blank line and the heartbeat between the messages leave no event.
    Poll()->Answer(200, (Message("one") + "\n\n" + Message("zwölf") + "\nh\n").toUtf8());
    Poll()->Answer(200, (Message("three") + "\n").toUtf8());
    EXPECT_THAT(events, ElementsAre("open", "one", "zwölf", "three"));
}

TEST_F(PollingTest, PausesWhenTheServerAnswersAtOnceWithNothing) {
    const int before = game.http->Count("/xhr");
    Poll()->Answer(200, "");
    game.Run(0.9);
    // An empty answer must not cause a tight loop of requests: the next poll waits about a second,
    // so it is missing after 0.9 s and there after 1.1 s.
    EXPECT_EQ(game.http->Count("/xhr"), before);
    game.Run(0.2);
    EXPECT_EQ(game.http->Count("/xhr"), before + 1);
}

TEST_F(PollingTest, SendsWhatGathersInOneBatch) {
    SockJsWrapper::Send(*session, "/a", "1");
    SockJsWrapper::Send(*session, "/a", "2");
    SockJsWrapper::Send(*session, "/a", "3");
    // The first message leaves at once and alone. The other two wait while that request is under
    // way.
    EXPECT_EQ(Batch()->body, R"(["SEND\ndestination:/a\ncontent-length:1\n\n1\u0000"])");
    EXPECT_EQ(Batch()->Header("Content-Type"), "text/plain");
    Batch()->Answer(204);
    // Even after the answer the next batch is not sent right away. It follows within 0.05 s and
    // carries both waiting messages.
    EXPECT_EQ(game.http->Count("/xhr_send"), 1);
    game.Run(0.05);
    EXPECT_EQ(Batch()->body.count("SEND"), 2);
}

TEST_F(PollingTest, EndsWithTheFirstRefusedRequest) {
    SockJsWrapper::Send(*session, "/a", "1");
    Batch()->Answer(404);
    // The poll still waiting for its answer is cancelled too, so nothing goes on asking for a
    // session that has ended.
    EXPECT_TRUE(Poll()->cancelled);
    game.Run(0.1);
    EXPECT_THAT(events, ElementsAre("open", "closed 1006 Sending error: http status 404!"));
}

}  // namespace
