/*
 * Drives the home screen from outside: tests prepare server answers, sign in, then press buttons,
 * send pushes or change scene, and read what is on show. An answer must be in place before the
 * step that fetches it, which is why StartWith registers the next races ahead of signing in.
 * Shared app state such as homeAction and CurrentRaceDetailData decides where a return to the menu
 * leads, while pushes and fresh requests keep the strip of next races up to date.
 */
#include "core/GameServerTime.h"
#include "hub/lists/RaceStatusElement.h"
#include "realtime/ConnectionSignals.h"
#include "routes/MenuRoutes.h"
#include "routes/SpecialRaceSignals.h"
#include "support/HubTest.h"
#include "ui/FadeAnimation.h"

using namespace Trovenna;

namespace {

struct HomeTest : HubTest {
    void StartWith(const QList<Record>& next) {
        Answer("/races/next-race", RacePage(next));
        StartSignedIn();
        WatchDetail();
    }
    // Imitates coming back from a race. The action and the race must be set before the scene
    // changes, because the menu acts on them as it comes up.
    void ComeBackWith(HomeAction action) {
        App().homeAction = action;
        App().CurrentRaceDetailData = std::make_shared<RaceDetailData>(DetailOf(SampleRaceRow(9)));
        App().ChangeScene("MainMenu");
        Run(5);
    }

    // Gives the ids in the order of the list, so a comparison checks the sorting as well as the
    // membership.
    static QList<int> Strip() {
        QList<int> ids;
        for (const auto& race : On<List<RaceStatusElement>>("strip.races").GetItems()) ids << race->id;
        return ids;
    }
    static bool IsCovered() { return FadeAnimation::Instance()->Owner().GetPlacement().IsBlocking(); }
    static Record Next(int id, bool isSpecial = false) {
        Record race = SampleRaceRow(id, "SCHEDULING");
        race.special_race = isSpecial;
        return race;
    }
};

}  // namespace

TEST_F(HomeTest, ShowsThePlayerTheWeatherAndTheNextRaces) {
    Answer("/user/information",
           R"({"data":{"id":7,"name":"Ana of the Very Green Meadows","guild_tag":"ACE"}})");
    Record hidden = Next(2);
    // This name is all that sets race 2 apart from its neighbours, and it keeps the race out of
    // the strip.
    hidden.name = "Secret   Cup";
    StartWith({Next(1), hidden, Next(3)});

    EXPECT_EQ(Asked("/races/next-race"), "limit=10&page=0&status=SCHEDULING");
    // The name is cut to 17 characters plus three dots, 20 in all; the guild tag does not count
    // towards that length.
    EXPECT_EQ(Read("m_textUserName"), "<color=#feeb34>[ACE] </color>Ana of the Very G...");
    EXPECT_EQ(Read("m_textCoin2"), "80");
    EXPECT_TRUE(On<Button>("m_btnExchange").IsShown());
    EXPECT_EQ(Strip(), QList({1, 3}));
    EXPECT_TRUE(On<Control>("weatherIcon").IsShown());
    EXPECT_FALSE(IsCovered());

    Signals::Get<OnUpdateWeatherRealTimeSignal>().Dispatch({});
    EXPECT_FALSE(On<Control>("weatherIcon").IsShown());
    EXPECT_TRUE(On<Control>("m_objDisabledWeatherIcon").IsShown());
}

TEST_F(HomeTest, ComesEvenWhenTheNextRacesAreRefused) {
    Refuse("/races/next-race", 400, R"({"message":"Not now"})");
    StartSignedIn();
    // The refusal is told, but the home panel still opens and the cover lifts; otherwise the
    // player would be stuck behind it.
    EXPECT_EQ(Message(), "Information: Not now");
    EXPECT_TRUE(IsHome());
    EXPECT_FALSE(IsCovered());
}

TEST_F(HomeTest, TheServerOnlyAddsToTheExplanationsOfRaceTypes) {
    // The dictionary is static and outlives a test, so it is emptied to make the menu fill it
    // afresh.
    RaceTypeTagElement::DicRaceTypeInfo.clear();
    Answer("/master-data/race-type", R"({"data":[{"name":"FREE","description":"Other"}]})");
    StartWith({});
    // FREE keeps its built-in text although the server sends "Other" for it, and a return to the
    // menu does not ask the server again.
    EXPECT_TRUE(RaceTypeTagElement::DicRaceTypeInfo[RaceTypeTag::FREE].startsWith("This type of race"));
    ComeBackWith(HomeAction::NONE);
    EXPECT_EQ(Count("/master-data/race-type"), 1);
}

