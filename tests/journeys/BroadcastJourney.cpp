/*
 * Lets the game show races without a player, against the real server, and checks that the winners
 * shown are the server's. A test starts either the broadcast scene on its own or the menu with a
 * race stream beside it, then calls WatchARace once for each race. The game's clock starts at the
 * fixture's time.
 */
#include "app/GameScenes.h"
#include "core/GameApp.h"
#include "journeys/ServedGame.h"
#include "race/broadcast/BroadcastAccount.h"
#include "race/ui/result/WinnerPanel.h"
#include "support/RaceViewer.h"

using namespace Trovenna;

namespace {

/// Races that nobody chooses, from the real server.
struct BroadcastJourney : ServedGame, Player, RaceViewer {
    static constexpr double Frame = 0.1;

    BroadcastJourney() {
        DefineScenes(game.world.scenes);
        game.time->unixAtStart = clock.Now();
    }

    void StartAlone() {
        BroadcastAccount{server::SampleData::BroadcastEmail, server::SampleData::Password}.Store(
            *game.secrets);
        game.files->configuration["api_key.txt"] = ApiKey;
        game.world.scenes.Load("LoginStreaming");
    }
    void StartInTheMenu() {
        // The stored sign-in takes the place of the form, so the splash scene goes on to the menu
        // by itself.
        game.secrets->values["tn_login_info"] = QJsonDocument(SignIn().Data().toObject()).toJson();
        game.world.scenes.Load("SplashScene");
        ASSERT_TRUE(PlayUntil([&] { return game.world.scenes.IsLoaded("MainMenu"); }));
        GameApp::Instance()->LoadGameStream();
    }

    /// Up to the next winner, who must be the server's; then until its scene is left. Gives the race.
    int WatchARace() {
        // Throws, since the ASSERT macros can't be used in a function that returns a value.
        if (!PlayUntil([] { return Seen<WinnerPanel>(); }, 600, Frame))
            throw std::runtime_error("No race was won");
        const server::Race race = State().races.Find(Race().RaceData().id).value();
        const QList<server::Entry> outcome =
            server::RaceResults::Outcome(race, *server->World().runs.Of(race));
        EXPECT_EQ(Race().Winner()->Data->RaceData->id, outcome.first().horseId);
        shownLive += Race().IsLive();
        EXPECT_EQ(GatesOnTheBoard().value(0), outcome.first().gate);
        // Without this wait the next call would take the same panel for the next race's winner.
        EXPECT_TRUE(PlayUntil([] { return !Seen<WinnerPanel>(); }, 10, Frame));
        return race.id;
    }
    void AwaitTheGallop() {
        ASSERT_TRUE(PlayUntil([] { return HasStarted() && Leader() > 100; }, 300, Frame));
    }

    int shownLive = 0;
};

TEST_F(BroadcastJourney, ShowsThreeRacesInARowUntouchedAcrossACutConnection) {
    StartAlone();
    QSet<int> races{WatchARace()};

    AwaitTheGallop();
    Order("/socket/drop");
    // After the cut, three requests for the current race fail as well.
    Order("/answers", R"({"path": "/tournament/current-race", "drop": true, "times": 3})");
    races << WatchARace() << WatchARace();
    EXPECT_EQ(races.size(), 3);
    EXPECT_GT(shownLive, 0);
    EXPECT_EQ(Popup(), "");
}

TEST_F(BroadcastJourney, WithoutAnAccountItSaysSoAndStays) {
    game.world.scenes.Load("LoginStreaming");
    Play(40, 0.5);
    EXPECT_EQ(Scene(), "LoginStreaming");
    EXPECT_TRUE(Shows("messagePopup"));
}

TEST_F(BroadcastJourney, TheMenuShowsOneRaceAfterAnotherAndKeepsItsOwnPace) {
    StartInTheMenu();
    // The instance is checked first, as there may be no race yet whose clock could be read.
    const auto isSlow = [] { return GameController::Instance() && Race().Clock().Scale() < 1; };
    ASSERT_TRUE(PlayUntil(isSlow, 600, Frame));
    const GameClock& menu = game.world.scenes.Find("MainMenu")->Clock();
    const double before = menu.Now();
    // While the race runs in slow motion, one second must still be one second on the menu's clock.
    Play(1);
    EXPECT_NEAR(menu.Now() - before, 1, 0.05);

    const int first = WatchARace();
    EXPECT_NE(WatchARace(), first);
    EXPECT_TRUE(game.world.scenes.IsLoaded("MainMenu"));
}

}  // namespace
