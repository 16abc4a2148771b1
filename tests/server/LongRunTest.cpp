/*
 * Runs the server with its whole sample world through five hours of its own clock, in small steps,
 * to see that races keep coming and bots stay solvent. Seven players first fill the calendar with
 * races far ahead. The results are counted in the database directly, each hour for open races and
 * at the end for the rest.
 */
#include "server/SampleWorld.h"
#include "server/ServerFixture.h"

namespace {

/// The whole sample world, as a newcomer's server lives through its hours.
struct LongRunTest : ServerFixture {
    // Takes the place of the fixture's server but keeps its clock, so the tests still decide the
    // time. The world is added before the server listens.
    LongRunTest() {
        server = std::make_unique<server::GameServer>(
            server::GameServer::Options{.assets = "", .clock = &clock, .chance = 1});
        server::AddSampleWorld(server->World());
        server->Listen();
    }
    // 30 steps of 2 minutes make the hour. One jump of an hour would let the server work only once
    // where it should have worked 30 times.
    void PassHour() {
        for (int step = 0; step < 30; ++step) {
            clock.Advance(2 * server::Minute);
            server->Tick();
        }
    }
    int Count(const QString& races, const QVariantList& values = {}) {
        return State().database.Value("SELECT count(*) FROM races WHERE " + races, values).toInt();
    }
    // The condition is put into the query as it stands, and the only value bound is the time, so
    // it can't bring a question mark of its own.
    int OpenForHours(const QString& which) {
        return Count("status = 0 AND created_at = 0 AND scheduling_at > ? AND " + which,
                     {clock.Now() + server::Hour});
    }
};

}  // namespace

TEST_F(LongRunTest, RacesStayOpenForHoursAndFewAreCalledOffThoughPlayersHoldFarOnes) {
    const QByteArray race = R"({"course":"%1","distance":1000,"field_type":"DIRT","name":"Far Cup","prize":[],
        "start_type":"START_AFTER_OPEN","finished_after":43200,"race_class":"FREE_STYLE","min_gate":12,"max_gate":12})";
    for (const char* player : {"ana", "jin", "rin", "gil", "mei", "kai", "nari"}) {
        SignIn(QString(player) + "@trovenna.example");
        for (const char* region : {"TOKYO", "TOKYO", "TOKYO", "TOKYO", "TOKYO", "SEOUL", "SEOUL", "SEOUL"})
            EXPECT_EQ(Post("/user-created/race/create", QByteArray(race).replace("%1", region)).status, 200);
    }
    // Taken after the 7 × 8 races have been created, so that only what ends during the five hours
    // counts: more than 55 an hour.
    const int before = Count("status IN (4, 5)");
    for (int hour = 0; hour < 5; ++hour) {
        PassHour();
        // Asked after each hour, as a gap in between would not show at the end.
        EXPECT_GE(OpenForHours("TRUE"), 24) << hour;
        EXPECT_GE(OpenForHours("password != ''"), 2) << hour;
    }
    EXPECT_GT(Count("status IN (4, 5)") - before, 5 * 55);
    EXPECT_LT(Count("status = 6"), 5);

    const QString purses =
        "SELECT %1(amount) FROM balances JOIN accounts ON id = account_id WHERE is_bot AND currency = 'ORVA_NEW'";
    EXPECT_GT(State().database.Value(purses.arg("min")).toDouble(), 500) << "a bot can't pay fees any more";
    EXPECT_LE(State().database.Value(purses.arg("max")).toDouble(), 5100);
}
