/*
 * Drives the hub's race lists as a player would and checks what they ask the server, which rows
 * they show and what a tap opens. A test sets the answers first, opens a list by its menu button,
 * then changes filters, pages or pushed races and compares the last query with the expected text.
 * The answers are fixed, so a changed filter shows in the query, while new rows need a new answer
 * or a push.
 */
#include "hub/detail/GateHorseElement.h"
#include "hub/lists/RaceBrowser.h"
#include "realtime/ConnectionSignals.h"
#include "routes/MenuRoutes.h"
#include "support/HubTest.h"
#include "support/SampleGates.h"

using namespace Trovenna;

namespace {

struct RaceListTest : HubTest {
    // The answer has to stand before the button is pressed, because the list asks as soon as it
    // opens. Three pages by default leave room for a press on Next.
    void Open(const QString& button, const QList<Record>& races, int pageCount = 3) {
        StartSignedIn();
        WatchDetail();
        Answer("/races/list", RacePage(races, pageCount));
        Press(button);
    }
    QString Query() const { return Asked("/races/list"); }
    void Search(const QString& name) {
        Press("races.btnSearch");
        Type("_inputField", name);
        Press("btnSearchRace");
    }

    static RaceBrowser& Races() { return On<RaceBrowser>("races"); }
    static QList<int> Rows() {
        QList<int> ids;
        for (const auto& race : Races().rows.GetItems()) ids << race->id;
        return ids;
    }
    /// The race that a tap on this row opens, or 0.
    int Tap(int row) {
        // Forgets the race opened last, so that a tap that opens nothing gives 0 and not an
        // earlier id.
        detail.reset();
        // Presses the button of this very row. The cast relies on the name: whatever is called
        // btnDetail must be a Button.
        for (Control* control : Races().rows.LiveCells().at(row)->Controls())
            if (control->Name() == "btnDetail") static_cast<Button*>(control)->Press();
        Run(0.1);
        return detail ? detail->RaceData->id : 0;
    }
    /// Binds the first cell anew.
    void Show(const Record& race) {
        Answer("/races/list", RacePage({race}));
        Races().Reload();
        Run(0.5);
    }
};

}  // namespace

TEST_F(RaceListTest, NarrowsTheSharedQuery) {
    // The server sends both races, and the list drops this one by its name, so Rows() gives 1
    // alone.
    Record hidden = SampleRaceRow(2);
    hidden.name = "Secret   Cup";
    Open("m_btnOpenRace", {SampleRaceRow(1), hidden});
    EXPECT_EQ(Query(), "limit=10&page=1&status=OPEN");
    EXPECT_EQ(Rows(), QList({1}));

    Press("races.bar.m_btnNext");
    // Flipping the toggle keeps page 2, while choosing a class goes back to page 1 and applying
    // the filter panel to page 0.
    Flip("races.freeRace");
    EXPECT_EQ(Query(), "limit=10&page=2&status=OPEN&freeRace=true");
    Choose("races.classes", 3);
    EXPECT_EQ(Query(), "limit=10&page=1&status=OPEN&freeRace=true&raceClass=Class%203");
    // Option 3 asks for "Class 3", but option 8 has a name of its own. Option 0 takes raceClass
    // out of the query again.
    Choose("races.classes", 8);
    EXPECT_EQ(App().Param.Value("raceClass").ToText(), "FreeStyle");
    Choose("races.classes", 0);

    Press("btnFilter");
    Choose("filter.region", 2);
    Choose("filter.raceType", 2);
    Press("filter._btnApply");
    EXPECT_EQ(Query(), "limit=10&page=0&status=OPEN&freeRace=true&region=SEOUL&privateRace=true");
}

TEST_F(RaceListTest, SearchesForWhatTheFieldShowsAndNotTwice) {
    Open("m_btnOpenRace", {SampleRaceRow(1)});
    Search("Han River");
    EXPECT_EQ(Query(), "limit=10&page=1&status=OPEN&search=Han%20River");
    EXPECT_EQ(Read("races.txtSearch"), "Han River");
    const int sent = Count("/races/list");
    Search("Han River");
    EXPECT_EQ(Count("/races/list"), sent);
    EXPECT_EQ(Popup(), "");

    Press("btnBack");
    Press("m_btnOpenRace");
    EXPECT_EQ(Read("races.txtSearch"), "");  // or an empty list would blame the search
    Press("races.btnSearch");
    Press("btnSearchRace");
    EXPECT_EQ(Query(), "limit=10&page=1&status=OPEN");
}