TEST_F(HomeTest, EachShortcutOpensItsList) {
    StartWith({});
    const std::array<const char*, 3> shortcuts[] = {
        {"m_btnOpenRace", "OPEN RACES", "limit=10&page=0&status=OPEN"},
        {"m_btnScheduleRace", "NEXT RACES", "limit=10&page=0&status=SCHEDULING&sort=your_race_status-asc"},
        {"m_btnResultRace", "RESULT RACES", "limit=10&page=0&status=RESULT&sort=close_at-desc"},
        {"m_btnYourRace", "MY RACES", "myHorse=true&limit=10&page=0&sort=your_race_status-asc"}};
    for (const auto& [button, title, query] : shortcuts) {
        App().homeAction = HomeAction::SPECIAL_RACE_DETAIL;  // a tap asks whatever was left there
        Player::Press(button);
        EXPECT_EQ(Asked("/races/list"), query);
        Run(1);
        EXPECT_EQ(Read("txtTitle"), title);
        EXPECT_FALSE(IsHome());
        Press("btnBack");
        EXPECT_TRUE(IsHome());
    }

    Refuse("/races/list", 400, R"({"message":"Not now"})");
    Press("m_btnOpenRace");
    EXPECT_EQ(Message(), "Information: Not now");
    EXPECT_TRUE(IsHome());
}

TEST_F(HomeTest, StaysWhenNoWindowOpens) {
    StartWith({});
    // The profile window needs this answer, so a refusal must leave the home panel where it was.
    Refuse("/user/information", 400);
    Press("m_btnUserProfile");
    EXPECT_TRUE(IsHome());
    EXPECT_FALSE(IsCovered());

    // With no listener the signal opens no window, and the panel must not step aside for one that
    // never comes.
    Signals::Get<OnShowMainLeaderboardWindow>().RemoveAllListeners();
    Press("m_btnLeaderBoard");
    EXPECT_TRUE(IsHome());
}

TEST_F(HomeTest, TheBalanceNeedsAWallet) {
    StartWith({});
    Press("m_btnBalance");
    EXPECT_EQ(Message(),
              "Information: Please login by MetaMask to use this feature.\nDo you want to switch?");
    Press("m_btnOk");
    Run(3);
    EXPECT_EQ(Scene(), "Login");
}

TEST_F(HomeTest, LeadsBackToWhereThePlayerWasOnce) {
    StartWith({});
    // The id matches the race that ComeBackWith leaves behind, so the detail can be fetched.
    Serve(DetailOf(SampleRaceRow(9, "RESULT")));
    ComeBackWith(HomeAction::RESULT);
    ASSERT_TRUE(detail);
    EXPECT_EQ(detail->Title, "RACE DETAIL");
    EXPECT_TRUE(detail->FromGamelay);
    // The sort order of the result list is already set although the list itself has not been
    // requested: the detail opens directly.
    EXPECT_EQ(App().Param.Value("sort").ToText(), "close_at-desc");
    EXPECT_EQ(Count("/races/list"), 0);
    // The action is used up on arrival, so a later return is not led to the same place again.
    EXPECT_EQ(App().homeAction, HomeAction::NONE);

    App().SpecialRaceScreen = SpecialRaceScreen::RACE;
    App().SpecialRaceModeScreen = SpecialRaceModeScreen::HISTORY;
    ComeBackWith(HomeAction::SPECIAL_RACE_DETAIL);
    EXPECT_EQ(detail->Title, "HISTORY");
    EXPECT_EQ(App().homeAction, HomeAction::NONE);

    // With this flag off, the same action opens the special race window instead of a race detail.
    App().SpecialRaceIsShowRaceDetail = false;
    ComeBackWith(HomeAction::SPECIAL_RACE_DETAIL);
    EXPECT_TRUE(IsOpen("SpecialRaceWindow"));
    EXPECT_EQ(App().homeAction, HomeAction::NONE);

    ComeBackWith(HomeAction::OPENRACE);
    EXPECT_EQ(Read("txtTitle"), "OPEN RACES");
    // Set while the list is open: going back must show home and not follow the action into the
    // list again.
    App().homeAction = HomeAction::OPENRACE;
    Press("btnBack");
    Run(1);
    EXPECT_TRUE(IsHome());

    App().ChangeScene("Login");
    EXPECT_EQ(App().homeAction, HomeAction::NONE);  // whoever signs in next begins at home
}

