/*
 * Checks the race lists and horse rankings of a server filled with sample races. The constructor
 * replaces the server that the base class has started, adds the samples before the new one
 * listens, and signs in so that the requests carry a token. The tests read the answers over HTTP
 * through two small helpers, and reach into the server's state where they need a certain horse or
 * more samples.
 */
#include "server/ServerFixture.h"
#include "server/farm/SampleLending.h"
#include "server/hub/SampleRaces.h"

namespace {

struct RankingTest : ServerFixture {
    RankingTest() {
        server = std::make_unique<server::GameServer>(
            server::GameServer::Options{.assets = "", .clock = &clock, .chance = 1});
        server::SampleRaces(server->World()).Add();
        server->Listen();
        SignIn();
    }
    int Total(const QString& path) { return Get(path).Data()["total"].toInt(); }
    QJsonArray Rows(const QString& path) { return Get(path).Data()["records"].toArray(); }
};

}  // namespace

TEST_F(RankingTest, TheSampleRacesFillTheHubBesideTheCalendar) {
    EXPECT_GE(Total("/races/list?status=RESULT"), 100);
    EXPECT_GT(Total("/races/list?status=SCHEDULING"), 1);
    EXPECT_GT(Total("/races/list?status=OPEN&privateRace=true"), 0);
    EXPECT_GT(Get("/user/my-top-victory-stables").Data()["user_rank"].toInt(), 0);
    const int open = Total("/races/list?status=OPEN");
    EXPECT_GT(open, 25);
    // Adding the samples again must not add open races, so the total has to equal the one taken
    // before.
    server::SampleRaces(server->World()).Add();
    EXPECT_EQ(Total("/races/list?status=OPEN"), open);

    EXPECT_GT(Total("/horse/top-new-record?region=TOKYO"), 100);
    const QJsonArray one =
        Rows("/horse/top-new-record?region=TOKYO&raceClass=Class%203&fieldType=DIRT&distance=1400");
    ASSERT_EQ(one.size(), 1);
    const QJsonValue record = one[0]["new_record_info"];
    EXPECT_EQ(record["race_class"].toString(), "Class 3");
    // The record's date is in seconds and the clock counts milliseconds, hence the division. The
    // two may lie 31,536,000 seconds, a year, apart.
    EXPECT_NEAR(record["record_date"].toDouble(), clock.Now() / 1000., 365 * 24 * 3600);
}

TEST_F(RankingTest, NoFinishedRaceIsFasterThanItsCoursesRecord) {
    server::SampleLending(server->World()).Add();  // its horses have raced each other long ago
    int races = 0;
    // Goes from 1 up to the first id that isn't found. The count of finished races at the end
    // notices a walk that stopped too soon.
    for (int id = 1; State().races.Find(id); ++id) {
        const QString path = "/races/" + QString::number(id);
        const QJsonValue race = Get(path).Data();
        if (race["status"] != "RESULT") continue;
        ++races;
        const int record = race["current_record_holder"]["record_time"].toInt();
        // A missing record reads as 0, which no race time could fall below, so this has to be
        // checked first.
        EXPECT_GT(record, 0) << id;
        for (const QJsonValue& horse : Get(path + "/result").Data()["race_data"]["horses"].toArray())
            EXPECT_GE(horse["race_time"].toInt(), record) << id;
    }
    EXPECT_GT(races, 100);
}

TEST_F(RankingTest, TheBestHorsesShowTheirPassAndAreNarrowedByEachTrait) {
    // Pairs a filter with text that each row's JSON must contain. The region's mark relies on the
    // compact form, which has no space after a colon.
    const std::array<const char*, 2> filters[] = {{"region=SEOUL", R"("region":"SEOUL")"},
                                                  {"bloodlineId=2", "Ember"},
                                                  {"characteristic=CALM", "char_02"},
                                                  {"runTypeId=3", "rt_03"},
                                                  {"distanceId=6", "LONG"},
                                                  {"fieldId=8", "DIRT"}};
    const int best = Rows("/horse/top-victory-horses")[0].toObject()["id"].toInt();
    State().horses.Train(*State().horses.Find(best), {.hasVipPass = true});
    EXPECT_TRUE(Rows("/horse/top-victory-horses")[0].toObject()["vip_pass"].toBool());
    for (const auto& [filter, mark] : filters) {
        const QJsonArray rows = Rows(QString("/horse/top-victory-horses?limit=20&") + filter);
        EXPECT_FALSE(rows.isEmpty()) << filter;
        for (const QJsonValue& row : rows)
            EXPECT_TRUE(QJsonDocument(row.toObject()).toJson(QJsonDocument::Compact).contains(mark))
                << filter;
    }
}