TEST_F(RaceListTest, ThePlayersRacesAreNarrowedByStatusFromTheirFirstPage) {
    Open("m_btnYourRace", {SampleRaceRow(1)});
    EXPECT_FALSE(On<Toggle>("races.freeRace").IsShown());
    Press("races.bar.m_btnNext");
    // The status drop-down stands in for the hidden toggle: option 3 sends a status with
    // freeRace=false, option 4 sends freeRace=true without a status.
    Choose("status", 3);
    EXPECT_EQ(Query(), "myHorse=true&limit=10&page=0&sort=your_race_status-asc&status=RESULT&freeRace=false");
    // Page 0 counts as the first page, so Next goes from 0 to 2 and not to 1.
    Press("races.bar.m_btnNext");
    EXPECT_EQ(Races().Page(), 2);
    Choose("status", 4);
    EXPECT_EQ(Query(), "myHorse=true&limit=10&page=0&sort=your_race_status-asc&freeRace=true");
    Choose("races.classes", 1);
    EXPECT_EQ(On<DropDown>("status").Value(), 0);
    EXPECT_TRUE(Query().endsWith("freeRace=false&raceClass=Class%201"));
}

TEST_F(RaceListTest, IsAsItWasLeftAfterARacesDetails) {
    Open("m_btnOpenRace", {SampleRaceRow(1)});
    Flip("races.freeRace");
    Press("races.bar.m_btnNext");
    Serve(DetailOf(SampleRaceRow(1)));
    Press("btnDetail");
    ASSERT_TRUE(detail);
    EXPECT_EQ(detail->RaceData->id, 1);
    Press("btnBack");
    Run(1);
    EXPECT_EQ(Query(), "limit=10&page=2&status=OPEN&freeRace=true");
    // The query alone could be left over from before the detail; the toggle shows that the list
    // itself has its state back.
    EXPECT_TRUE(On<Toggle>("races.freeRace").IsOn());
}

TEST_F(RaceListTest, IsAsItWasLeftAfterARaceThatWasWatched) {
    // Two lists, each with its own address and filter. Both queries end on page 2, since a choice
    // goes to page 0 and Next leads from there to 2.
    const struct {
        const char *button, *choice;
        int option;
        QString path, query;
    } lists[] = {{"m_btnYourRace", "status", 3, "/races/list",
                  "myHorse=true&limit=10&page=2&sort=your_race_status-asc&status=RESULT&freeRace=false"},
                 {"m_btnShowCreateRaceUI", "region", 2, "/user-created/races/list",
                  "limit=10&page=2&status=OPEN&region=SEOUL"}};
    Open("m_btnOpenRace", {SampleRaceRow(1)});
    Press("btnBack");
    Serve(DetailOf(SampleRaceRow(1, "RESULT")));
    for (const auto& list : lists) {
        Press(list.button);
        Choose(list.choice, list.option);
        Press("races.bar.m_btnNext");
        EXPECT_EQ(Asked(list.path), list.query);
        for (const HomeAction way : {HomeAction::RESULT, HomeAction::SCHEDULE}) {
            Press("btnDetail");
            Press("bar.btnView");
            Run(3);
            ASSERT_EQ(Scene(), "Game");
            App().homeAction = way;
            App().ChangeScene("MainMenu");
            Run(5);
            EXPECT_TRUE(IsOpen("MainMenuRaceDetailWindow"));
            Press("btnBack");
            Run(1);
            EXPECT_EQ(Asked(list.path), list.query);
            EXPECT_EQ(On<DropDown>(list.choice).Value(), list.option);
            EXPECT_EQ(Races().Page(), 2);
        }
        Press("btnBack");
        EXPECT_TRUE(IsHome());
    }
}

TEST_F(RaceListTest, IsAsItWasLeftWhenTheHorsesLeadBackToIt) {
    Open("m_btnYourRace", {SampleRaceRow(4)});
    Answer("/user/available-horses", HorsePage(1, 3));
    Choose("status", 1);
    Press("races.bar.m_btnNext");
    // Taken down before the detour, with page and status in it. As it would also stay the same if
    // nothing were asked, the title and the drop-down are checked too.
    const QString left = Query();
    Serve(SampleGates("OPEN", 2));
    Press("btnDetail");
    On<List<GateHorseElement>>("gates").LiveCells().at(5)->m_btnClick.Press();
    Run(2);
    Press("btnRaceList");
    Run(1);
    EXPECT_EQ(Query(), left);
    EXPECT_EQ(Read("txtTitle"), "MY RACES");
    EXPECT_EQ(On<DropDown>("status").Value(), 1);
}

