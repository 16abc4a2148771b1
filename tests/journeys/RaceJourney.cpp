/*
 * Watches races from the intro to the end panel and compares the picture with the server's own run
 * of the same race. Hold makes a race and keeps it in the fixture, where RaceTime, Outcome and Lag
 * read it, so it has to come first. Enter then goes into the scene, and Watch does both and waits
 * for the horses. A test can be early, late or after the finish, depending on startsIn, and can
 * make the server answer slowly, with errors or not at all. Sees ends a test by an exception when
 * something doesn't happen, so its result need not be checked.
 */
#include <gmock/gmock.h>

#include "app/GameScenes.h"
#include "core/GameApp.h"
#include "engine/data/Record.h"
#include "journeys/ServedGame.h"
#include "kit/GameConstant.h"
#include "race/ui/intro/HorseShowUpPanel.h"
#include "race/ui/result/WinnerPanel.h"
#include "race/ui/waiting/WaitingPanel.h"
#include "routes/HubRoutes.h"
#include "support/RaceViewer.h"

using namespace Trovenna;

namespace {

/// Races as the real server runs them, watched from the intro to the result.
struct RaceJourney : ServedGame, Player, RaceViewer {
    // Twenty frames a second. A wait can notice something up to a frame late, which the tolerances
    // below allow for.
    static constexpr double Frame = 0.05;

    void SetUp() override {
        const QJsonObject signIn = SignIn().Data().toObject();
        // The sign-in has to be stored before the splash scene loads, since that scene leads on to
        // the menu with it.
        game.secrets->values["tn_login_info"] = QString::fromUtf8(QJsonDocument(signIn).toJson());
        DefineScenes(game.world.scenes);
        game.world.scenes.Load("SplashScene");
        Sees([] { return Scene() == "MainMenu"; });
        Play(2, Frame);
    }

    /// Gives the seconds that it took.
    template <class Condition>
    double Sees(Condition condition, double most = 200) {
        // Measured by the game's own time, so the result doesn't depend on how fast the test runs.
        const double began = game.time->sinceStart;
        if (!PlayUntil(condition, most, Frame)) throw std::runtime_error("It never came to that");
        return game.time->sinceStart - began;
    }
    // Presses without waiting for the button to become usable, then plays half a second for the
    // effect to show.
    void Tap(const QString& button) {
        Press(button);
        Play(0.5, Frame);
    }

    void Hold(const QByteArray& wish) {
        // A copy of the race as it was made. What the server changes later doesn't show in it.
        race = State().races.Find(Call("POST", "/control/races/new", wish).Json()["id"].toInt()).value();
    }
    /// Goes into the race as the hub does, and waits for its scene.
    void Enter() {
        const QByteArray detail = Get("/races/" + QString::number(race.id)).text;
        // The scene takes its race from here, so it has to be set before the change of scene.
        GameApp::Instance()->CurrentRaceDetailData =
            std::make_shared<RaceDetailData>(ReadRecord<RaceDetailResponse>(detail).data);
        GameApp::Instance()->ChangeScene("Game");
        Sees([] { return Scene() == "Game"; });
    }
    void Watch(const QByteArray& wish) {
        Hold(wish);
        Enter();
        // The scene alone isn't enough: the horses are made a little later, and tests read them by
        // their index.
        Sees([] { return Race().GetAmountHorsesInCurrentRace() > 0 && !IsBusy(); });
    }

    // Negative before the gates open: -71 means 71 seconds to go.
    double RaceTime() const { return double(clock.Now() - race.GatesOpenAt()) / 1000; }
    QList<server::Entry> Outcome() {
        // Worked out from the server's run, in the order of finishing, so the winner comes first.
        return server::RaceResults::Outcome(race, *server->World().runs.Of(race));
    }
    QList<int> GatesInOrder() {
        QList<int> gates;
        for (const server::Entry& entry : Outcome()) gates << entry.gate;
        return gates;
    }
    /// How many seconds the picture is behind the race.
    double Lag() {
        const auto run = server->World().runs.Of(race);
        const auto& steps = run->Runners().first().steps;
        const float shown = Race().Horses[0]->Position().z();
        // Finds the first step at which the server's runner had come as far as the horse on the
        // screen. Steps are a tenth of a second apart: if it is step 120, the picture shows 12.0
        // seconds, and at a race time of 12.6 it is 0.6 behind. The first runner and Horses[0]
        // have to be the same horse.
        const auto step = std::ranges::lower_bound(steps, shown, {}, &server::RaceRun::Step::distance);
        return RaceTime() - double(step - steps.begin()) / 10;
    }

    server::Race race;
};

}  // namespace

