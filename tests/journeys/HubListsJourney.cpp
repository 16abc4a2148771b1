/*
 * Checks the home panel and the long lists of the hub against a running server. The home panel is
 * watched as races finish and the weather changes; the lists are paged, filtered and searched,
 * with a wait for loading after each step. Tests that need long lists first swap in a server
 * filled with sample races, and must do so before signing in.
 */
#include "engine/controls/RowsBase.h"
#include "engine/controls/Toggle.h"
#include "hub/lists/RaceBrowser.h"
#include "hub/lists/RaceStatusElement.h"
#include "journeys/MenuJourney.h"
#include "kit/race/WeatherController.h"
#include "server/hub/SampleRaces.h"
#include "ui/widgets/AnimatedIcon.h"

using namespace Trovenna;

namespace {

/// The home panel, the lists of races and the rankings, with the real server at the other end.
struct HubListsJourney : MenuJourney {
    void FillTheHub() {
        // Replaces the fixture's server, so it has to run before EnterMenu connects the client.
        // State() reads the new one from then on. The races are added before it listens, so the
        // client never meets a half-filled hub.
        server = std::make_unique<server::GameServer>(
            server::GameServer::Options{.assets = "", .clock = &clock, .chance = 1});
        server::SampleRaces(server->World()).Add();
        server->Listen();
    }
    // Hides the inherited EnterMenu to wait for the strip of races as well, which lets tests take
    // its first race straight away.
    void EnterMenu() {
        MenuJourney::EnterMenu();
        ASSERT_TRUE(Sees([] { return !Strip().empty(); }));
    }

    bool HasLoaded(const QString& list) {
        // A load that failed has also stopped loading, so both are asked.
        return Sees([&] { return !On<PagedListBase>(list).IsLoading(); }) &&
               !On<PagedListBase>(list).HasFailed();
    }

    static List<RaceStatusElement>::Items Strip() {
        return On<List<RaceStatusElement>>("strip.races").GetItems();
    }
    static List<RaceDetailElement>::Items Rows() { return On<RaceBrowser>("races").rows.GetItems(); }
};

}  // namespace

TEST_F(HubListsJourney, ARaceThatReachesItsResultLeavesTheHomePanel) {
    EnterMenu();
    EXPECT_EQ(Read("m_textUserName"), "<color=#feeb34>[MRN] </color>Ana");
    EXPECT_TRUE(Sees([] { return Read("m_textCoin2") == "820.5" && On<Control>("weatherIcon").IsShown(); }));
    const int first = Strip().front()->id;
    ASSERT_EQ(Strip().front()->status, "LIVE");
    // The live race has to run to its end before it leaves the strip, hence the much longer limit.
    EXPECT_TRUE(Sees([=] { return Strip().front()->id != first; }, 600));
    EXPECT_EQ(State().races.Find(first)->status, server::RaceStatus::Result);
}

TEST_F(HubListsJourney, TheHomePanelFollowsTheWeather) {
    EnterMenu();
    const auto icon = [] { return On<AnimatedIcon>("weatherIcon").Layers(); };
    ASSERT_TRUE(Sees([&] { return !icon().isEmpty(); }));
    Play(3, 0.05);  // until the pushes are subscribed to
    const QVariantList before = icon();
    // Pushes a weather other than the present one, or the icon would have no reason to change:
    // rain turns to snow, and anything else to rain.
    const bool isRaining = WeatherController::Instance()->CurrentWeather->name == "RAINY";
    Order("/push", R"({"topic":"/topic/current-weather","body":{"name":")" +
                       QByteArray(isRaining ? "SNOWY" : "RAINY") + R"("}})");
    EXPECT_TRUE(Sees([&] { return icon() != before; }, 5));
}

TEST_F(HubListsJourney, OpenRacesArePagedNarrowedAndSearched) {
    FillTheHub();
    EnterMenu();
    Press("m_btnOpenRace");
    ASSERT_TRUE(HasLoaded("races"));
    Press("races.bar.m_btnNext");
    ASSERT_TRUE(HasLoaded("races"));
    EXPECT_EQ(On<RaceBrowser>("races").Page(), 2);

    On<DropDown>("races.classes").Choose(4);
    ASSERT_TRUE(HasLoaded("races"));
    // Without this the loop below would pass on an empty list.
    ASSERT_FALSE(Rows().empty());
    for (const auto& race : Rows()) EXPECT_EQ(race->racing_class_name, "Class 4");

    // Taken from a row that is still listed under the class filter, so the search has at least one
    // race to find.
    const QString name = Rows().back()->name;
    Press("races.btnSearch");
    Type("_inputField", name);
    Press("btnSearchRace");
    ASSERT_TRUE(HasLoaded("races"));
    ASSERT_FALSE(Rows().empty());
    for (const auto& race : Rows()) EXPECT_EQ(race->name, name);
}

TEST_F(HubListsJourney, TheLeaderboardAndTheRecords) {
    FillTheHub();
    EnterMenu();
    Press("m_btnLeaderBoard");
    ASSERT_TRUE(HasLoaded("topHorses"));
    EXPECT_EQ(On<ListBase>("topHorses.rows").Count(), 50);
    On<Toggle>("m_toggleShowFilters").Press();
    On<Toggle>("filters.Bloodline.tonggle").Press();
    ASSERT_TRUE(HasLoaded("topHorses"));
    // The unfiltered list filled all 50 places, so a shorter one shows that the bloodline filter
    // took effect.
    EXPECT_LT(On<ListBase>("topHorses.rows").Count(), 50);

    On<DropDown>("tabs").Choose(1);
    EXPECT_TRUE(Sees([] { return On<RowsBase>("m_userRank").Count() == 1; }));
    Press("m_btnBack");

    Press("m_btnShowListHorseNewRecord");
    On<DropDown>("_dropdownClass").Choose(0);
    const int records = Get("/horse/top-new-record?region=TOKYO").Data()["total"].toInt();
    // The expected count comes from the server itself. Asking for more than 100 keeps the
    // comparison from passing on an empty or short list.
    ASSERT_GT(records, 100);
    EXPECT_TRUE(Sees([=] { return On<ListBase>("records").Count() == records; }));
}
