/*
 * Checks the life of objects and components: which hooks run, in what order, and what look-ups
 * find in between. Teller writes its hooks into the shared s_story, which the fixture clears
 * before each test, and the tests compare that list. Creating, enabling and disabling follow the
 * call directly, whereas the first start, updates and the last hooks of a destroyed object wait
 * for a frame. Tests must therefore run a frame before they look for those.
 */
#include "engine/objects/Object.h"

#include <gmock/gmock.h>

#include "support/TestGame.h"

using namespace engine;
using testing::ElementsAre;

namespace {

// Lives outside the components, so that "destroyed" can still be read when its teller is gone.
QStringList s_story;

struct Teller : Component {
    explicit Teller(QString name) : name(std::move(name)) {}
    void Tell(const char* what) { s_story << name + ' ' + what; }
    void OnCreated() override { Tell("created"); }
    void OnEnabled() override { Tell("enabled"); }
    void OnStarted() override { Tell("started"); }
    // Counted and not told, so that the expected stories do not depend on the number of frames.
    void OnUpdate() override { ++updates; }
    void OnDisabled() override { Tell("disabled"); }
    void OnDestroyed() override { Tell("destroyed"); }
    void OnApplicationPause(bool paused) override { Tell(paused ? "paused" : "resumed"); }
    QString name;
    int updates = 0;
};

/// Hides its own object while it is being created, as panels do that wait to be filled.
struct Shy : Component {
    // Comes between creation and enabling, so the enabling that would follow has to be left out
    // until the object is shown again.
    void OnCreated() override { Owner().SetActive(false); }
    void OnEnabled() override { enabled = true; }
    bool enabled = false;
};

struct ObjectTest : testing::Test {
    ObjectTest() { s_story.clear(); }
    TestGame game;
    Scene& scene = game.world.scenes.Active();
};

}  // namespace

// The three frames give two updates, as the object is hidden during the second. Showing it again
// enables it but does not start it a second time. Destroy() adds nothing to the story until the
// next frame runs.
TEST_F(ObjectTest, HooksRunInOrderAndOnlyWhileShown) {
    Object& object = scene.Add("a");
    Teller& teller = object.Add<Teller>("a");
    EXPECT_EQ(s_story, QStringList({"a created", "a enabled"}));
    game.Frame();
    object.SetActive(false);
    game.Frame();
    object.SetActive(true);
    game.Frame();
    object.Destroy();
    EXPECT_EQ(s_story, QStringList({"a created", "a enabled", "a started", "a disabled", "a enabled"}));
    EXPECT_EQ(teller.updates, 2);
    game.Frame();
    EXPECT_EQ(s_story.mid(5), QStringList({"a disabled", "a destroyed"}));
}

TEST_F(ObjectTest, EverythingBuiltTogetherExistsBeforeTheFirstHook) {
    struct Finder : Component {
        void OnCreated() override { found = World::Current().FindActive<Teller>(); }
        Ref<Teller> found;
    };
    Ref<Finder> finder;
    // Hooks wait until the builder returns. Finder is added before the teller and still finds it
    // in its OnCreated, because by then the whole tree stands.
    scene.Add("root", [&](Object& root) {
        finder = &root.Add<Finder>();
        root.AddChild("late").Add<Teller>("late");
        EXPECT_TRUE(s_story.isEmpty());
    });
    ASSERT_TRUE(finder->found);
    EXPECT_EQ(finder->found->name, "late");
}

TEST_F(ObjectTest, AnObjectHiddenFromTheStartIsCreatedWhenFirstShown) {
    Object& root = scene.Add("root", [](Object& object) {
        object.SetActive(false);
        object.AddChild("child").Add<Teller>("child");
    });
    EXPECT_TRUE(s_story.isEmpty());
    // Active on its own account but not in the scene, since its parent is hidden. The second is
    // what decides about hooks, so creation waits for the root to be shown.
    EXPECT_TRUE(root.Child(0)->IsActive());
    EXPECT_FALSE(root.Child(0)->IsActiveInScene());
    root.SetActive(true);
    EXPECT_EQ(s_story, QStringList({"child created", "child enabled"}));
}

TEST_F(ObjectTest, AnObjectMayHideItselfWhileItIsCreated) {
    Shy& shy = scene.Add("shy").Add<Shy>();
    EXPECT_FALSE(shy.enabled);
    shy.Owner().SetActive(true);
    EXPECT_TRUE(shy.enabled);
}

// References, counts and searches forget a destroyed object immediately, though its last hook runs
// with the next frame. That is why the new child is already number 0 here.
TEST_F(ObjectTest, DestroyedObjectsAreGoneForLookUpsAtOnce) {
    Object& root = scene.Add("root");
    root.AddChild("one").Add<Teller>("one");
    const Ref<Teller> teller = root.Child(0)->Get<Teller>();
    const Ref<Object> child = root.Child(0);
    root.DestroyChildren();
    root.AddChild("two");
    EXPECT_FALSE(teller);
    EXPECT_FALSE(child);
    EXPECT_EQ(root.ChildCount(), 1);
    EXPECT_EQ(root.Child(0)->Name(), "two");
    EXPECT_EQ(root.GetInChildren<Teller>(), nullptr);
    game.Frame();
    EXPECT_EQ(s_story.last(), "one destroyed");
}

TEST_F(ObjectTest, ParentAndChildMayBeDestroyedInTheSameFrame) {
    Object& root = scene.Add("root");
    Object& child = root.AddChild("child");
    child.Add<Teller>("child");
    // The child is destroyed in its own right and again through its parent. Its last hook must
    // still run once.
    child.Destroy();
    root.Destroy();
    game.Frame();
    EXPECT_EQ(s_story.count("child destroyed"), 1);
}

TEST_F(ObjectTest, SiblingsCanBeReordered) {
    Object& root = scene.Add("root");
    for (const char* name : {"a", "b", "c"}) root.AddChild(name);
    const auto names = [&] {
        QString all;
        for (Object* child : root.Children()) all += child->Name();
        return all;
    };
    // Starting from abc, a goes last (bca), then first (abc), then c takes index 1 and pushes b to
    // 2 (acb).
    root.Child("a")->MoveLast();
    EXPECT_EQ(names(), "bca");
    root.Child("a")->MoveFirst();
    EXPECT_EQ(names(), "abc");
    root.Child("c")->SetSiblingIndex(1);
    EXPECT_EQ(names(), "acb");
    EXPECT_EQ(root.Child("b")->SiblingIndex(), 2);
}

TEST_F(ObjectTest, ApplicationPauseReachesActiveComponentsOnceAndInPairs) {
    scene.Add("shown").Add<Teller>("shown");
    scene.Add("hidden").Add<Teller>("hidden").Owner().SetActive(false);
    // Drops the lines from creating, enabling and hiding, so that only pause and resume remain to
    // compare.
    s_story.clear();
    // A resume without a pause before it and a second pause in a row must both go unheard, which
    // leaves one pair.
    game.world.Resume();
    game.world.Pause();
    game.world.Pause();
    game.world.Resume();
    EXPECT_EQ(s_story, QStringList({"shown paused", "shown resumed"}));
}

TEST_F(ObjectTest, CallbacksEndWithTheirOwner) {
    Teller& teller = scene.Add("a").Add<Teller>("a");
    int calls = 0;
    auto callback = Guard(&teller, [&](int by) { calls += by; });
    callback(1);
    teller.Owner().Destroy();
    // No frame has run since Destroy(), so the guard must already refuse while the teller still
    // waits for its last hooks.
    callback(1);
    EXPECT_EQ(calls, 1);
}