TEST_F(RaceJourney, AFinishedRaceFromItsIntroToItsEndPanel) {
    Hold(R"({"startsIn": -300, "horses": 3})");
    const server::Horse winner = State().horses.Find(Outcome().first().horseId).value();
    // The slow answer keeps the label at LIVE long enough to be seen before it turns to REPLAY. It
    // has to be ordered before Enter asks for it.
    Order("/answers", R"({"path": "/races/)" + QByteArray::number(race.id) + R"(/live", "delay": 300})");
    Enter();
    Sees([] { return Read("txtRaceStatus") == "LIVE"; });
    Sees([] { return Read("txtRaceStatus") == "REPLAY"; });
    Sees([] { return Seen<HorseShowUpPanel>(); });
    for (const int count : {3, 2, 1}) Sees([=] { return Count() == count; });
    EXPECT_EQ(Read("txtRaceDistance"), "1200 m");

    Sees(HasStarted);
    // Sees gives the seconds since the start, so the picture's time to 0 m is held against the
    // winner's time, which the server keeps in milliseconds.
    EXPECT_NEAR(Sees([] { return Read("txtRaceDistance") == "0 m"; }), Outcome().first().time / 1000., 0.25);
    Sees([] { return Race().Clock().Scale() == 0.1; });
    Sees([] { return Shows("panelPrize"); });
    Sees([] { return Seen<WinnerPanel>(); });
    // Only the end of the label is compared, as something may stand before the name.
    EXPECT_EQ(Read("txtHorseName").right(winner.name.size()), winner.name);
    // The moment lies just after this race's start, so that the race itself is among those
    // counted.
    const server::Career career =
        State().races.CareerOf(server::Races::Rivals::Horses, winner.id, race.startAt + 1);
    EXPECT_EQ(
        Read("txtCareer"),
        QString("%1 %2/%3/%4").arg(career.races).arg(career.first).arg(career.second).arg(career.third));
    EXPECT_NEAR(Sees([] { return Shows("btnReplay"); }), 5, 0.1);
}

TEST_F(RaceJourney, ARaceThatIsCalledOffLeadsBackToThePlayersList) {
    Hold(R"({"startsIn": 100, "player": "ana@trovenna.example"})");
    const QByteArray id = QByteArray::number(race.id);
    const auto detail = ReadRecord<RaceDetailResponse>(Get("/races/" + id).text).data;
    // Opened from the player's own list on purpose: the way back must lead there and not to the
    // hub's first list.
    Tap("m_btnYourRace");
    Sees([] { return Read("txtTitle") == "MY RACES"; });
    Show<OnShowMainMenuRaceDetailWindow>({detail, false, true});
    Play(1, Frame);
    Tap("bar.btnView");
    Sees([] { return Scene() == "Game" && Seen<WaitingPanel>(); });

    Order("/races/" + id + "/cancel", "{}");
    Sees([] { return Message().startsWith("Warning: The race has been canceled by Admin."); });
    Tap("m_btnOk");
    Sees([] { return Scene() == "MainMenu"; });
    Play(2, Frame);
    EXPECT_EQ(Read("txtTitle"), "MY RACES");
}

TEST_F(RaceJourney, AFullLiveRaceWithThePlayersHorse) {
    Watch(R"({"startsIn": 83, "player": "ana@trovenna.example"})");
    // 83 seconds ahead leaves time to see the countdown pass 01:20 before the waiting panel goes.
    Sees([] { return Read("txtStartingTime") == "01:20"; });
    Sees([] { return !Seen<WaitingPanel>(); });
    EXPECT_NEAR(RaceTime(), -71, 0.3);  // it has just turned to 01:10
    Sees([] { return Seen<HorseShowUpPanel>(); });
    Sees(HasStarted);
    EXPECT_NEAR(RaceTime(), 0, 0.3);

    Sees([] { return Race().NumberFinish() == 12; });
    // The board must list the gates in the same order as the server's result.
    EXPECT_EQ(GatesOnTheBoard(), GatesInOrder());
    const int ana = State().accounts.FindByEmail(server::SampleData::Email)->id;
    // Exactly the player's own horses are written in green, so all twelve places are checked for
    // having the colour or not.
    for (int place = 0; place < 12; ++place)
        EXPECT_EQ(Board()[place]->_textHorseName.Colour() == GameConstant::COLOR_GREEN_LIGHT,
                  Outcome()[place].ownerId == ana);

    Sees([] { return Race().Clock().Scale() == 0.1; }, 2);
    Sees([] { return Race().IsShowEnd(); });
    EXPECT_EQ(Race().Winner()->Data->RaceData->id, Outcome().first().horseId);
}

