// Which race a broadcast shows and when it goes on to the next, with a server that answers as it is told.
#include <gmock/gmock.h>

#include <QUrlQuery>

#include "api/NetworkManager.h"
#include "api/ReachSignals.h"
#include "api/records/TournamentRecords.h"
#include "base/Broadcast.h"
#include "core/GameServerTime.h"
#include "engine/data/Record.h"
#include "race/broadcast/BroadcastAccount.h"
#include "race/broadcast/StreamingManager.h"
#include "realtime/ConnectionSignals.h"
#include "realtime/SocketRaceData.h"
#include "routes/HubSignals.h"
#include "routes/RaceSignals.h"
#include "routes/SpecialRaceSignals.h"
#include "support/GameTest.h"
#include "support/RaceViewer.h"

using namespace Trovenna;

namespace {

/// The broadcast inside the main menu. A race counts as shown once its horses have been asked for.
struct BroadcastCycleTest : GameTest, RaceViewer {
    struct Planned {
        int id;
        QString status;
        double startsIn = -600;  ///< seconds; it takes 100
        QString number = {};     ///< of a special race
        QString name = "Cup";
    };

    // Stops the broadcast that came with the menu, so that a test can lay out its races before
    // Open starts it anew. The list of races is left unanswered here because Watch answers it by
    // hand.
    void SetUp() override {
        StartSignedIn();
        App().UnloadGameStream();
        Run(2);
        game->http->Never("/currentTime");
        game->http->Never("/races/list");
        Answer("/tournament-event-day-info",
               R"({"data":{"time_open":[{"total_race":3,"day_order":"DAY_2"}]}})");
    }

    /// Newest first.
    void Plan(const QList<Planned>& races) {
        // A plan replaces all three lists, but the details of races that have dropped out of it
        // are still answered.
        specials = scheduled = results = {};
        for (const Planned& race : races) {
            // Counted from the present: -10 has been running for ten seconds, and the default of
            // -600 ended 500 seconds ago.
            const qint64 start = GameServerTime::Instance()->Milliseconds() + qint64(race.startsIn * 1000);
            const bool isSpecial = !race.number.isEmpty();
            // The number decides first. A race that has one goes to the special races whatever its
            // status; the others are split into results and those still to come.
            const Record row{.id = race.id,
                             .name = race.name,
                             .status = race.status,
                             .start_at = start,
                             .race_no = race.number};
            (isSpecial ? specials : race.status == "RESULT" ? results : scheduled).data.records << row;
            const RaceDetailData detail{.id = race.id,
                                        .start_at = start,
                                        .end_at = start + 100'000,
                                        .special_race = isSpecial,
                                        .race_no = race.number,
                                        .status = race.status};
            Answer(QString("/races/%1").arg(race.id), WriteRecord(RaceDetailResponse{200, detail}));
        }
        Answer("/tournament/current-race", WriteRecord(specials));
    }

    /// Race 5, of two horses, which has been running for so many of its 100 seconds.
    void ServeLive(int seconds) {
        // Race 3 is there as something to go on to when race 5 is given up.
        Plan({{5, "LIVE", double(-seconds)}, {3, "RESULT"}});
        const qint64 now = GameServerTime::Instance()->Milliseconds();
        RaceProcess live;
        live.data.id = 5;
        // 1400 metres in 100 seconds are the 14 m/s that SendFrame uses.
        live.data.distance = 1400;
        live.data.current_time = now;
        live.data.start_at = live.data.real_start_at = now - seconds * 1000;
        live.data.end_at = live.data.start_at + 100'000;
        live.data.race_data.horses = {{.id = 11, .gate = "GATE_2"}, {.id = 12, .gate = "GATE_5"}};
        Answer("/races/5/live", WriteRecord(live));
        Answer("/races/5/prize", R"({"data":[{"race_position":1,"horse":{"id":12}}]})");
        Answer("/races/5/reveal-positions", R"({"data":{"winner":{"horse_id":12}}})");
    }
    /// The next two seconds, at 14 m/s.
    static void SendFrame() {
        // A frame covers two seconds in twenty steps of 100 ms. At race time 4.7 it is frame 2,
        // with steps from 4000 to 5900 ms, the first of them at 56 metres.
        SocketRaceData frame{.frame = int(RaceTime() / 2), .positions = {-1, -1}};
        QList<HorseStep> steps;
        for (int time = frame.frame * 2000; time < (frame.frame + 1) * 2000; time += 100)
            steps << HorseStep{.t = float(time), .v = 14, .mv = 18, .d = float(time) * 0.014f};
        // Both horses get the same steps and run level, so it doesn't matter which of them leads.
        frame.horseSteps = {steps, steps};
        Signals::Get<OnLiveRaceFrame>().Dispatch(frame, false);
    }

