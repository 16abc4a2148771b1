/*
 * Drives the special race window in a running, signed-in game and checks both what the screen
 * shows and which requests go out. SetUp prepares answers for the shared lists; a test then adds a
 * tournament status, opens the window and presses, types or pushes signals, with Run letting time
 * pass. An answer has to be in place before the press or push that asks for it, unless the test
 * wants the request left open and answers it by hand through game->http.
 */
#include "farm/special/SpecialRaceWindow.h"
#include "routes/SpecialRaceSignals.h"
#include "spare/widgets/SpecialRaceTimelineSet.h"  // no window uses it: compiled here
#include "support/HubTest.h"
#include "support/SampleTournament.h"

namespace Trovenna {
namespace {

struct SpecialRaceTest : HubTest {
    static constexpr char Status[] = "/current-farm/tournament-status";

    // Answers are keyed by the tail of a path, so one entry serves the current farm and the old
    // ones alike. The sizes matter to the paging tests: 120 horses at 50 a page and 45 events at
    // 20 a page both leave a second page to turn to.
    void SetUp() override {
        StartSignedIn();
        App().UnloadGameStream();
        App().IsLoginViaWallet = true;
        Answer("/search-horses", FarmPage(120));
        Answer("/horses-in-event", FarmPage(60));
        Answer("/event-history", PastEventsPage(45));
        Answer("/detail", FarmHorseAnswer(SampleHorse(1)));
    }

    void Open(const QByteArray& tournament, const QString& tab = {}) {
        Answer(Status, tournament);
        Press("m_btnSpecialRace");
        if (!tab.isEmpty()) Flip("content." + tab);
    }
    // Each number in days is the count of races on that day, so the default gives day 1 five races
    // and day 2 one.
    void OpenRaces(const QStringList& statuses, const QList<int>& days = {5, 1}) {
        Answer("/current-race", SpecialRacesPage(statuses));
        Open(TournamentAnswer("SCHEDULE_PUBLIC", 7200, days), "tabRace");
    }
    // Rows run from the newest event down, so row 1 is event 44 in the history test.
    void OpenEvent(int row) {
        Choose("content.modes", 1);
        Flip("content.tabEvent");
        Tap<SpecialRaceEventDetailElement>(row, "btnClick");
    }
    template <class CellType = HorseInPoolElement>
    void Tap(int index, const QString& button = "card.button") {
        InCell<Button, CellType>(index, button).Press();
        Run(1.5);
    }
    // 46 is the id of the current tournament, the same one that stands in the path of a current
    // horse's detail.
    void PushStage(const QString& stage) {
        Signals::Get<OnLoadTournamentStatusRealTime>().Dispatch({46, stage});
        Run(0.5);
    }
    // The push carries only an id and a status, so the race's detail has to be served first for a
    // window that wants to list it.
    void PushRace(int id, const QString& status) {
        Serve(DetailOf(SampleRaceRow(id, status)));
        Push<OnLoadSpecialRaceStatusRealTime>(id, status);
    }
    void Search(const QString& text) {
        Type("content.filters.inputSearch", text);
        Press("content.filters.btnSearch");
    }

