/*
 * Checks that news pushed by the server reach the game's signals over WebSocket and over polling,
 * and come again after several kinds of fault. SetUp listens to two signals and subscribes; each
 * fault is followed by ExpectNews, which pushes one message per topic and compares what was heard.
 * A separate test follows a live race and looks for missing frames.
 */
#include <gmock/gmock.h>

#include "api/NetworkManager.h"
#include "api/records/RaceRecords.h"
#include "api/records/WeatherRecords.h"
#include "core/GameApp.h"
#include "core/GameServerTime.h"
#include "journeys/ServedGame.h"
#include "realtime/ConnectionSignals.h"
#include "realtime/SocketRaceData.h"
#include "realtime/StompWebSocketManager.h"
#include "realtime/WebSocketComponent.h"
#include "routes/HubSignals.h"

using namespace Trovenna;
using testing::ElementsAre;

namespace {

struct ConnectedGame : ServedGame, Referable {
    WebSocketComponent* service = nullptr;

    void SetUp() override {
        game.Add<NetworkManager>();
        game.Add<WebRequestManager>();
        game.Add<GameServerTime>();
        game.Add<GameApp>();
        service = &game.Add<WebSocketComponent>();
    }
};

/// What the server says reaches the screens, over either transport and after every fault.
struct ConnectionJourney : ConnectedGame, testing::WithParamInterface<bool> {
    QStringList heard;

    void SetUp() override {
        ConnectedGame::SetUp();
        // Set before the socket starts, so that the first connection already uses the transport
        // under test.
        OfferWebSocket();
        Signals::Get<OnUpdateWeatherRealTimeSignal>().AddListener(
            this, [this](const WeatherRecord& weather) { heard << weather.name; });
        Signals::Get<OnReloadListRunTime>().AddListener(
            this, [this](const RaceStatusDetail& race) { heard << QString::number(race.raceId); });
        service->OnSubCurrentWeather();
        service->OnRunSocketJs();
    }
    void OfferWebSocket() {
        Order("/socket", GetParam() ? R"({"websocket":true})" : R"({"websocket":false})");
    }

    void ExpectNews() {
        ASSERT_TRUE(PlayUntil([&] { return !service->isError(); }));
        Play(1);  // until the server has heard of all topics
        // Drops what came before, so that the comparison sees just the two pushes below.
        heard.clear();
        Order("/push", R"({"topic":"/topic/current-weather","body":{"name":"Rain","code":"RAIN"}})");
        Order("/push", R"({"topic":"/topic/race-status","body":{"data":{"a":{"raceId":987654}}}})");
        PlayUntil([&] { return heard.size() >= 2; }, 5);
        // The extra second gives a topic that was subscribed twice the time to deliver its double,
        // which ElementsAre would reject.
        Play(1);
        EXPECT_THAT(heard, ElementsAre("Rain", "987654"));
    }
};

TEST_P(ConnectionJourney, NewsComeAgainAfterEveryFault) {
    // The first case is no fault and gives the baseline. A restarted server has to be told the
    // transport again, and the silence of 90 seconds is outlasted by playing 95.
    const std::pair<const char*, std::function<void()>> faults[] = {
        {"none", [] {}},
        {"dropped", [&] { Order("/socket/drop"); }},
        {"restarted", [&] { Start(), OfferWebSocket(); }},
        {"broken frame", [&] { Order("/socket/frame", R"({"frame":"a[\"MESSAGE\\nno end"})"); }},
        {"closed by the server", [&] { Order("/socket/frame", R"({"frame":"c[3000,\"Go away!\"]"})"); }},
        {"silent", [&] { Order("/silence", R"({"seconds":90})"), Play(95, 0.1); }},
    };
    for (const auto& [name, happen] : faults) {
        SCOPED_TRACE(name);
        happen();
        // Time to notice the fault; otherwise isError could still be false from before and end the
        // wait in ExpectNews too early.
        Play(1);
        ExpectNews();
    }
}

INSTANTIATE_TEST_SUITE_P(Transports, ConnectionJourney, testing::Bool(),
                         [](const auto& test) { return test.param ? "WebSocket" : "Polling"; });

struct Recorder : Component {
    void OnCreated() override {
        Signals::Get<OnLiveRaceFrame>().AddListener(this, &Recorder::RecordSocketUpdate);
    }
    void RecordSocketUpdate(const SocketRaceData& frame, bool) {
        // Frames without steps don't count as arrived. The set sorts the rest and drops repeats.
        if (!frame.horseSteps.isEmpty()) frames.insert(frame.frame);
    }
    std::set<int> frames;
};

TEST_F(ConnectedGame, ALiveRaceArrivesWithoutAGapThoughItsStepsFailTwice) {
    Object& scene = game.world.scenes.Active().Add("race");
    scene.Add<StompWebSocketManager>();
    Recorder& recorder = scene.Add<Recorder>();

    const auto live = State().races.List({.statuses = {server::RaceStatus::Live}}).races;
    ASSERT_FALSE(live.isEmpty());
    // The race that started last is the likeliest to have enough frames still to come.
    const server::Race latest = std::ranges::max(live, {}, &server::Race::startAt);
    Order("/answers", R"({"path":"/files/races/*","status":500,"times":2})");
    service->OnSubLiveRace(QString::number(latest.id));
    service->OnRunSocketJs();
    ASSERT_TRUE(PlayUntil([&] { return recorder.frames.size() >= 5; }, 30));
    const int last = *recorder.frames.rbegin(), first = *recorder.frames.begin();
    // Without a gap the span equals the count: frames 10 to 14 give 14 - 10 + 1 = 5.
    EXPECT_EQ(last - first + 1, int(recorder.frames.size()));
}

}  // namespace
