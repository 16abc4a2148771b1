/*
 * Drives the race history and the list of held records in a horse's profile, and fills one history
 * row by itself. Paging and filter are judged by the query that reaches the server.
 */
#include "ProfileTest.h"
#include "profile/history/RaceHistoryItemElement.h"

using HistoryTest = ProfileTest;

TEST_F(HistoryTest, RacesArePagedAndNarrowedAndBeginAnewAtEachOpening) {
    Visit();
    Answer("/career", PastRaces(10));
    Press("m_btnRaceHistory");
    // The filter adds to this query and leads back to page 1, though page 2 was open.
    const QString first = "horseId=2&limit=10&page=1&sort[0]=created-desc";
    EXPECT_EQ(Query("/career"), first);
    auto& history = On<PagedListBase>("history");
    Press("history.bar.m_btnNext");
    Press("btnFilter");
    Choose("filter.raceType", 2);
    Press("filter._btnApply");
    EXPECT_EQ(Query("/career"), first + "&privateRace=true");
    EXPECT_EQ(Read("txtFilterValue"), "Private");

    Answer("/career", PastRaces(0));
    history.Reload();
    Run(1);
    // A list that is empty under a filter offers to show all, which clears the filter and its
    // text.
    EXPECT_TRUE(history.IsNarrowed());
    Press("history.btnShowAll");
    EXPECT_EQ(Query("/career"), first);
    EXPECT_EQ(Read("txtFilterValue"), "Default");
    EXPECT_FALSE(history.IsNarrowed());

    Press("btnBack");
    Press("m_btnRaceHistory");
    EXPECT_EQ(Query("/career"), first);
    EXPECT_EQ(Read("txtFilterValue"), "Default");
}

TEST_F(HistoryTest, ARowTellsPlaceDistanceAndMoney) {
    auto& row = game->world.scenes.Active().Add("Row").Add<RaceHistoryItemElement>();
    const auto read = [&](const HorseRaceHistoryRecord& race) {
        row.UpdateContent(std::make_shared<HorseRaceHistoryRecord>(race));
        return QStringList{Read("txtPosition"), Read("txtDistance"), Read("txtEntryFee"), Read("txtPrize")}
            .join(u'|');
    };
    // Missing values have texts of their own: place 0 and no prize give ---, no fee gives FREE.
    // Prizes are rounded to five decimals, and races with legacy_data use sprites 4 and 5 instead
    // of 0 and 1.
    EXPECT_EQ(read({.distance = 800}), "---|800m|FREE|---");
    EXPECT_EQ(read({.distance = 2400, .race_position = 2, .entry_fee = 2.5, .total_prize = 1234.123456}),
              "2nd|2,400m|2.5<sprite=0>|1234.12346<sprite=1>");
    EXPECT_EQ(
        read({.distance = 1200, .race_position = 11, .entry_fee = 5, .total_prize = 9, .legacy_data = true}),
        "11th|1,200m|5<sprite=4>|9<sprite=5>");
    EXPECT_TRUE(read({.total_prize = 150}).endsWith("FREE|150<sprite=0>"));
}

TEST_F(HistoryTest, RecordsHaveAPageBarOnlyWhereItLeadsOn) {
    Visit();
    // With one page there is nothing to leaf to, so the bar is hidden.
    for (const int pages : {3, 1}) {
        Answer("/new-records", HeldRecords(1, pages));
        Press("m_btnShowNewRecordDetails");
        EXPECT_EQ(Query("/new-records"), "limit=10&page=1");
        EXPECT_EQ(Shows("records.bar"), pages > 1);
        EXPECT_EQ(Read("txtRecordTime"), "01:01.005");
        EXPECT_TRUE(Read("txtRecordDate").contains("2023"));
        Press("records.bar.m_btnNext");
        Press("btnClose");
    }
}
