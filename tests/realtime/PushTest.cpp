/*
 * Feeds raw JSON to a connected service and checks which signals reach the screens. Each listener
 * adds a line such as "race 2" to one shared list, so a single comparison covers the order, the
 * number and the content of the signals. Pushes that don't fit their topic must leave that list
 * empty, and an oversized one must be dropped whole.
 */
#include "api/records/RaceRecords.h"
#include "api/records/TournamentRecords.h"
#include "api/records/WeatherRecords.h"
#include "realtime/ConnectionFixture.h"
#include "routes/HubSignals.h"
#include "routes/RaceSignals.h"
#include "routes/SpecialRaceSignals.h"
#include "ui/UIFrameManager.h"

using namespace Trovenna;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

/// Writes down what the screens hear of each push.
struct PushTest : ConnectionFixture {
    QStringList heard;

    void SetUp() override {
        ConnectionFixture::SetUp();
        Listen<OnReloadListRunTime>("list", &RaceStatusDetail::raceId);
        Listen<OnReloadRaceStreamRunTime>("race", &RaceStatusDetail::raceId);
        Listen<OnLoadSpecialRaceStatusRealTime>("special", &RaceStatusDetail::raceId);
        Listen<OnLoadTournamentStatusRealTime>("event", &TournamentStatusDataRealTime::id);
        Listen<OnReloadGateRunTime>("gate", &RaceGateStatus::horseId);
        Signals::Get<OnUpdateWeatherRealTimeSignal>().AddListener(this, [this](const WeatherRecord& weather) {
            heard << "weather " + weather.name + weather.code;
        });
        Connect();
        service->OnSubEventStatus(true);
        service->OnSubCurrentWeather();
        // The gate topic ends with the race's id, which is why the cases below push to
        // /topic/race-gate/5.
        service->OnSubRace(5);
    }

    // Only Notice has to be named, since Record and Field follow from the member pointer. The
    // lambda copies name and field because it outlives this call.
    template <class Notice, class Record, class Field>
    void Listen(const QString& name, Field Record::* field) {
        Signals::Get<Notice>().AddListener(
            this, [=, this](const Record& record) { heard << name + ' ' + QString::number(record.*field); });
    }
};

TEST_F(PushTest, TellsScreensWhatHappened) {
    struct Case {
        const char* topic;
        const char* body;
        QStringList heard;
    };
    // Where a push holds two races, the higher id is heard first, whatever the order of the keys:
    // 2 before 1, and 4 before 0. OPEN reloads just the list, while LIVE and WAITING reload the
    // race too. Id 0 is dropped from race-status but passed on from special-race-status. A gate
    // push tells of the gate if the key is there at all, even as null, and reloads the list with
    // id 0.
    const Case cases[] = {
        {"/topic/race-status",
         R"({"data":{"b":{"raceId":1,"newStatus":"OPEN"},"a":{"raceId":2,"newStatus":"LIVE"}}})",
         {"list 2", "race 2", "list 1"}},
        {"/topic/race-status", R"({"data":{"a":{"raceId":0,"newStatus":"LIVE"}}})", {}},
        {"/topic/race-status",
         R"({"data":"{\"a\":\"{\\\"raceId\\\":3,\\\"newStatus\\\":\\\"WAITING\\\"}\"}"})",
         {"list 3", "race 3"}},
        {"/topic/special-race-status",
         R"({"data":{"a":{"raceId":0},"b":{"raceId":4}}})",
         {"special 4", "special 0"}},
        {"/topic/race-gate/5",
         R"({"raceId":5,"total":2,"horseId":9,"raceClass":1,"userId":3,"gate":"GATE_1","type":""})",
         {"gate 9", "list 0"}},
        {"/topic/race-gate/5",
         R"({"raceId":5,"horseId":9,"raceClass":1,"userId":3,"gate":null})",
         {"gate 9", "list 0"}},
        {"/topic/race-gate/5",
         R"({"raceId":5,"horseId":9,"raceClass":1,"userId":3,"gate":""})",
         {"gate 9", "list 0"}},
        {"/topic/race-gate/5",
         R"({"raceId":5,"horseId":9,"raceClass":1,"userId":3,"gate":4})",
         {"gate 9", "list 0"}},
        {"/topic/race-gate/5", R"({"raceId":5,"horseId":9,"raceClass":1,"userId":3})", {"list 0"}},
        {"/topic/event-status", R"({"id":8,"status":"OPEN"})", {"event 8"}},
        {"/topic/current-weather", R"({"name":"Rain"})", {"weather Rain"}},
    };
    for (const Case& push : cases) {
        heard.clear();
        Push(push.topic, push.body);
        EXPECT_EQ(heard, push.heard) << push.body;
    }
}

TEST_F(PushTest, PassesOverWhatDoesntFitItsTopic) {
    // Seven topics with eight bodies make 56 bad pushes. The sound one afterwards proves that none
    // of them has broken the connection or the subscription.
    for (const char* topic : {"/topic/event-status", "/topic/jackpots", "/topic/new-record", "/topic/guild",
                              "/topic/race-status", "/topic/race-gate/5", "/topic/maintenance"})
        for (const char* body : {"", "{", "7", "[[]]", "[1]", R"({"data":7})", R"({"data":"{"})", "\"text\""})
            Push(topic, body);
    EXPECT_THAT(heard, IsEmpty());

    Push("/topic/event-status", R"({"id":8,"status":"OPEN"})");
    EXPECT_THAT(heard, ElementsAre("event 8"));
}

TEST_F(PushTest, StandsABurst) {
    // Without a newStatus a race reloads only the list, so 1000 pushes leave exactly 1000 lines.
    for (int i = 1; i <= 1000; ++i)
        Push("/topic/race-status", R"({"data":{"a":{"raceId":)" + QByteArray::number(i) + "}}}");
    EXPECT_EQ(heard.size(), 1000);
    EXPECT_EQ(heard.last(), "list 1000");

    QByteArray races;
    for (int i = 1; i <= 10'000; ++i) {
        const QByteArray id = QByteArray::number(i);
        // The comma goes before each entry but the first, which gives
        // "1":{"raceId":1},"2":{"raceId":2} and so on, all in one message.
        races += (i > 1 ? ",\"" : "\"") + id + R"(":{"raceId":)" + id + '}';
    }
    Push("/topic/race-status", R"({"data":{)" + races + "}}");  // no server that means well sends that
    EXPECT_EQ(heard.size(), 1000);
}

}  // namespace