TEST_F(RaceListTest, FromAGateOfTheStripTheWayBackLeadsToTheNextRaces) {
    StartSignedIn();
    Answer("/races/next-race", RacePage({SampleRaceRow(1)}));
    Answer("/races/list", RacePage({SampleRaceRow(2)}));
    Answer("/user/available-horses", HorsePage(1, 3));
    RaceDetailData race = SampleGates("OPEN", 2);
    race.id = 1;
    Serve(race);
    Press("m_btnOpenRace");
    // Leaves a class behind in the open races, which must not turn up in the next races below.
    Choose("races.classes", 3);
    Press("btnBack");
    Run(1);

    Press("btnRace");
    On<List<GateHorseElement>>("gates").LiveCells().at(5)->m_btnClick.Press();
    Run(2);
    Press("btnBack");
    Run(1);
    Press("btnBack");
    Run(1);
    EXPECT_EQ(Read("txtTitle"), "NEXT RACES");
    EXPECT_EQ(Query(), "limit=10&page=0&status=SCHEDULING");
    EXPECT_EQ(On<DropDown>("races.classes").Value(), 0);
}

TEST_F(RaceListTest, ARefusalThatComesAfterBackSaysNothing) {
    Open("m_btnOpenRace", {SampleRaceRow(1)});
    // From here on requests stay unanswered, so the test can hold back page 2's answer until the
    // player has left. Set earlier, it would starve the first page too.
    game->http->Never("/races/list");
    Press("races.bar.m_btnNext");
    Press("btnBack");
    game->http->Find("/races/list")->Answer(400, R"({"message":"Late"})");
    Run(1);
    EXPECT_EQ(Popup(), "");
    EXPECT_EQ(App().TitleStatus, "NEXT RACES");
}

TEST_F(RaceListTest, ARowNamesItsMoney) {
    Open("m_btnOpenRace", {});
    // Fee, prize, legacy flag and the two texts. The sprite behind a prize depends on the flag and
    // on whether there is a fee: without a fee it is 0, or 2 for legacy, and with one it is 1 or
    // 5.
    const std::tuple<double, double, bool, const char*, const char*> cases[] = {
        {0, 0, false, "FREE", "---"},
        {0, 150, false, "FREE", "150<sprite=0>"},
        {0, 150, true, "FREE", "150<sprite=2>"},
        {2.5, 1200.25, false, "2.5<sprite=0>", "1200.25<sprite=1>"},
        {2.5, 30, true, "2.5<sprite=4>", "30<sprite=5>"}};
    for (const auto& [fee, prize, isLegacy, entryText, prizeText] : cases) {
        Show({.id = 1, .entry_fee = fee, .total_prize = prize, .legacy_data = isLegacy});
        EXPECT_EQ(Read("txtEntry"), entryText);
        EXPECT_EQ(Read("txtPrize"), prizeText);
    }
}

TEST_F(RaceListTest, AReusedRowShowsOnlyItsRacesStatus) {
    Record race = SampleRaceRow(3, "WAITING");
    race.jackpot = true;
    race.start_at = game->time->UnixMilliseconds() + 10'000;
    Open("m_btnYourRace", {race});
    EXPECT_TRUE(Read("txtStatus").startsWith("Live in 00:00:0"));
    // No push comes here: the countdown itself turns the status of the race in the list to LIVE.
    Run(6);
    EXPECT_EQ(Read("txtStatus"), "Live");
    EXPECT_EQ(Races().rows.GetItems()[0]->status, "LIVE");

    race.status = "OPEN";
    Show(race);
    EXPECT_EQ(Read("txtRegistered"), "3/12");
    EXPECT_TRUE(On<Text>("txtRegistered").IsShown());
    EXPECT_FALSE(On<Control>("jackpot").IsShown() || On<Text>("txtCloseDate").IsShown());
    EXPECT_EQ(Read("txtStatus"), "");

    race.status = "RESULT";
    Show(race);
    EXPECT_FALSE(On<Text>("txtRegistered").IsShown());
    EXPECT_TRUE(On<Control>("jackpot").IsShown() && On<Text>("txtCloseDate").IsShown());
}

