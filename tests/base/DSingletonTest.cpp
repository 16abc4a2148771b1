/*
 * Checks which manager survives when one scene after another brings its own. Define() registers a
 * scene that builds a manager, LoadAndName() loads it, runs one frame and tells whose manager is
 * now the instance, and Managers() counts those left. The name of the scene's root object serves
 * as the mark of where a manager came from.
 */
#include "base/DSingleton.h"

#include <gtest/gtest.h>

#include "support/TestGame.h"

using namespace Trovenna;

namespace {

struct Manager : DSingleton<Manager> {
    void OnUpdate() override { ++updates; }
    int updates = 0;
};

/// Every scene brings its own manager, under a parent or bound to the scene where that is asked for.
struct DSingletonTest : testing::Test {
    void Define(const QString& name, bool bound = false, bool below = false) {
        // The scene is built later, when it is loaded, so the arguments are captured by value;
        // references would be dangling by then.
        game.world.scenes.Define(name, [=](Scene& scene) {
            Object& root = scene.Add(name);
            (below ? root.AddChild("manager") : root).Add<Manager>().m_IsNeedDestroy = bound;
        });
    }
    QString LoadAndName(const QString& scene) {
        game.world.scenes.Load(scene);
        game.Frame();
        Object& owner = Manager::Instance()->Owner();
        // A manager below a parent sits on an object called "manager" in whichever scene it is, so
        // the parent's name is taken to identify the scene.
        return owner.Parent() ? owner.Parent()->Name() : owner.Name();
    }
    int Managers() { return int(game.world.FindAll<Manager>().size()); }
    TestGame game;
};

}  // namespace

TEST_F(DSingletonTest, TheFirstManagerStaysAndLaterOnesGo) {
    EXPECT_EQ(Manager::Instance(), nullptr);
    Define("Splash");
    Define("Menu");
    EXPECT_EQ(LoadAndName("Splash"), "Splash");
    EXPECT_EQ(LoadAndName("Menu"), "Splash");
    EXPECT_EQ(Managers(), 1);
    // Each of the two loads ran one frame. A count of 2 shows that the first manager lived through
    // both and was not replaced by a new one.
    EXPECT_EQ(Manager::Instance()->updates, 2);
}

TEST_F(DSingletonTest, AManagerOfItsSceneGivesWayToTheNextOne) {
    Define("Bound", true);
    // This manager is not bound to its scene, but it has a parent, and that alone makes it give
    // way to the one from Menu.
    Define("Below", false, true);
    Define("Menu");
    EXPECT_EQ(LoadAndName("Bound"), "Bound");
    EXPECT_EQ(LoadAndName("Below"), "Below");
    EXPECT_EQ(LoadAndName("Menu"), "Menu");
    EXPECT_EQ(Managers(), 1);
}

TEST_F(DSingletonTest, AManagerIsFoundBeforeItIsCreatedAndStaysAllTheSame) {
    struct EarlyBird : Component {
        void OnCreated() override { found = Manager::Instance(); }
        Ref<Manager> found;
    };
    game.world.scenes.Define("Splash", [](Scene& scene) {
        // The object "early" is added first, so its OnCreated() asks for the manager before the
        // manager's own creation has run. Being found that early must not cost the manager its
        // place when Menu is loaded.
        scene.Add("early").Add<EarlyBird>();
        scene.Add("Splash").Add<Manager>();
    });
    game.world.scenes.Load("Splash");
    game.Frame();
    EXPECT_TRUE(game.world.FindActive<EarlyBird>()->found);
    Define("Menu");
    EXPECT_EQ(LoadAndName("Menu"), "Splash");
    EXPECT_EQ(Managers(), 1);
}
