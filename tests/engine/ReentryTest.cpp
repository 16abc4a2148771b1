// What hooks may do to the world while it is in the middle of something.
#include <gtest/gtest.h>

#include "engine/Hooked.h"
#include "engine/controls/List.h"
#include "engine/controls/Text.h"
#include "support/TestGame.h"

using namespace engine;

namespace {

// Loads an empty scene and runs a frame, so that tests begin with the load completed. Having a
// name, the scene can be loaded again, which is how a test leaves the current one.
struct ReentryTest : testing::Test {
    ReentryTest() {
        scenes.Define("Menu", [](Scene&) {});
        scenes.Load("Menu");
        game.Frame();
    }
    Hooked& Make(Object& parent) { return parent.AddChild("child").Add<Hooked>(); }

    TestGame game;
    Scenes& scenes = game.world.scenes;
};

// Two objects are born in a hook of the scene being left. The first goes with the scene without
// having been created; the second is moved out in time and is enabled once, after the change.
TEST_F(ReentryTest, WhatIsMadeInASceneThatIsBeingLeftGoesWithItUnseen) {
    Ref<Hooked> late, rescued;
    game.Add<Hooked>().onDisabled = [&] {
        late = &game.Add<Hooked>();
        EXPECT_EQ(late->created, 0);
        rescued = &game.Add<Hooked>();
        rescued->Owner().KeepAcrossScenes();
    };
    scenes.Load("Menu");
    game.Run(0.1);
    EXPECT_FALSE(late);
    ASSERT_TRUE(rescued);
    EXPECT_EQ(rescued->enabled, 1);
}

TEST_F(ReentryTest, WhatIsMovedBelowADestroyedObjectGoesWithItInOrder) {
    Object& doomed = scenes.Active().Add("doomed");
    Hooked& moved = game.Add<Hooked>();
    int farewells = 0;
    // One function serves both hooks, so 2 stands for one disabling and one destroying.
    moved.onDisabled = moved.onDestroyed = [&] { ++farewells; };
    doomed.Destroy();
    // Below a destroyed parent an object counts as destroyed at once, but its hooks still come
    // with the frame, as for the one born there.
    moved.Owner().SetParent(&doomed);
    const Ref<Hooked> born = &Make(doomed);
    EXPECT_TRUE(moved.IsDestroyed());
    game.Run(0.1);
    EXPECT_EQ(farewells, 2);
    EXPECT_FALSE(born);
}

TEST_F(ReentryTest, ADestroyedObjectStaysPutAndNothingGoesBelowItself) {
    Object& root = scenes.Active().Add("root");
    Object& elsewhere = scenes.Active().Add("elsewhere");
    int farewells = 0;
    for (int i = 0; i < 3; ++i) {
        Hooked& child = Make(root);
        // Tries to escape during its own destruction. The move must be refused, or the child would
        // miss its last hook or turn up elsewhere.
        child.onDisabled = [&] { child.Owner().SetParent(&elsewhere); };
        child.onDestroyed = [&] { ++farewells; };
    }
    // Would make a ring of parent and child, so it has no effect and the root remains without a
    // parent.
    root.SetParent(root.Child(0));
    EXPECT_EQ(root.Parent(), nullptr);
    root.Destroy();
    game.Run(0.1);
    EXPECT_EQ(farewells, 3);
    EXPECT_EQ(elsewhere.ChildCount(), 0);
}

// Each child moves to the end while its parent is walking through the children. With a plain index
// over a, b, c the first move gives b, c, a; index 1 is then c, and b would be passed over.
TEST_F(ReentryTest, ReorderingInAHookSkipsNoSibling) {
    Object& root = scenes.Active().Add("root");
    // Hidden first, so that the hooks of all three wait for the one SetActive(true) below.
    root.SetActive(false);
    for (int i = 0; i < 3; ++i) {
        Hooked& child = Make(root);
        child.onCreated = child.onEnabled = [&] { child.Owner().MoveLast(); };
    }
    root.SetActive(true);
    for (Hooked* child : root.GetAllInChildren<Hooked>()) EXPECT_EQ(child->enabled, 1);
}

TEST_F(ReentryTest, WhatABuilderShowsOrHidesGetsItsHooksAtTheEnd) {
    Hooked& shown = game.Add<Hooked>();
    Hooked& hidden = game.Add<Hooked>();
    hidden.Owner().SetActive(false);
    // The builder changes objects outside the tree it builds. Their hooks may be held back with
    // the others but must not be lost.
    scenes.Active().Add("built", [&](Object&) {
        shown.Owner().SetActive(false);
        hidden.Owner().SetActive(true);
    });
    EXPECT_EQ(shown.disabled, 1);
    // Once when it was added and once for being shown again.
    EXPECT_EQ(hidden.enabled, 2);
}

// Adding a component from OnCreated sets off hooks for the same object. These must not enable the
// component that is still in its own OnCreated; its turn comes once, afterwards.
TEST_F(ReentryTest, NobodyIsEnabledInTheMiddleOfBeingCreated) {
    Object& root = scenes.Active().Add("root", [](Object& object) {
        Hooked& hooked = object.Add<Hooked>();
        hooked.onCreated = [&] {
            object.Add<Component>();
            EXPECT_EQ(hooked.enabled, 0);
        };
    });
    EXPECT_EQ(root.Get<Hooked>()->enabled, 1);
}

TEST_F(ReentryTest, WhatLeavesAnObjectThatHidesItselfIsEnabled) {
    Ref<Hooked> child;
    scenes.Active().Add("root", [&](Object& object) {
        object.Add<Hooked>().onCreated = [&] {
            object.SetActive(false);
            child = &Make(object);
            // Runs when the move below brings the child out of its hidden parent, and asks for the
            // same move again in the middle of creation. The child must still end up enabled, and
            // once.
            child->onCreated = [&] { child->Owner().SetParent(nullptr); };
        };
    });
    EXPECT_EQ(child->created, 0);
    child->Owner().SetParent(nullptr);
    EXPECT_EQ(child->enabled, 1);
}

TEST_F(ReentryTest, AControlMayGoBeforeOrAfterItsComponent) {
    Hooked& screen = game.Add<Hooked>();
    // Outlives the component, whereas the control in the block goes first and must strike itself
    // off the component's list. When the component is freed, it has to clear the owner in the
    // control that remains.
    Text after(&screen, "after");
    {
        Text before(&screen, "before");
    }
    screen.Owner().SetActive(false);
    EXPECT_EQ(screen.Controls(), std::vector<Control*>{&after});
    screen.Owner().Destroy();
    game.Frame();
    EXPECT_EQ(after.Owner(), nullptr);
}

struct Meddling : ListContext {
    std::function<void(int)> meddle;
};
struct Meddler : Cell<int, Meddling> {
    static bool IsSame(int before, int now) { return before == now; }
    void UpdateContent(const std::shared_ptr<int>& item) override {
        // Called before the number is noted. If it replaces the items, this cell writes once more
        // after the new filling, and the list must still end with the new numbers.
        SharedContext().meddle(*item);
        shown = *item;
    }
    // Matches none of the numbers used, so a cell that was never filled stands out.
    int shown = -1;
};
struct Meddlers : Component {
    void Show(const std::vector<int>& numbers) {
        List<Meddler>::Items items;
        for (int number : numbers) items.push_back(std::make_shared<int>(number));
        list.UpdateItems(std::move(items));
    }
    List<Meddler> list{this, "list"};
};

// While 1, 2, 3 are being filled in, the 2 swaps the items for none, fewer or more. None of the
// replacements contains a 2, or the swap would call itself without end.
TEST_F(ReentryTest, ACellMayChangeItsListWhileItIsFilled) {
    for (const std::vector<int>& instead : {std::vector<int>{}, {7}, {4, 5, 6, 7, 8, 9}}) {
        Meddlers& screen = game.Add<Meddlers>();
        screen.list.SharedContext().meddle = [&](int number) {
            if (number == 2) screen.Show(instead);
        };
        screen.Show({1, 2, 3});
        std::vector<int> shown;
        for (Meddler* cell : screen.list.LiveCells()) shown.push_back(cell->shown);
        EXPECT_EQ(shown, instead);
    }
}

}  // namespace