TEST_F(RaceListTest, TheNextRacesFollowPushesWithinTheirFilters) {
    Open("m_btnScheduleRace", {SampleRaceRow(1, "SCHEDULING")});
    Flip("races.freeRace");
    Search("han river");
    // A push names an id and a status, so the list fetches the race and checks it against its
    // filters. Race 0 isn't served, 2 and 3 don't fit, and the second 7 adds no second row.
    for (const int id : {2, 3, 7}) Serve(DetailOf(SampleRaceRow(id, "SCHEDULING")));
    for (const int id : {0, 2, 3, 7, 7}) Push(id, "SCHEDULING");
    EXPECT_EQ(Rows(), QList({1, 7}));

    Push(1, "RESULT");
    Serve(DetailOf(SampleRaceRow(7, "WAITING")));
    Push(7, "WAITING");
    EXPECT_EQ(Rows(), QList({7}));
    EXPECT_TRUE(Read("txtStatus").startsWith("Live in "));
}

TEST_F(RaceListTest, APushedRaceMustFitTheFilterPanelToo) {
    Open("m_btnScheduleRace", {});
    Press("btnFilter");
    Choose("filter.region", 2);
    Choose("filter.raceType", 1);
    Press("filter._btnApply");
    for (const int id : {2, 3, 5}) {
        RaceDetailData race = DetailOf(SampleRaceRow(id, "SCHEDULING"));
        race.protected_race = id == 5;
        Serve(race);
        Push(id, "SCHEDULING");
    }
    EXPECT_EQ(Rows(), QList({3}));  // 2 runs in Tokyo, 5 is private
}

TEST_F(RaceListTest, AnInsertedRaceThatWaitsIsLookedAfterOnceItsRowIsBack) {
    Open("m_btnScheduleRace", {});
    Serve(DetailOf(SampleRaceRow(7, "SCHEDULING")));
    Push(7, "SCHEDULING");
    Show(SampleRaceRow(1));
    Serve(DetailOf(SampleRaceRow(7, "WAITING")));
    Push(7, "WAITING");
    Push(7, "WAITING");
    // The row was gone during both WAITING pushes and returns with its old status, yet must show
    // the countdown. Two fetches in all: one for the insertion and one for the wait, though
    // WAITING was pushed twice.
    Show(SampleRaceRow(7, "SCHEDULING"));
    Run(3);
    EXPECT_TRUE(Read("txtStatus").startsWith("Live in "));
    EXPECT_EQ(Count("/races/7"), 2);
}

TEST_F(RaceListTest, OtherListsAreReadAnewForTheirOwnRacesOnly) {
    Open("m_btnOpenRace", {SampleRaceRow(1)});
    int sent = Count("/races/list");
    // Race 2 isn't in the list and costs no request; the two pushes for race 1 cost one each.
    Push(2, "CANCEL");
    Push(1, "CANCEL");
    Push(1, "SCHEDULING");  // no longer open either
    EXPECT_EQ(Count("/races/list"), sent + 2);
    Signals::Get<OnSocketConnectedSignal>().Dispatch();  // pushes may have been missed
    EXPECT_EQ(Count("/races/list"), sent + 3);
    Signals::Get<OnUpdateWeatherRealTimeSignal>().Dispatch({});
    EXPECT_TRUE(On<Control>("weather.off").IsShown());

    Press("btnBack");
    Press("m_btnYourRace");
    RaceDetailData own = DetailOf(SampleRaceRow(4)), namesakes = DetailOf(SampleRaceRow(5));
    // Ownership goes by the user's id: race 4 has id 7 under another name, race 5 the name Ana
    // without an id. Given a size, fill also resizes the gates to two.
    own.gates.fill({.horse = {.id = 5, .user = {.id = 7, .name = "Renamed"}}}, 2);
    namesakes.gates.fill({.horse = {.id = 6, .user = {.name = "Ana"}}}, 2);
    Serve(own);
    Serve(namesakes);
    sent = Count("/races/list");
    Push(5, "RESULT");
    Push(4, "RESULT");
    EXPECT_EQ(Count("/races/list"), sent + 1);
    // Without an id the player must not match gates whose user has none either.
    App().UserInfomation.id = 0;
    Push(5, "RESULT");
    EXPECT_EQ(Count("/races/list"), sent + 1) << "who has no id is nobody";
}