    static bool Shows(const QString& part) { return !On<Control>("content." + part).IsHidden(); }
    // Takes the full name, while Shows puts "content." in front by itself.
    static bool CanPress(const QString& name) { return On<Selectable>(name).IsUsable(); }
    static int Races() { return On<ListBase>("content.race.list.rows").Count(); }
    static QString Badge(int row) {
        return InCell<Text, SpecialRaceDetailElement>(row, "txtStatus").GetText();
    }
    static QString OnCard(int index, const QString& label) {
        return InCell<Text, HorseInPoolElement>(index, "card." + label).GetText();
    }
};

// The tournament's status

TEST_F(SpecialRaceTest, WithoutARunningTournamentThereAreNoTabs) {
    // The lower-case "pending" belongs here because stages are matched with their case; an unknown
    // or empty stage counts as no tournament.
    for (const char* stage : {"END", "ALL", "pending", ""}) {
        Open(TournamentAnswer(stage));
        EXPECT_TRUE(Shows("info.objNoEvent") && !Shows("tabFarm")) << stage;
        Press("btnBack");
    }
    // A 400 reads as "no tournament", unlike the 500 in the next test, which leads to a retry
    // button.
    Refuse(Status, 400);
    Press("m_btnSpecialRace");
    EXPECT_TRUE(Shows("info.objNoEvent"));

    Answer(Status, TournamentAnswer("PENDING"));
    PushStage("PENDING");
    EXPECT_TRUE(Shows("info.txtEventOpenIn") && !Shows("info.objNoEvent"));
}

TEST_F(SpecialRaceTest, AStatusThatFailsCanBeAskedForAgain) {
    Open(TournamentAnswer("POOL_OPEN"));
    Refuse(Status, 500);
    Flip("content.tabFarm");
    // The failure stays inside the window: no popup covers it, and the retry button asks again.
    EXPECT_EQ(Popup(), "");

    Answer(Status, TournamentAnswer("POOL_OPEN"));
    Press("content.btnRetry");
    EXPECT_EQ(Read("content.farm.txtTotalHorse"), "<color=yellow><size=45>120</size></color>\nHORSES");
}

TEST_F(SpecialRaceTest, TheCountdownRunsThroughAHundredHoursAndTheBackground) {
    Open(TournamentAnswer("PENDING", 100 * 3600 + 3));
    Run(4.5);
    EXPECT_EQ(Count(Status), 1);
    game->Background(120);
    Run(0.2);
    // 360003 seconds less 4.5, 120 and 0.2 leave about 359878, which is 99:57:58. The last digit
    // is left out to allow for small differences in timing. Time in the background has to count
    // too, or the clock would still show 99:59.
    EXPECT_TRUE(Read("content.info.txtEventOpenIn").startsWith("EVENT STARTS IN\n99:57:5"));
}

TEST_F(SpecialRaceTest, ALateOpeningIsAskedForOnceASecond) {
    Open(TournamentAnswer("PENDING", 0));
    Run(5);
    // With the countdown already at zero and the stage still PENDING, five seconds bring about one
    // request each besides the first. The upper bound catches a window that asks on every frame.
    EXPECT_GE(Count(Status), 4);
    EXPECT_LE(Count(Status), 7);

    Answer(Status, TournamentAnswer("POOL_OPEN"));
    Run(1.5);
    EXPECT_TRUE(Shows("status.timeline.open.lit") && !Shows("status.timeline.selection.lit"));
}

TEST_F(SpecialRaceTest, NeitherALateStatusNorAPushDisturbsTheHistory) {
    Press("m_btnSpecialRace");
    Choose("content.modes", 1);
    // No answer was set for the status, so its request is still open when the history is chosen.
    // The late 400 must not bring up the "no event" panel over the old farm.
    game->http->Find(Status)->Answer(400);
    PushStage("END");
    EXPECT_TRUE(Shows("farm") && !Shows("info"));
    EXPECT_EQ(Read("content.tabFarm.label"), "OLD FARM");

    Answer(Status, TournamentAnswer("POOL_OPEN"));
    Choose("content.modes", 0);
    PushStage("END");
    EXPECT_TRUE(Shows("info.objNoEvent"));
    EXPECT_EQ(App().SpecialRaceScreen, SpecialRaceScreen::NONE);
}

// Races

TEST_F(SpecialRaceTest, TheFirstDayWithRacesIsListed) {
    struct Case {
        QList<int> days;
        QString order, firstTab, secondTab;
    };
    // With {0, 5} the first day is empty, so day 2 is asked for and tab 1 has no text. With {3}
    // there is no second day. Only {5, 1} leaves day 1 open to a press.
    for (const Case& event : {Case{{5, 1}, "DAY_1", "5 RACES", "1 RACE"},
                              {{0, 5}, "DAY_2", "", "5 RACES"},
                              {{3}, "DAY_1", "3 RACES", ""}}) {
        OpenRaces({"SCHEDULING"}, event.days);
        EXPECT_EQ(Asked("/current-race"),
                  "limit=12&page=0&dayOrder=" + event.order + "&sort=your_race_status-asc");
        EXPECT_EQ(Read("content.race.days.tgDay1.txtTotalRace"), event.firstTab);
        EXPECT_EQ(Read("content.race.days.tgDay2.txtTotalRace"), event.secondTab);
        EXPECT_EQ(CanPress("content.race.days.tgDay1"), event.days.size() == 2 && event.days[0] > 0);
        Press("btnBack");
        App().UnloadGameStream();
    }
}

TEST_F(SpecialRaceTest, AnotherDayKeepsTheFilters) {
    OpenRaces({"SCHEDULING"});
    Search("Gold & Cup");
    Flip("content.filters.myHorse");
    Flip("content.race.days.tgDay2");
    // Unescaped, the & in the search text would end the parameter early. This request counts from
    // page 1 and writes day_2 in lower case, whereas the opening request has page 0 and DAY_1.
    EXPECT_EQ(
        Asked("/current-race"),
        "limit=12&page=1&dayOrder=day_2&sort=your_race_status-asc&search=Gold%20%26%20Cup&myHorse=true");
    EXPECT_TRUE(Read("content.race.days.tgDay2.txtLabel").contains("#DF275C"));
    Flip("content.filters.myHorse");
    // A filter that is off is left out of the request, not sent as false.
    EXPECT_FALSE(Asked("/current-race").contains("myHorse"));
}

TEST_F(SpecialRaceTest, RowsFollowTheClockAndThePushes) {
    OpenRaces({"WAITING", "SCHEDULING"});
    EXPECT_TRUE(Badge(0).startsWith("Live in 00:00:2"));
    EXPECT_EQ(Badge(1), "STARTING SOON");
    // The countdown started below 30 seconds, so the row turns live by the clock alone, without a
    // push.
    Run(30);
    EXPECT_EQ(Badge(0), "Live");

    PushRace(2, "SCHEDULING");
    EXPECT_EQ(Badge(1), "SCHEDULING");
    // Race 3 is not in the list, and a WAITING push neither adds it nor fetches its detail.
    PushRace(3, "WAITING");
    EXPECT_EQ(Races(), 2);
    EXPECT_EQ(Count("/races/3"), 0);
    PushRace(2, "LIVE");
    EXPECT_EQ(Badge(1), "Live");

    // Pushed races must pass the search as well, whatever their case: race 4 is dropped and race 5
    // joins the two listed rows, which makes three.
    Search("namsan");
    PushRace(4, "SCHEDULING");
    PushRace(5, "SCHEDULING");  // the Namsan Mile
    EXPECT_EQ(Races(), 3);

    WatchDetail();
    Tap<SpecialRaceDetailElement>(2, "btnDetail");
    EXPECT_EQ(detail->RaceData->id, 5);
    EXPECT_EQ(detail->Title, "CURRENT");
}

// History

TEST_F(SpecialRaceTest, APastEventHasItsOwnFarmAndRaces) {
    Answer("/old-farm/44/tournament-status", TournamentAnswer("END"));
    Answer("/old-farm/44/races-in-event", SpecialRacesPage({"RESULT"}));
    Open(TournamentAnswer("END"));
    OpenEvent(1);
    EXPECT_EQ(Asked("/old-farm/44/horses-in-event"), "limit=50&page=1&sort=in_stable_date-desc");
    // The weekday is worked out in the local time zone, as the card does it, so the test holds
    // wherever it runs.
    const QString day = QLocale::c().toString(QDateTime::fromSecsSinceEpoch(1'700'049'600), "ddd");  // here
    EXPECT_EQ(OnCard(0, "txtStatus") + '|' + OnCard(1, "txtStatus"), day + " 1R|");
    EXPECT_EQ(OnCard(0, "txtWinRate"), "25% - 37.5%");
    Search("Moon");
    Press("content.farm.list.bar.m_btnNext");
    // A search in an old farm goes to a path without the event's id; clearing the text returns to
    // the event's own list, hence the second request below.
    EXPECT_EQ(Asked("/old-farm/search-horses"), "limit=50&page=2&sort=in_stable_date-desc&horseName=Moon");
    Search("");
    EXPECT_EQ(game->http->Count("/old-farm/44/horses-in-event"), 2);

    Tap(0);
    // Horse 1 is the player's own, yet a past event's farm offers no withdrawal, unlike the old
    // farm in OnlyTheOwnerWithAWalletWithdraws.
    EXPECT_FALSE(On<Button>("btnWithdraw").IsShown());
    Press("btnBack");
    Flip("content.tabRace");
    // The same push adds a row to the current races; a past event's list has to ignore it.
    PushRace(5, "SCHEDULING");
    EXPECT_EQ(Races(), 1);

    Press("btnBack");
    EXPECT_TRUE(Shows("events") && Shows("tabEvent") && !Shows("tabRace"));
}

TEST_F(SpecialRaceTest, EventsAreNumberedAcrossPagesAndTabsWaitForAPage) {
    Open(TournamentAnswer("END"));
    Choose("content.modes", 1);
    Flip("content.tabEvent");
    // The page request is left open, so tabs and modes stay locked until it ends. A failure has to
    // unlock them too, or the player would be stuck.
    game->http->Never("/event-history");
    Press("content.events.list.bar.m_btnNext");
    EXPECT_FALSE(CanPress("content.tabFarm") || CanPress("content.modes"));
    game->http->Find("/event-history")->Answer(500);
    Run(0.5);
    EXPECT_TRUE(CanPress("content.tabFarm") && CanPress("content.modes"));

    Answer("/event-history", PastEventsPage(45));
    Press("content.events.list.btnRetry");
    // Retry asks for the page that failed, page 2; at 20 events a page its first row is number 21.
    EXPECT_EQ((InCell<Text, SpecialRaceEventDetailElement>(0, "txtNo").GetText()), "21");
    Choose("content.events._sortEvent", 1);
    EXPECT_EQ(Asked("/event-history"), "limit=20&page=1&sort=id-asc");
    Flip("content.tabFarm");
    Flip("content.tabEvent");
    EXPECT_EQ(Asked("/event-history"), "limit=20&page=1&sort=id-desc");
}

// Farms

TEST_F(SpecialRaceTest, AClosedFarmIsListedButTakesAndGivesNoHorse) {
    Open(TournamentAnswer("SELECTION_HORSE"), "tabFarm");
    EXPECT_FALSE(CanPress("content.farm.btnAdd") || CanPress("content.farm.btnWithdraw"));
    Press("content.farm.list.bar.m_btnNext");
    Choose("content.farm.sortHorse", 2);
    // Sorting the farm keeps page 2, whereas sorting the events goes back to page 1.
    EXPECT_EQ(Asked("/current-farm/search-horses"), "limit=50&page=2&sort=horse_name-asc");

    Tap(0);
    EXPECT_EQ(Count("/current-farm/1/46/detail"), 1);
    // In a closed farm the owner sees the button but can't use it; for another player's horse it
    // is hidden altogether.
    EXPECT_TRUE(On<Button>("btnWithdraw").IsShown() && !CanPress("btnWithdraw"));
}

TEST_F(SpecialRaceTest, OnlyTheOwnerWithAWalletWithdraws) {
    HorseDetailData own = SampleHorse(1), foreign = SampleHorse(2);
    // Ownership goes by user id: a changed name must not cost the owner the button, and a shared
    // name must not give it to someone else.
    own.user.name = "Renamed";
    foreign.user = {.id = 8, .name = "<b>Jin"};
    Answer("/detail", FarmHorseAnswer(foreign));
    Open(TournamentAnswer("END"));
    Choose("content.modes", 1);
    Tap(1);
    EXPECT_FALSE(On<Button>("btnWithdraw").IsShown());
    // A player's name may hold markup, which must not reach the rich text label as typed.
    EXPECT_FALSE(Read("sheet.txtOwner").endsWith("Owner: <b>Jin"));
    Press("btnBack");

    foreign.user = {.id = 8, .name = "Ana"};
    Answer("/detail", FarmHorseAnswer(foreign));
    Tap(1);
    EXPECT_FALSE(On<Button>("btnWithdraw").IsShown()) << "two players may have one name";
    Press("btnBack");

    Answer("/detail", FarmHorseAnswer(own));
    Tap(0);
    EXPECT_EQ(Read("txtTitle"), "HISTORY");
    // The login kind is checked at the press, not when the sheet opens, so the button is still
    // there without a wallet.
    App().IsLoginViaWallet = false;
    Press("btnWithdraw");
    EXPECT_TRUE(Message().contains("Please login by MetaMask"));
    Press("m_btnCancel");

    App().IsLoginViaWallet = true;
    Answer("/old-farm/withdraw-horse", R"({"code":200,"data":{}})");
    Press("btnWithdraw");
    Press("btnYes");
    EXPECT_EQ(game->http->Find("/old-farm/withdraw-horse")->body, R"({"horse_ids": [1]})");
    EXPECT_TRUE(game->phone->opened.isEmpty());
    EXPECT_EQ(Popup(), "MessegerPopup");
    EXPECT_TRUE(CanPress("btnWithdraw"));
}

TEST_F(SpecialRaceTest, OnlyTheHorseOnTheScreenIsRegistered) {
    Answer("/my-horses", OwnHorsesPage(3));
    Refuse("/add-horse", 400, R"({"message":"The farm is closed."})");
    Open(TournamentAnswer("POOL_OPEN"), "tabRace");
    Press("content.race.txtOpenIn.btnRegisterYourHorse");
    EXPECT_EQ(Read("txtTitle"), "RACE");
    Flip("selectBox");
    Press("btnNext");
    // Turning to horse 2 clears the tick set on horse 1, so the request below holds only id 2.
    EXPECT_FALSE(On<Toggle>("selectBox").IsOn());
    Press("btnSelect");
    Press("btnYes");
    EXPECT_EQ(game->http->Find("/add-horse")->body, R"({"horse_ids": [2]})");
    EXPECT_EQ(Message(), "Information: The farm is closed.");
    Press("m_btnOk");
    EXPECT_TRUE(CanPress("btnSelect"));

    // While another region is loading, the horse on the screen belongs to the old list and must
    // not be selectable.
    game->http->Never("/my-horses");
    Choose("dropDownRegion", 1);
    EXPECT_FALSE(CanPress("btnSelect"));
    game->http->Find("/my-horses")->Answer(200, OwnHorsesPage(0));
    Run(1);
    EXPECT_EQ(Message(), "Register to special races farm: THERE IS NO HORSE AVAILABLE");
    Press("m_btnOk");
    EXPECT_TRUE(Shows("race.txtOpenIn"));
}

TEST_F(SpecialRaceTest, WithdrawingPagesAndFiltersTheFarmAlsoAfterAFailure) {
    const QString path = "/current-farm/my-horse-in-farm";
    Open(TournamentAnswer("POOL_OPEN"), "tabFarm");
    Press("content.farm.btnWithdraw");
    game->http->Find(path)->Answer(200, OwnHorsesPage(15));
    Run(1);
    // Six presses lead to the seventh horse of ten, and page 2 is already asked for, before the
    // first page runs out.
    for (int i = 0; i < 6; ++i) Press("btnNext");
    EXPECT_EQ(Asked(path), "limit=10&page=2");
    game->http->Find(path)->Answer(500);
    Run(1);
    // The count is still two a second after the failure: the page isn't asked for again at once.
    EXPECT_EQ(Count(path), 2);

    Answer(path, OwnHorsesPage(15, 2));
    Run(2);
    // Eight more presses from horse 7 reach horse 15, the last one, where Next is disabled instead
    // of starting over.
    for (int i = 0; i < 8; ++i) Press("btnNext");
    EXPECT_EQ(Read("txtTotalHorse") + ' ' + Read("txtTokenId"), "15/15 15");
    EXPECT_FALSE(CanPress("btnNext"));

    Answer(path, OwnHorsesPage(2));
    Choose("dropDownRegion", 2);
    // A new region starts again at page 1 and at the first horse.
    EXPECT_EQ(Asked(path), "limit=10&page=1&region=SEOUL");
    EXPECT_EQ(Read("txtTotalHorse"), "1/2");
}

}  // namespace
}  // namespace Trovenna
