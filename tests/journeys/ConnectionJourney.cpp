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
        const auto& broker = server->World().broker;
        const auto isBack = [&] {
            return broker.HasSubscriber("/topic/current-weather") &&
                   broker.HasSubscriber("/topic/race-status");
        };
        ASSERT_TRUE(PlayUntil(isBack));
        heard.clear();
        Order("/push", R"({"topic":"/topic/current-weather","body":{"name":"Rain","code":"RAIN"}})");
        Order("/push", R"({"topic":"/topic/race-status","body":{"data":{"a":{"raceId":987654}}}})");
        PlayUntil([&] { return heard.size() >= 2; }, 5);
        Play(1);
        EXPECT_THAT(heard, ElementsAre("Rain", "987654"));
    }
};

TEST_P(ConnectionJourney, NewsComeAgainAfterEveryFault) {
    ExpectNews();

    SCOPED_TRACE("dropped");
    Order("/socket/drop");
    Play(1);
    ExpectNews();

    SCOPED_TRACE("restarted");
    Start();
    OfferWebSocket();
    Play(1);
    ExpectNews();

    SCOPED_TRACE("a broken frame");
    Order("/socket/frame", R"({"frame":"a[\"MESSAGE\\nno end"})");
    ExpectNews();

    SCOPED_TRACE("closed by the server");
    Order("/socket/frame", R"({"frame":"c[3000,\"Go away!\"]"})");
    Play(1);
    ExpectNews();

    SCOPED_TRACE("silent");
    Order("/silence", R"({"seconds":90})");
    Play(95);
    ExpectNews();
}

INSTANTIATE_TEST_SUITE_P(Transports, ConnectionJourney, testing::Bool(),
                         [](const auto& test) { return test.param ? "WebSocket" : "Polling"; });

}  // namespace