TEST_F(HomeTest, EveryWayBackEndsAtTheHomePanel) {
    StartWith({});
    for (const HomeAction action : {HomeAction::RESULT, HomeAction::SPECIAL_RACE_DETAIL})
        for (const bool isSpecial : {false, true}) {  // whatever the race was when it was left
            RaceDetailData race = DetailOf(SampleRaceRow(9, "RESULT"));
            race.special_race = isSpecial;
            Serve(race);
            ComeBackWith(action);
            // The bound of three steps ends the loop even if a window keeps reopening, and the
            // check after it then fails.
            for (int steps = 0; steps < 3 && !IsHome(); ++steps) {
                Press("btnBack");
                Run(1);
            }
            EXPECT_TRUE(IsHome()) << int(action) << isSpecial;
        }
}

TEST_F(HomeTest, TheStripFollowsPushes) {
    StartWith({Next(1, true), Next(2), Next(3)});
    // A push names a race by id and status; the rest is fetched from the server, so these details
    // must be ready first.
    for (const Record& race : {SampleRaceRow(1, "LIVE"), Next(4), Next(5, true)}) Serve(DetailOf(race));

    Push(0, "");
    Push(4, "OPEN");
    Push<OnLoadSpecialRaceStatusRealTime>(5, "SCHEDULING");
    // Neither an unknown race with an empty status nor an OPEN one joins the strip, and a special
    // race does not join while SCHEDULING.
    EXPECT_EQ(Strip(), QList({1, 2, 3}));

    Push(1, "LIVE");
    EXPECT_EQ(Read("txtStatus"), "LIVE");
    Push(4, "SCHEDULING");
    Push(4, "WAITING");
    Push<OnLoadSpecialRaceStatusRealTime>(5, "WAITING");
    Push(2, "RESULT");
    // Race 4 is pushed twice but listed once, and RESULT removes race 2. The special race 5 stands
    // ahead of 3 and 4 although it joined last.
    EXPECT_EQ(Strip(), QList({1, 5, 3, 4}));

    Push(6, "LIVE");  // it is over before the server has told what it is
    Push(6, "RESULT");
    // The answer still says SCHEDULING, but the RESULT push came after the request was made and
    // wins, so race 6 is not added.
    game->http->Find("/races/6")->Answer(200, RaceAnswer(DetailOf(Next(6))));
    Run(0.5);
    EXPECT_EQ(Strip(), QList({1, 5, 3, 4}));
}

TEST_F(HomeTest, TheStripIsReadAnewWhereItMayHaveMissedNews) {
    StartWith({Next(1)});
    // The answer holds race 2 twice, and the strip must show it once.
    Answer("/races/next-race", RacePage({Next(2), Next(2)}));
    game->Background(5);
    Run(0.5);
    EXPECT_EQ(Strip(), QList({2}));

    Press("m_btnLeaderBoard");
    Answer("/races/next-race", RacePage({Next(3)}));
    // The push arrives while the leaderboard covers the home panel; going back fetches the list
    // anew.
    Push(2, "RESULT");
    Press("m_btnBack");
    EXPECT_EQ(Strip(), QList({3}));

    Answer("/races/next-race", RacePage({Next(4)}));
    // Pushes may be lost between the error and the new connection, so reconnecting fetches the
    // list again.
    Signals::Get<OnSocketErrorSignal>().Dispatch("gone");
    Signals::Get<OnSocketConnectedSignal>().Dispatch();
    Run(0.5);
    EXPECT_EQ(Strip(), QList({4}));
}

TEST_F(HomeTest, TheArrowsMoveTheStripByOneRaceWhileMoreLieThatWay) {
    StartWith({Next(1), Next(2), Next(3), Next(4), Next(5), Next(6)});
    ListBase& races = On<ListBase>("strip.races");
    // Four cells and the three gaps between them fit the window. Six races therefore leave 6 - 4 =
    // 2 steps, and after two presses the forward arrow is disabled.
    races.SetWindowLength(4 * races.CellSize() + 3 * races.Spacing());
    EXPECT_FALSE(On<Button>("strip.m_btnPre").IsInteractable());
    Press("strip.m_btnNex");
    Press("strip.m_btnNex");
    EXPECT_EQ(races.ScrollPosition(), 2);
    EXPECT_FALSE(On<Button>("strip.m_btnNex").IsInteractable());
    Press("strip.m_btnPre");
    EXPECT_EQ(races.ScrollPosition(), 1);
}