TEST_F(RaceListTest, ATapThatWasMeantForARaceThatHasGoneOpensNoOther) {
    const auto serve = [this](const QList<int>& ids) {
        QList<Record> races;
        for (const int id : ids) races << SampleRaceRow(id);
        Answer("/races/list", RacePage(races, 3));
    };
    for (const int id : {2, 3, 4, 5}) Serve(DetailOf(SampleRaceRow(id)));
    Open("m_btnOpenRace", {SampleRaceRow(1), SampleRaceRow(2), SampleRaceRow(3)});
    // Every row moves up by one: row 0 held race 1 and now holds 2. A tap there is ignored for a
    // moment, as it may have been meant for race 1.
    serve({2, 3, 4});
    Push(1, "CANCEL");
    ASSERT_EQ(Rows(), QList({2, 3, 4}));
    EXPECT_EQ(Tap(0), 0) << "half a second later";
    Run(0.1);
    EXPECT_EQ(Tap(0), 2);
    Press("btnBack");

    // Race 3 goes from between 2 and 4. Row 1 changes its race and ignores the tap, while row 0
    // keeps race 2 and opens it at once.
    serve({2, 4});
    Push(3, "CANCEL");
    EXPECT_EQ(Tap(1), 0);
    EXPECT_EQ(Tap(0), 2) << "it has stayed where it was";
    Press("btnBack");

    // Row 0 changes from 2 to 5, but by the player's own press, so no tap is held back.
    serve({5, 3});
    Player::Press("races.bar.m_btnNext");
    Run(0.1);
    EXPECT_EQ(Tap(0), 5) << "the player has turned the page";
}

TEST_F(RaceListTest, TheCreatedRacesHaveAQueryOfTheirOwn) {
    Open("m_btnShowCreateRaceUI", {SampleRaceRow(1)});
    const auto query = [this] { return Asked("/user-created/races/list"); };
    EXPECT_EQ(query(), "limit=10&page=1&status=OPEN");
    Choose("races.classes", 4);
    Choose("region", 2);
    EXPECT_EQ(query(), "limit=10&page=0&status=OPEN&raceClass=Class%204&region=SEOUL");
    Search("Cup");
    // The history tab asks for CLOSED from page 1, drops the class and keeps region and search.
    // The shared parameters still say SCHEDULING, since this list doesn't write its status there.
    Choose("tabs", int(CreateRaceTab::RaceHistory));
    const QString left = "limit=10&page=1&status=CLOSED&region=SEOUL&search=Cup";
    EXPECT_EQ(query(), left);
    EXPECT_EQ(App().Param.Value("status").ToText(), "SCHEDULING");

    Serve(DetailOf(SampleRaceRow(1)));
    Press("btnDetail");
    ASSERT_TRUE(detail);
    Press("btnBack");
    Run(1);
    EXPECT_EQ(query(), left);

    Press("btnBack");
    Press("m_btnShowCreateRaceUI");
    EXPECT_EQ(query(), "limit=10&page=1&status=OPEN");
}

TEST_F(RaceListTest, ARaceThatMovesUnderTheFingerDoesNotOpen) {
    Open("m_btnOpenRace", {SampleRaceRow(1), SampleRaceRow(2)});
    Serve(DetailOf(SampleRaceRow(2)));
    Input& input = World::Current().input;
    // The finger stays down while the reload puts race 2 where race 1 was. Until it is lifted, the
    // press must open nothing.
    input.Touch(Input::Began, {900, 500});
    Run(0.1);
    Show(SampleRaceRow(2));
    Press("btnDetail");
    EXPECT_FALSE(detail);

    input.Touch(Input::Ended, {900, 500});
    Run(0.1);
    Press("btnDetail");
    EXPECT_TRUE(detail);
}

TEST_F(RaceListTest, AnAnswerWithoutARaceOpensNone) {
    Open("m_btnOpenRace", {SampleRaceRow(1)});
    Answer("/races/1", "{}");
    Press("btnDetail");
    Run(1);
    EXPECT_EQ(Message(), "Information: Something went wrong.\nPlease try again.");
    EXPECT_FALSE(detail);
}
