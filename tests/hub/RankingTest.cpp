/*
 * Checks the hub's leaderboard and its list of new records: which queries the chosen period,
 * region and filters make, and how ranks, dates and refusals are shown. The leaderboard's answers
 * stand from SetUp on, while the new records are answered by hand, one request at a time, so that
 * a test decides when a page or a late answer arrives.
 */
#include "base/DateTimeUtils.h"
#include "support/HubTest.h"
#include "support/SampleRankings.h"

using namespace Trovenna;

namespace {

struct RankingTest : HubTest {
    void SetUp() override {
        StartSignedIn();
        Answer("/top-victory-horses", RankedHorses(2));
        Answer("/horse/top-victory-stables", RankedStables({}));
    }
    // The fixed parameters end with top=50, so what follows it is the filters alone.
    QString HorseFilters() const { return Asked("/top-victory-horses").section("top=50", 1); }
    static int Records() { return On<ListBase>("records").Count(); }
};

}  // namespace

TEST_F(RankingTest, TheLeaderboardOpensWithTheHorsesAndRemembersOnlyItsPeriod) {
    Press("m_btnLeaderBoard");
    EXPECT_EQ(Asked("/top-victory-horses"), "limit=50&period=ALL_TIME&top=50");
    EXPECT_EQ(Read("m_textRankInfo"), "Rank will be reset on " + DateTimeUtils::GetDate(1'701'388'800'000));
    // Three first places and one second in 8 races: 3/8 gives 37.5%, and (3+1)/8 gives 50%.
    EXPECT_EQ(Read("txtCareer"), "<color=#FB8D00>8</color>\n3/1/0");
    EXPECT_EQ(Read("txtWinRates"), "<color=#FB8D00>37.5% - 50%</color>");

    // Changes the period, a filter and the tab; after leaving, the period alone must still stand.
    Choose("period", 0);
    Flip("m_toggleShowFilters");
    Flip("filters.Field.tonggle");
    Choose("tabs", 1);
    Press("m_btnBack");
    EXPECT_TRUE(IsHome());
    Press("m_btnLeaderBoard");
    EXPECT_EQ(Asked("/top-victory-horses"), "limit=50&period=YEAR_MONTH&top=50");
    EXPECT_FALSE(On<Toggle>("filters.Field.tonggle").IsOn());
}

TEST_F(RankingTest, FiltersCombine) {
    Press("m_btnLeaderBoard");
    Choose("m_dropdownRegion", 2);
    EXPECT_EQ(HorseFilters(), "&region=SEOUL");
    Choose("m_dropdownRegion", 0);
    Flip("m_toggleShowFilters");
    for (const QString trait : {"Bloodline", "Distance", "Characteristic", "Runtype", "Field"})
        Flip("filters." + trait + ".tonggle");
    EXPECT_EQ(HorseFilters(), "&bloodlineId=1&distanceId=4&characteristic=PATIENCE&runTypeId=1&fieldId=7");

    // Option 11 sends id 12, as option 0 sent 1.
    Choose("filters.Bloodline.dropdown", 11);
    Choose("filters.Characteristic.dropdown", 3);
    Flip("filters.Distance.tonggle");
    EXPECT_EQ(HorseFilters(), "&bloodlineId=12&characteristic=HATE_TO_LOSE&runTypeId=1&fieldId=7");

    Flip("filters.Default");
    EXPECT_EQ(HorseFilters(), "");
    EXPECT_FALSE(On<Toggle>("filters.Field.tonggle").IsOn());

    // The refusal must leave the two rows of the last answer in place.
    Refuse("/top-victory-horses", 400);
    Choose("m_dropdownRegion", 1);
    EXPECT_EQ(Message(), "Information: CanLoad");
    EXPECT_EQ(On<ListBase>("topHorses.rows").Count(), 2);
}

TEST_F(RankingTest, ThePlayersOwnRankStandsUnderTheStables) {
    Press("m_btnLeaderBoard");
    Answer("/my-top-victory-stables", WriteRecord(UserRankResponse{200, RankedStable(12, "Ana")}));
    Choose("tabs", 1);
    EXPECT_EQ(Read("place.txtRank"), "<size=80>12</size>TH");
    EXPECT_EQ(Read("txtWinRates"), "10% - 26.25%");

    // Rank 0 means that the player isn't ranked, so dashes replace the rank and figures.
    Answer("/my-top-victory-stables", WriteRecord(UserRankResponse{200, RankedStable(0, "Ana")}));
    Choose("period", 0);
    EXPECT_EQ(Read("place.txtRank") + Read("txtCareer") + Read("txtWinRates"), "----- --/--/----/--");

    Refuse("/my-top-victory-stables", 400);
    Choose("period", 1);
    EXPECT_EQ(Message(), "Information: Can Load");
}

TEST_F(RankingTest, NewRecordsShowAllPagesAsOneList) {
    // Answers the pending request, then runs a second so that the list can ask for its next page.
    const auto answer = [this](int status, const QByteArray& body) {
        game->http->Find("/top-new-record")->Answer(status, body);
        Run(1);
    };
    Press("m_btnShowListHorseNewRecord");
    EXPECT_EQ(Asked("/top-new-record"), "page=1&limit=100&region=TOKYO&raceClass=Class%201");
    answer(500, {});
    Press("m_btnOk");
    Press("btnRetry");
    EXPECT_TRUE(On<Control>("btnRetry").IsHidden());
    // Page 1 of 2 brings 100 records, but none is shown until page 2 has brought the other 7.
    answer(200, CourseRecords(100, 1, 2));
    EXPECT_EQ(Records(), 0);
    answer(200, CourseRecords(7, 2, 2));
    EXPECT_EQ(Records(), 107);
    EXPECT_EQ(Read("txtTime"), "01:23.456");
    EXPECT_TRUE(Read("txtDate").contains("2023"));
    EXPECT_EQ(Read("txtOwner"), "Dong...usan");
    EXPECT_EQ(Popup(), "");

    Choose("_dropdownClass", 0);
    // Kept to be answered late, after newer choices: its single record must not replace the 107
    // shown.
    const auto superseded = game->http->Find("/top-new-record");
    Choose("_dropdownFieldType", 1);
    Choose("_dropdownDistance", 12);
    Choose("region", 1);
    EXPECT_EQ(Asked("/top-new-record"), "page=1&limit=100&region=SEOUL&fieldType=DIRT&distance=3200");
    superseded->Answer(200, CourseRecords(1));
    answer(400, {});
    EXPECT_EQ(Message(), "Information: Can't Load");
    EXPECT_EQ(Records(), 107);
}
