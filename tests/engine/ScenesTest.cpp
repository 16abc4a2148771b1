/*
 * Checks how scenes are loaded, held back, added and unloaded, and how fast time runs in them.
 * Both scenes are defined with a builder that adds one object with a marker, so the number of
 * markers in the world tells which objects were built and which were left. A load is only asked
 * for at first and takes effect while the game runs, which is why the tests step the game before
 * they look.
 */
#include "engine/objects/Scenes.h"

#include <gtest/gtest.h>

#include "support/TestGame.h"

using namespace engine;

namespace {

struct Marker : Component {};

struct ScenesTest : testing::Test {
    ScenesTest() {
        for (const char* name : {"Menu", "Race"})
            scenes.Define(name, [](Scene& scene) { scene.Add("marker").Add<Marker>(); });
    }
    int Markers() { return int(game.world.FindAll<Marker>().size()); }
    TestGame game;
    // Refers into `game`, which must stay declared above it, since members are initialised in the
    // order of their declaration.
    Scenes& scenes = game.world.scenes;
};

}  // namespace

TEST_F(ScenesTest, LoadingReplacesWhatIsLoadedExceptPersistentObjects) {
    scenes.Load("Menu");
    game.Frame();
    const Ref<Marker> kept = game.world.FindActive<Marker>();
    kept->Owner().KeepAcrossScenes();
    // Not marked to be kept, so it goes with Menu. The marker that was kept and the one of Race
    // make the 2 expected below.
    scenes.Active().Add("second").Add<Marker>();

    scenes.Load("Race");
    game.Frame();
    EXPECT_EQ(scenes.Active().Name(), "Race");
    EXPECT_FALSE(scenes.IsLoaded("Menu"));
    EXPECT_TRUE(kept);
    EXPECT_EQ(Markers(), 2);
}

TEST_F(ScenesTest, HeldScenesWaitWithoutBlockingOthers) {
    auto held = scenes.Load("Race");
    held->HoldActivation();
    game.Run(2);
    EXPECT_DOUBLE_EQ(held->Progress(), 0.9);
    EXPECT_FALSE(held->IsDone());

    scenes.Load("Menu");
    game.Frame();
    EXPECT_EQ(scenes.Active().Name(), "Menu");

    int markersAtCompletion = 0;
    // Counts at the moment of completion: 1 means that the object of Race is already built and
    // that of Menu already gone.
    held->completed = {&game.owner, [&] { markersAtCompletion = Markers(); }};
    held->AllowActivation();
    game.Frame();
    EXPECT_EQ(scenes.Active().Name(), "Race");
    EXPECT_EQ(markersAtCompletion, 1);
}

TEST_F(ScenesTest, AdditiveScenesComeAndGoBesideTheActiveOne) {
    scenes.Load("Menu");
    scenes.Load("Race", LoadMode::Additive);
    game.Frame();
    EXPECT_EQ(scenes.Active().Name(), "Menu");
    EXPECT_EQ(Markers(), 2);
    // Race is unloaded while it is the active scene, so the active role has to fall back to Menu.
    scenes.SetActive("Race");
    scenes.Unload("Race");
    game.Frame();
    EXPECT_EQ(scenes.Active().Name(), "Menu");
    EXPECT_EQ(Markers(), 1);
}

TEST_F(ScenesTest, EachSceneHasItsOwnTime) {
    struct Stepper : Component {
        void OnFixedStep() override { ++steps; }
        int steps = 0;
    };
    scenes.Load("Menu");
    scenes.Load("Race", LoadMode::Additive);
    game.Frame();
    GameClock& race = scenes.Find("Race")->Clock();
    GameClock& menu = scenes.Find("Menu")->Clock();
    Stepper& stepper = scenes.Find("Race")->Add("stepper").Add<Stepper>();
    race.SetFixedStep(0.1);
    race.SetScale(0.1);
    const double raceStart = race.Now();
    const double menuStart = menu.Now();
    game.Run(10);
    // At a scale of 0.1, ten seconds of the game are one second for Race, which holds ten fixed
    // steps of 0.1. Menu keeps its full pace.
    EXPECT_NEAR(race.Now() - raceStart, 1, 0.01);
    EXPECT_NEAR(menu.Now() - menuStart, 10, 0.1);
    EXPECT_NEAR(stepper.steps, 10, 1);
}
