#include <gmock/gmock.h>

#include "api/NetworkManager.h"
#include "api/records/RaceRecords.h"
#include "api/records/WeatherRecords.h"
#include "core/GameApp.h"
#include "core/GameServerTime.h"
#include "hub/HubSignals.h"
#include "journeys/ServedGame.h"
#include "realtime/WebSocketComponent.h"

using namespace Trovenna;
using testing::ElementsAre;

namespace {

/// What the server says reaches the screens, over either transport and after every fault.
struct ConnectionJourney : ServedGame, Referable, testing::WithParamInterface<bool> {
    QStringList heard;
    WebSocketComponent* service = nullptr;

    void SetUp() override {
        OfferWebSocket();
        game.Add<NetworkManager>();
        game.Add<WebRequestManager>();
        game.Add<GameServerTime>();
        game.Add<GameApp>();
        service = &game.Add<WebSocketComponent>();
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
        heard.clear();
        Order("/push", R"({"topic":"/topic/current-weather","body":{"name":"Rain","code":"RAIN"}})");
        Order("/push", R"({"topic":"/topic/race-status","body":{"data":{"a":{"raceId":987654}}}})");
        PlayUntil([&] { return heard.size() >= 2; }, 5);
        Play(1);
        EXPECT_THAT(heard, ElementsAre("Rain", "987654"));
    }
};

TEST_P(ConnectionJourney, NewsComeAgainAfterEveryFault) {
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
        Play(1);
        ExpectNews();
    }
}

INSTANTIATE_TEST_SUITE_P(Transports, ConnectionJourney, testing::Bool(),
                         [](const auto& test) { return test.param ? "WebSocket" : "Polling"; });

}  // namespace
