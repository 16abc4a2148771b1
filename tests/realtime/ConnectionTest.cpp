/*
 * Drives the connection service against a fake server and watches the frames it sends: which
 * topics it subscribes to, how it comes back after a loss, and how long it waits between attempts.
 * Wishes for topics are kept apart from the socket, so they can be made before there is one and
 * are sent again on the next. AcceptNext waits for a socket opened after its call, so a failure
 * has to come first.
 */
#include "api/ReachSignals.h"
#include "realtime/ConnectionFixture.h"
#include "routes/SessionSignals.h"

using namespace Trovenna;
using testing::Contains;
using testing::IsSupersetOf;
using testing::Not;

namespace {

struct ConnectionTest : ConnectionFixture {};

TEST_F(ConnectionTest, SubscribesWhatScreensAskedForBeforeAndAfter) {
    service->OnSubCurrentWeather();
    service->OnRunSocketJs();
    service->OnSubRace(5);  // still connecting
    ASSERT_TRUE(AcceptNext());
    EXPECT_THAT(Topics(), IsSupersetOf({"/topic/maintenance", "/topic/race-status",
                                        "/topic/special-race-status", "/topic/jackpots", "/topic/new-record",
                                        "/topic/guild", "/topic/current-weather", "/topic/race-gate/5"}));

    service->OnSubRace(6);
    // The second request for race 6 must add no subscription; closing then drops the gates of 5
    // and 6 together.
    service->OnSubRace(6);
    EXPECT_EQ(Topics().count("/topic/race-gate/6"), 1);
    service->OnCloseRace();
    EXPECT_TRUE(Topics().filter("/topic/race-gate/").isEmpty());
}

TEST_F(ConnectionTest, AsksForTheCourseOfALiveRaceSoFar) {
    int done = 0;
    Connect();
    service->OnSubLiveRace("77", {this, [&] { ++done; }});
    service->OnSubLiveSpecialRace("78", {this, [&] { ++done; }});
    EXPECT_EQ(done, 2);
    EXPECT_THAT(Topics(),
                IsSupersetOf({"/user/topic/live-race/current-data/77", "/topic/live-race/77",
                              "/user/topic/live-race/current-data/78", "/topic/live-special-race/78"}));
    EXPECT_THAT(Socket().sent,
                Contains(R"(["SEND\ndestination:/app/live-race/current-data\ncontent-length:2\n\n77\u0000"])")
                    .Times(1));
}

TEST_F(ConnectionTest, RefusesALiveRaceWhoseIdWouldBreakTheFrame) {
    QStringList told;
    const Callback<> done{this, [&] { told << "done"; }}, error{this, [&] { told << "error"; }};
    Connect();
    const QStringList before = Socket().sent;
    // A line break would let the rest of the id pass as a header of the STOMP frame. Such an id
    // and an empty one are refused before a byte is sent.
    service->OnSubLiveRace("7\nack:client", done, error);
    service->OnSubLiveSpecialRace("", done, error);
    EXPECT_EQ(Socket().sent, before);
    service->OnSubLiveRace("7", done, error);
    EXPECT_EQ(told, (QStringList{"error", "error", "done"}));
}

TEST_F(ConnectionTest, ComesBackAfterEveryFailureWithAllTopics) {
    // The ways to lose a connection: two closes with different codes, a SockJS close frame, a
    // message cut off in the middle, a minute of unanswered pings, and word from elsewhere that
    // the server is out of reach.
    const std::function<void()> failures[] = {
        [&] { Socket().Drop(1006, "lost"); },
        [&] { Socket().Drop(1000, "restart"); },
        [&] { Socket().Receive(R"(c[3000,"Go away!"])"); },
        [&] { Socket().Receive(R"(a["MESSAGE\ndestination:/topic/race-st)"), Socket().Drop(1006); },
        [&] { Socket().answersPings = false, game.Run(60.05); },
        [&] { Signals::Get<OnServerUnreachable>().Dispatch(); },
    };
    service->OnSubCurrentWeather();
    service->OnSubEventStatus(true);
    service->OnSubRace(5);
    service->OnSubLiveRace("77");
    Connect();
    const QStringList wanted = Topics();
    for (const auto& failure : failures) {
        failure();
        EXPECT_TRUE(AcceptNext());
        EXPECT_FALSE(service->isError());
        EXPECT_EQ(Topics(), wanted);
        // The live race's course so far is asked for again, once per new socket.
        EXPECT_EQ(Socket().sent.filter("SEND").size(), 1);
    }
}

TEST_F(ConnectionTest, ComesBackWhenTheVeryFirstAttemptFails) {
    const std::function<void()> failures[] = {
        [&] { game.http->Always("/stomp/info", 500, ""); },
        [&] {
            game.http->Always("/stomp/info", 200, R"({"websocket":false})");
            game.http->Always("/xhr", 404, "");
        },
    };
    for (const auto& failure : failures) {
        failure();
        service->OnRunSocketJs();
        game.Run(5);
        EXPECT_TRUE(service->isError());
        game.http->Always("/stomp/info", 200, R"({"websocket":true})");
        EXPECT_TRUE(AcceptNext(30));
    }
}

TEST_F(ConnectionTest, WaitsLongerAfterEachAttemptInVain) {
    game.http->Always("/stomp/info", 500, "");
    service->OnRunSocketJs();
    game.Run(600);
    const int attempts = game.http->Count("/stomp/info");
    // 10 to 20 attempts in 600 s mean 30 to 60 s between them on average; a steady 5 s would make
    // 120.
    EXPECT_GE(attempts, 10);
    EXPECT_LE(attempts, 20);
}

TEST_F(ConnectionTest, AsksWhetherTheServerIsBackBeforeItConnectsAgain) {
    const auto failNextProbe = [&] {
        const int before = game.http->Count("/currentTime");
        while (game.http->Count("/currentTime") == before) game.Frame();
        game.http->Last()->Fail();
    };
    Connect();
    const double lostAt = game.time->sinceStart;
    Socket().Drop();
    // The gaps are 1, 2, 4, 8, 10 and 10 s: the wait doubles up to a limit of ten. No socket is
    // opened while the probes fail.
    for (int seconds : {0, 1, 3, 7, 15, 25, 35}) {
        failNextProbe();
        EXPECT_NEAR(game.time->sinceStart - lostAt, seconds, 0.2);
    }
    EXPECT_EQ(game.sockets->created, 1);
    EXPECT_TRUE(AcceptNext());
}

TEST_F(ConnectionTest, IsBackAtOnceUnlessItKeepsBreaking) {
    Connect();
    for (int loss = 0; loss < 3; ++loss) {
        // After 11 s of standing, a loss counts as a single mishap and is mended within half a
        // second. The quick losses below add up, and the fifth has to wait longer than 5 s.
        game.Run(11);
        Socket().Drop();
        EXPECT_TRUE(AcceptNext(0.5));
    }
    for (int loss = 0; loss < 4; ++loss) {
        Socket().Drop();
        ASSERT_TRUE(AcceptNext());
    }
    Socket().Drop();
    EXPECT_FALSE(AcceptNext(5));
}

TEST_F(ConnectionTest, BeginsAtTheSignInAfterAStartWithoutConnection) {
    Signals::Get<OnSignedIn>().Dispatch();
    EXPECT_TRUE(AcceptNext(1));
}

TEST_F(ConnectionTest, WritesDownWhyTheServerEndedIt) {
    Connect();
    Socket().Receive(R"(a["ERROR\nmessage:Bad topic\n\nNo such queue\u0000"])");
    Socket().Receive(R"(c[3000,"Go away!"])");
    game.Frame();
    EXPECT_EQ(game.log.filter("Bad topic No such queue").size(), 1);
    EXPECT_EQ(game.log.filter("3000 Go away!").size(), 1);
}

TEST_F(ConnectionTest, LeavesAReplacedSessionAlone) {
    int connected = 0;
    Connect();
    TestWebSocket& old = Socket();
    service->OnRunSocketJs({this, [&] { ++connected; }});
    // Its callback would add 100, so the 1 expected below shows that just the first call counted.
    service->OnRunSocketJs({this, [&] { connected += 100; }});  // in the same frame: ignored
    EXPECT_EQ(old.closedWith, 1000);
    // The old socket's late close must not pass for a loss, or a third socket would open.
    old.Drop(1000);
    ASSERT_TRUE(AcceptNext());
    EXPECT_EQ(connected, 1);
    game.Run(20);
    EXPECT_FALSE(service->isError());
    EXPECT_EQ(game.sockets->created, 2);
}

TEST_F(ConnectionTest, ClosesWithTheService) {
    Connect();
    service->Owner().Destroy();
    game.Frame(0);
    EXPECT_EQ(WebSocketComponent::Instance(), nullptr);
}

}  // namespace