    /// Lets time pass, and notes what is shown meanwhile: "5 live", "6 result".
    QStringList Watch(double seconds) {
        QStringList shown;
        // Requests sent before this point are neither answered nor noted.
        std::size_t seen = game->http->sent.size();
        for (const double end = game->time->sinceStart + seconds; game->time->sinceStart < end;) {
            game->Frame(0.05);
            for (; seen < game->http->sent.size(); ++seen) {
                // A copy, with the size read anew in each round: an answer may make the game send
                // more, and the list then grows under the loop.
                const auto request = game->http->sent[seen];
                const QString path = request->Path();
                // Results and coming races are asked for under the same path and differ in this
                // parameter alone.
                const bool wantsResults =
                    QUrlQuery(QUrl(request->address)).queryItemValue("status") == "RESULT";
                if (path.endsWith("/races/list"))
                    request->Answer(200, WriteRecord(wantsResults ? results : scheduled));
                // The last two parts of the path are kept, so "/races/5/live" becomes "5 live".
                // Loading a race twice would note it twice, which is why the tests compare whole
                // lists.
                if (path.endsWith("/live") || path.endsWith("/result"))
                    shown << path.section('/', -2).replace('/', ' ');
            }
        }
        return shown;
    }
    QStringList Open() {
        App().LoadGameStream();
        return Watch(3);
    }
    QStringList Next() {
        // Ends the race at once instead of letting it run its time.
        Race().raceOver.Dispatch();
        return Watch(3);
    }
    static void Announce(int id, const QString& status) {
        Signals::Get<OnReloadRaceStreamRunTime>().Dispatch({id, {}, status});
    }