TEST_F(HomeTest, TellsOfACancelledRaceThatThePlayerHadJoined) {
    StartWith({Next(1)});
    RaceDetailData race = DetailOf(SampleRaceRow(1, "CANCEL"));
    Serve(race);
    Push(1, "CANCEL");
    // The player has not joined this race, so its end is not announced.
    EXPECT_EQ(Popup(), "");

    race.had_joined = true;
    Serve(race);
    // The third argument selects the wording: ADMIN names the Admin, and without it too few
    // participants are given as the reason.
    Push(1, "CANCEL", "ADMIN");
    EXPECT_EQ(Toast(), "Race Han River Derby has been canceled by Admin.");
    Push(1, "CANCEL");
    EXPECT_EQ(Toast(), "Race Han River Derby did not have enough participants, so it was canceled.");

    Run(10);
    Serve(DetailOf(Next(2)));
    Show<OnShowMainMenuRaceDetailWindow>({DetailOf(Next(2)), true, true});
    Run(1);
    Push(1, "CANCEL");  // the race that the player looks at is another one
    EXPECT_EQ(Toast(), "Race Han River Derby did not have enough participants, so it was canceled.");
    EXPECT_TRUE(IsOpen("MainMenuRaceDetailWindow"));

    race.id = 2;
    Serve(race);
    Push(2, "CANCEL", "ADMIN");  // the race's own window tells of that
    EXPECT_EQ(Message(), "Warning: The race has been canceled by Admin.\nPlease join another race");
    // A toast as well would tell the player the same thing twice.
    EXPECT_FALSE(Toast().contains("Admin"));
    Push(2, "CANCEL");
    Run(1);
    EXPECT_EQ(Message(), "Information: This race did not have enough participants, so it was canceled");
    Press("m_btnOk");
    EXPECT_FALSE(IsOpen("MainMenuRaceDetailWindow"));
}

TEST_F(HomeTest, ATapOnTheStripLeadsToTheGatesOrToTheCourse) {
    StartWith({Next(1)});
    Serve(DetailOf(Next(1)));
    Press("btnRace");
    ASSERT_TRUE(detail);
    EXPECT_TRUE(detail->FromMain);
    Run(3);
    EXPECT_FALSE(game->world.scenes.IsLoaded("GameStreaming"));  // nothing runs under the window
    Signals::Get<OnCloseAllMenuWindow>().Dispatch();
    Run(3);
    EXPECT_TRUE(game->world.scenes.IsLoaded("GameStreaming"));

    // A race that a push has brought knows its end too.
    Push(1, "RESULT");
    // With race 1 over, race 2 will be the only one in the strip, so btnRace can only be its cell.
    RaceDetailData live = DetailOf(SampleRaceRow(2, "LIVE"));
    Serve(live);
    Push(2, "LIVE");
    // The limit is inclusive: with exactly 15000 ms left the race counts as over, and one
    // millisecond earlier it can still be entered.
    GameServerTime::Instance()->SetCurrentMilliseconds(live.end_at - 15000);
    Press("btnRace");
    EXPECT_EQ(Message(), "Race finished: You are late! The race is over. Please join another race!");
    Press("m_btnOk");

    GameServerTime::Instance()->SetCurrentMilliseconds(live.end_at - 15001);
    Press("btnRace");
    Run(2);
    EXPECT_EQ(Scene(), "Game");
    EXPECT_EQ(App().CurrentRaceDetailData->id, 2);
}

TEST_F(HomeTest, CountsUnreadMailEveryMinute) {
    StartWith({});
    EXPECT_FALSE(On<Text>("allUnread").IsShown());
    Answer("/user/notifications/unread", R"({"data":[{"unread_number":90},{"unread_number":9}]})");
    // The counter is fetched once at the start and once when the minute is over, hence two
    // requests; the entries are summed, 90 + 9 = 99.
    Run(61);
    EXPECT_EQ(Read("allUnread"), "99");
    EXPECT_EQ(Count("/unread"), 2);

    Answer("/user/notifications/unread", R"({"data":[{"unread_number":100}]})");
    // The signal fetches the count without waiting for the next minute, and 100 is the first
    // number shown as "99+".
    Signals::Get<OnReceiveAllUnreadSignal>().Dispatch();
    Run(0.5);
    EXPECT_TRUE(On<Text>("allUnread").IsShown());
    EXPECT_EQ(Read("allUnread"), "99+");
}