TEST_F(RaceJourney, JoiningASpecialRaceTwelveSecondsLate) {
    Watch(R"({"startsIn": -10.4, "special": true})");
    Sees(
        [] {
            // Checked in every frame of the wait, so the intro may not appear even briefly. The
            // leader has only 3 seconds to get past 100 m, which asks for a jump into the running
            // race.
            EXPECT_FALSE(Seen<HorseShowUpPanel>());
            return Leader() > 100;
        },
        3);
    Play(0.5, Frame);
    EXPECT_LT(Lag(), 1);
}

TEST_F(RaceJourney, JoiningAfterTheFirstFinish) {
    Hold(R"({"startsIn": -60})");
    // Stays outside until half a second after the winner's time, so the scene opens on a race that
    // already has a winner.
    Sees([this] { return RaceTime() > Outcome().first().time / 1000. + 0.5; });
    Enter();
    Sees([] { return Race().Winner(); });
    // Remembered to show that the winner stays where it was first seen until the end panel comes.
    const QVector3D spot = Race().Winner()->Position();
    Sees([] { return Race().IsShowEnd(); });
    EXPECT_EQ(Race().Winner()->Data->RaceData->id, Outcome().first().horseId);
    EXPECT_EQ(Race().Winner()->Position(), spot);
}

TEST_F(RaceJourney, SkippingThroughARainyJackpotRaceOnTheGalaxyRoad) {
    Watch(R"({"startsIn": -300, "course": "GALAXY ROAD", "weather": "RAINY", "jackpot": true})");
    EXPECT_EQ(Race().GetTotalIntroDurations(), 77);
    EXPECT_TRUE(Race().HasWeather());
    EXPECT_TRUE(std::ranges::any_of(Race().Horses, [](const BaseHorseController* horse) {
        return !horse->HorseDetail()->weapon_items_equipped.isEmpty();
    }));
    Tap("btnSkipIntro");
    EXPECT_TRUE(HasStarted());
    // Each tap moves on one level, and after three it is round again. Ending on High leaves a
    // choice for the replay to keep.
    for (const char* level : {"High", "Low", "Normal", "High"}) {
        Tap("btnSetting");
        EXPECT_EQ(Read("txtGraphic"), level);
    }
    // The same button goes further each time: first to the start, now to the highlight near 905 m,
    // and then to the end.
    Tap("btnSkipIntro");
    EXPECT_NEAR(Leader(), 905, 5);
    EXPECT_TRUE(Race().IsHighlightRaceMode);
    Tap("btnSkipIntro");
    Sees([] { return Race().IsShowEnd(); }, 6);

    Press("btnReplay");
    Sees([] { return !Race().IsShowEnd() && Read("txtGraphic") == "High"; });
}

TEST_F(RaceJourney, AResultThatTheServerFailsToGive) {
    Hold(R"({"startsIn": -300})");
    // Ordered before Enter, so that the first request for the result already fails.
    Order("/answers", R"({"path": "/races/)" + QByteArray::number(race.id) + R"(/result", "status": 500})");
    Enter();
    Sees([] { return Shows("btnBack"); });
    EXPECT_EQ(Error(), "Disconnect, please try again!");
    Press("btnBack");
    Sees([] { return Scene() == "MainMenu"; });
}

TEST_F(RaceJourney, ALiveRaceGoesOnAfterALostConnectionAndTheBackground) {
    Watch(R"({"startsIn": 3})");
    Sees([this] { return RaceTime() > 3; });
    // The failing answers come first and the drop second. The other way round, the game could be
    // connected again before its loss was noticed.
    Order("/answers", R"({"path": "/stomp/info", "status": 500, "times": 1000})");
    Order("/socket/drop");
    Sees([] { return Shows("btnReload"); }, 12);
    EXPECT_EQ(Error(),
              "We were unable to connect to the game.\nPlease verify your connection and try again.");
    EXPECT_TRUE(Shows("btnQuit"));
    // With the failing answers gone the game has to recover by itself: btnReload is never pressed.
    Call("DELETE", "/control/answers");
    Sees([] { return !IsBusy(); }, 30);
    Play(5, Frame);
    EXPECT_FALSE(Shows("btnReload"));
    EXPECT_LT(Lag(), 1.2);

    // Eight seconds away would leave the picture that far behind, so a lag below 1.5 shows that it
    // has caught up.
    game.Background(8);
    Pass(8);
    Play(1, Frame);
    EXPECT_EQ(Popup(), "PopupQuitRace");
    EXPECT_LT(Lag(), 1.5);
    // Declining to quit must leave the race running to its proper order at the finish.
    Tap("m_btnCancel");
    Sees([] { return Race().NumberFinish() == 12; });
    EXPECT_EQ(GatesOnTheBoard(), GatesInOrder());
}