    RaceListResponse specials, scheduled, results;
};

TEST_F(BroadcastCycleTest, ResultsTakeTurnsWithoutTheHiddenOne) {
    // Race 2 differs from its neighbours in the three blanks within its name, and these keep it
    // off the screen. The turns go 3, 1 and back to 3.
    Plan({{3, "RESULT"}, {.id = 2, .status = "RESULT", .name = "Not   this"}, {1, "RESULT"}});
    EXPECT_EQ(Open(), QStringList{"3 result"});
    EXPECT_EQ(Next(), QStringList{"1 result"});
    EXPECT_EQ(Next(), QStringList{"3 result"});
    EXPECT_TRUE(game->world.scenes.IsLoaded("MainMenu"));
    EXPECT_FALSE(Shows("btnExit"));
}

TEST_F(BroadcastCycleTest, TheOldestRaceWorthJoiningIsShownLive) {
    // Race 1 has only 20 of its 100 seconds left, 2 has the blanks of a hidden race, 3 isn't
    // waiting yet and 4 is still 80 seconds away. That leaves 5 and 6, and the older one wins.
    Plan({{6, "WAITING", 30},
          {5, "WAITING", 65},
          {4, "WAITING", 80},
          {3, "SCHEDULING", 20},
          {.id = 2, .status = "LIVE", .startsIn = -10, .name = "a   b"},
          {1, "LIVE", -80}});
    EXPECT_EQ(Open(), QStringList{"5 live"});

    Announce(6, "LIVE");  // a live race isn't left for another
    EXPECT_EQ(Watch(3), QStringList());
}

TEST_F(BroadcastCycleTest, ARaceThatIsCalledOffGivesWayToTheNextWithoutAWord) {
    Plan({{5, "WAITING", 30}, {3, "RESULT"}});
    EXPECT_EQ(Open(), QStringList{"5 live"});
    // Race 5 must be out of the plan before its end is announced, or the broadcast could find it
    // again when it looks for the next.
    Plan({{3, "RESULT"}});
    Signals::Get<OnReloadListRunTime>().Dispatch({5, "WAITING", "CANCEL", "ADMIN"});
    EXPECT_EQ(Watch(5), QStringList{"3 result"});
    EXPECT_EQ(Popup(), "");
}

TEST_F(BroadcastCycleTest, ALiveRaceWhoseFramesStayAwayGivesWayToTheNext) {
    ServeLive(70);
    EXPECT_EQ(Open(), QStringList{"5 live"});
    // Race 5 had 30 seconds left and is still listed as LIVE, so the single entry also shows that
    // it isn't picked a second time.
    EXPECT_EQ(Watch(50), QStringList{"3 result"});
}

/// They don't hurry through what they have missed.
TEST_F(BroadcastCycleTest, AfterTheBackgroundTheHorsesAreWhereTheRaceIs) {
    ServeLive(4);
    Open();
    // Tells how many metres the leader is short of where 14 m/s would have put it: after 8 seconds
    // that is 112 metres.
    const auto behind = [this](double seconds) {
        SendFrame();
        Watch(seconds);
        return RaceTime() * 14 - Leader();
    };
    // Lets the horses settle into their run, so that the next call measures the ordinary lag.
    behind(2);
    const double usual = behind(2);

    game->world.Pause();
    // The frames keep arriving while the game stands still, 15 of two seconds each, which makes
    // the 30 seconds handed to the step after the pause.
    for (int i = 0; i < 15; ++i) {
        SendFrame();
        game->time->Pass(2);
    }
    game->world.Resume();
    game->world.Step(0, 30);
    // Seven metres are half a second of running. Horses that still had the pause to make up would
    // be some 420 metres behind.
    EXPECT_NEAR(behind(0.5), usual, 7);
}

TEST_F(BroadcastCycleTest, AResultGivesWayInTimeForTheIntroOfAnAnnouncedRace) {
    Plan({{1, "RESULT"}});
    Open();
    Plan({{2, "WAITING", 100}, {1, "RESULT"}});
    Announce(2, "WAITING");
    // After 29 seconds the race is still 71 away and the result stays; four seconds later, with 67
    // to go, its scene must have been loaded.
    EXPECT_EQ(Watch(29), QStringList());
    EXPECT_EQ(Watch(4), QStringList{"2 live"});
}

TEST_F(BroadcastCycleTest, WithNothingToShowItStillHearsOfARaceAndLoadsOneSceneForIt) {
    Plan({});
    EXPECT_EQ(Open(), QStringList());
    Plan({{2, "LIVE", 0}});
    Announce(2, "LIVE");
    // Comes before the first announcement has had a frame to take effect. A second scene would add
    // another "2 live" to the list.
    Announce(2, "LIVE");
    EXPECT_EQ(Watch(5), QStringList{"2 live"});
}

TEST_F(BroadcastCycleTest, TheDaysFirstSpecialRaceIsWaitedForOnlyOnceItIsWaitingItself) {
    Plan({{9, "SCHEDULING", 300, "1R"}, {1, "RESULT"}});
    EXPECT_EQ(Open(), QStringList{"1 result"});

    // The odd half second keeps the clock clear of a change of digit: five seconds later 85.5
    // remain, and the timer shows 85 of them.
    Plan({{9, "WAITING", 90.5, "1R"}, {1, "RESULT"}});
    Signals::Get<OnLoadSpecialRaceStatusRealTime>().Dispatch({9, {}, "WAITING"});
    EXPECT_EQ(Watch(5), QStringList());
    EXPECT_EQ(Read("txtTimer"), "00:01:25");
    // By now 23 seconds have passed and 67.5 remain, so the wait gives way to the race itself.
    EXPECT_EQ(Watch(18), QStringList{"9 live"});
}

TEST_F(BroadcastCycleTest, BetweenTwoSpecialRacesNothingElseIsShown) {
    Plan({{9, "LIVE", -5, "2R"}});
    EXPECT_EQ(Open(), QStringList{"9 live"});

    Plan({{10, "WAITING", 200, "3R"}, {2, "LIVE", 0}});
    EXPECT_EQ(Next(), QStringList());
    // The day comes from the answer set up at the start and narrows the request for special races.
    EXPECT_TRUE(game->http->Find("/tournament/current-race")->address.contains("dayOrder=DAY_2"));
    Announce(2, "LIVE");
    // Race 2 is live and announced, yet it must not fill the gap. Next has used three seconds, so
    // 72 are left here, and 67 after the following five, when race 10 is due.
    EXPECT_EQ(Watch(125), QStringList());
    EXPECT_EQ(Watch(5), QStringList{"10 live"});
}

TEST_F(BroadcastCycleTest, ASpecialRaceThatIsAllButOverDoesNotHoldItUp) {
    Plan({{9, "LIVE", -90, "2R"}});
    EXPECT_EQ(Open(), QStringList());
    // Without a number the race now counts among the ordinary results. At the start ten seconds of
    // it were left and Open has used three, so twelve more reach well past its end.
    Plan({{9, "RESULT"}});
    EXPECT_EQ(Watch(12), QStringList{"9 result"});
}

TEST_F(BroadcastCycleTest, AfterAFailedRequestItAsksAgainOnceTheServerIsThere) {
    Plan({{1, "RESULT"}});
    // The list still names race 1, but its details fail, so the broadcast knows of a race that it
    // can't show.
    Refuse("/races/1", 500);
    EXPECT_EQ(Open(), QStringList());
    Plan({{1, "RESULT"}});
    Signals::Get<OnServerUnreachable>().Dispatch();
    // The details are served again by now. Nothing may appear all the same until the server is
    // reported to be back.
    EXPECT_EQ(Watch(12), QStringList());
    Signals::Get<OnServerAnswered>().Dispatch();
    EXPECT_EQ(Watch(3), QStringList{"1 result"});
}

TEST_F(BroadcastCycleTest, TheDayIsLearntFromAGoodAnswerOnly) {
    StreamingManager& memory = *StreamingManager::Instance();
    // The body looks usable on purpose: the status alone has to rule it out, so neither the
    // callback nor the 3 may come through.
    Refuse("/tournament-event-day-info", 400, R"({"data":{"time_open":[{"total_race":3}]}})");
    memory.GetTimeOpenData(9, [] { ADD_FAILURE(); });
    Run(1);
    EXPECT_EQ(memory.TotalSpecialRace, -1);

    constexpr qint64 Day = 24 * 3600 * 1000;
    const qint64 now = game->time->UnixMilliseconds();
    TournamentStatusResponse week;
    week.data.time_open = {{now - Day, 4, "DAY_1"}, {now, 5, "DAY_2"}, {now + Day, 6, "DAY_3"}};
    memory.OnGetTournamentStatus(200, WriteRecord(week));
    // The middle entry bears the present time, so its 5 is taken and not the 4 or 6 of the days
    // around it.
    EXPECT_EQ(memory.TotalSpecialRace, 5);
}

/// The broadcast on a screen of its own, up to its first race.
struct BroadcastStart : GameTest, RaceViewer {
    BroadcastStart() {
        // Stored before the scene is loaded, because the sign-in there runs without anyone typing.
        BroadcastAccount{"tv@example.com", "hush"}.Store(*game->secrets);
        Answer("/user/check-white-list", "{}");
    }
    void Start() {
        game->world.scenes.Load("LoginStreaming");
        Run(2);
    }
    int Connections() const { return game->http->Count("/stomp/info"); }
};

TEST_F(BroadcastStart, ItSignsInWithoutKeepingOrLoggingAnything) {
    // Copied before the sign-in, so the account stored by the test belongs to both sides of the
    // comparison.
    const auto secrets = game->secrets->values;
    Start();
    EXPECT_EQ(Scene(), "LoadingStreaming");
    EXPECT_EQ(NetworkManager::Instance()->GameToken(), "token-7");
    EXPECT_EQ(game->secrets->values, secrets);
    EXPECT_FALSE(game->log.join(' ').contains("hush"));
    EXPECT_TRUE(game->http->Find("/assetbundles-for-nft-item")->address.endsWith("os=WINDOWS"));
}

TEST_F(BroadcastStart, EveryFailureOfTheSignInIsShownAndItStays) {
    // A 200 is among them as well: a good status alone doesn't make a sign-in.
    const std::pair<QString, int> failures[] = {{"/user/check-white-list", 400},
                                                {"/user/check-white-list", 503},
                                                {"/auth/mobile-login/present", 400},
                                                {"/auth/mobile-login/present", 200}};
    for (const auto& [path, status] : failures) {
        // Each case needs a game of its own, or the popup of the one before would satisfy the
        // check.
        Restart();
        Answer("/user/check-white-list", "{}");
        Refuse(path, status);
        Start();
        EXPECT_TRUE(Shows("messagePopup")) << status;
        EXPECT_EQ(Scene(), "LoginStreaming");
    }
}

TEST_F(BroadcastStart, AnExpiredSessionIsRenewedAsSoonAsTheServerAllows) {
    // The last number counts the sign-ins in all. A failing white list stops the renewal before it
    // signs in, which leaves the first and the final one. An answer without a token has cost a
    // request of its own, hence three.
    const std::tuple<QString, int, int> failures[] = {
        {"/user/check-white-list", 500, 2},
        {"/auth/mobile-login/present", 200, 3}};  // the latter without a token
    for (const auto& [path, status, signIns] : failures) {
        Restart();
        Answer("/user/check-white-list", "{}");
        Start();
        Refuse("/tournament/current-race", 403, R"({"code":403,"message":"Forbidden"})");
        Refuse(path, status, "{}");
        game->world.scenes.Load("GameStreaming");
        Run(5);
        EXPECT_EQ(Scene(), "LoginStreaming");
        EXPECT_EQ(Popup(), "");

        // Puts the usual answers back so that the next attempt can succeed; the white list has to
        // be added to them again.
        AnswerAsUsual();
        Answer("/user/check-white-list", "{}");
        Run(30);
        EXPECT_EQ(Scene(), "LoadingStreaming") << status;
        EXPECT_EQ(NetworkManager::Instance()->GameToken(), "token-7");
        EXPECT_EQ(game->http->Count("/auth/mobile-login/present"), signIns);
        EXPECT_TRUE(Broadcast::Is(Broadcast::Alone));
    }
}

TEST_F(BroadcastStart, ARenewalThatIsRefusedIsNotRepeated) {
    Start();
    Refuse("/tournament/current-race", 401,
           R"({"message":"Your account is currently logged onto another device"})");
    Refuse("/auth/mobile-login/present", 400);
    game->world.scenes.Load("GameStreaming");
    // Longer than the 30 seconds in which the test above sees a renewal tried again, so a repeat
    // would show up here.
    Run(40);
    EXPECT_TRUE(Shows("messagePopup"));
    // The first sign-in and the refused renewal.
    EXPECT_EQ(game->http->Count("/auth/mobile-login/present"), 2);
}

TEST_F(BroadcastStart, ItWaitsFifteenSecondsForItsBundles) {
    Answer("/assetbundles-for-nft-item",
           R"({"data":[{"file_name":"slow","url":"https://files.example/slow"}]})");
    Start();
    // Start has already used two seconds, so this makes 14 and the connection must still wait;
    // three more go past the fifteen.
    Run(12);
    EXPECT_EQ(Connections(), 0);
    Run(3);
    EXPECT_EQ(Connections(), 1);
}

TEST_F(BroadcastStart, AContentListWithoutAnAnswerIsDoneWithout) {
    game->http->Never("/assetbundles-for-nft-item");
    Start();
    game->http->Find("/assetbundles-for-nft-item")->Fail();
    Run(1);
    EXPECT_GE(Connections(), 1);
    // The failed request isn't sent again.
    EXPECT_EQ(game->http->Count("/assetbundles-for-nft-item"), 1);
}

TEST_F(BroadcastStart, AStalledSceneBeginsAgain) {
    Start();
    // The scene that begins again has the same name, so the name can't tell. The reference can: it
    // becomes empty once the old scene's objects are gone.
    const Ref<Object> loading = game->world.scenes.Active().Roots().front();
    Run(30);
    EXPECT_FALSE(loading);

    game->world.scenes.Load("GameStreaming");  // whose list of races never comes
    Run(29);
    EXPECT_EQ(Scene(), "GameStreaming");
    Run(2);
    EXPECT_EQ(Scene(), "LoadingStreaming");
}

TEST_F(BroadcastStart, ARaceWhoseStepsAreRefusedGivesWayAlsoWhenTheConnectionComesMeanwhile) {
    Start();
    game->files->configuration["api_key.txt"] = "key";
    const qint64 now = GameServerTime::Instance()->Milliseconds();
    RaceDetailData race{.id = 9, .start_at = now - 10'000, .end_at = now + 90'000, .special_race = true};
    race.status = "LIVE";
    RaceProcess live;
    live.data.id = 9;
    live.data.distance = 1400;
    live.data.current_time = now;
    live.data.start_at = live.data.real_start_at = race.start_at;
    live.data.end_at = race.end_at;
    Answer("/tournament/current-race", R"({"data":{"records":[{"id":9,"race_no":"1R","status":"LIVE"}]}})");
    const QByteArray standing = WriteRecord(RaceDetailResponse{200, race});
    Answer("/races/9", standing);
    Answer("/races/9/live", WriteRecord(live));
    game->world.scenes.Load("GameStreaming");
    Run(3);
    const auto steps = game->http->Find("/race/9/race-data");
    ASSERT_TRUE(steps);
    // From here on the race's details are held back, so that the refusal and the new connection
    // can both be waiting for them at once.
    game->http->Never("/races/9");
    steps->Answer(400);
    const auto first = game->http->Find("/races/9");
    Signals::Get<OnSocketConnectedSignal>().Dispatch();
    // Two requests for the same race are open, one from either cause. The answer to one must not
    // undo what the other has led to, and the race must still be given up.
    for (const auto& request : {first, game->http->Find("/races/9")}) request->Answer(200, standing);
    Run(2);
    EXPECT_EQ(Scene(), "LoadingStreaming");
}

TEST_F(BroadcastStart, NoSceneLastsLongerThanSixMinutesWhileTheServerIsThere) {
    Start();
    Answer("/tournament/current-race",
           R"({"data":{"records":[{"id":9,"race_no":"1R","status":"WAITING"}]}})");
    Answer("/races/9", R"({"data":{"id":9,"special_race":true,"start_at":1700009000000}})");
    game->world.scenes.Load("GameStreaming");
    // Reports the server as present in each second, since the limit applies while it is there.
    const auto pass = [this](int seconds) {
        for (; seconds > 0; --seconds) {
            Signals::Get<OnServerAnswered>().Dispatch();
            game->Frame(1);
        }
    };
    pass(355);
    EXPECT_TRUE(Shows("txtTimer"));
    // 355 seconds were still within the six minutes; these ten bring it to 365, past the 360.
    pass(10);
    EXPECT_EQ(Scene(), "LoadingStreaming");
}

}  // namespace
