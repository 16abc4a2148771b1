/*
 * Checks that race courses load, stay loaded and are released, and that decorations move by the
 * time they are given. Decorate puts one component on a new object and points place at its
 * transform; a test then advances the game by chosen frames and reads the position or angle. The
 * last test compares the course table with the files built into the program.
 */
#include <gtest/gtest.h>

#include <QFile>

#include "content/AddressableManager.h"
#include "content/DataAsset.h"
#include "content/decoration/RotationObject.h"
#include "content/scenery/MapConfiguration.h"
#include "spare/decoration/Motions.h"
#include "spare/decoration/TitanicAnimation.h"
#include "spare/decoration/TweenOnEnable.h"
#include "support/TestGame.h"

using namespace Trovenna;

namespace {

struct SceneryTest : testing::Test {
    // Loaded courses outlive a test, so they are released here; otherwise a later test would find
    // TOKYO loaded already. The body runs before the members are destroyed, while game still
    // exists.
    ~SceneryTest() override { AddressableManager::ReleaseAllTemplates(); }
    template <class T>
    T& Decorate(const std::function<void(T&)>& set = {}) {
        // The settings are made inside the callback, as the object is being built, so they are
        // there before its first frame. Each call moves place to the newest object.
        Object& object = game.world.scenes.Active().Add("scenery", [&](Object& object) {
            place = &object.Add<Transform>().place;
            T& decoration = object.Add<T>();
            if (set) set(decoration);
        });
        return *object.Get<T>();
    }
    TestGame game;
    Place* place = nullptr;
};

}  // namespace

TEST_F(SceneryTest, ACourseIsLoadedOnceAndKeptUntilItIsReleased) {
    const auto first = AddressableManager::LoadTemplateAsync("TOKYO");
    EXPECT_FALSE(first.IsDone());
    game.Run(0.1);
    ASSERT_TRUE(first.Result());
    EXPECT_TRUE(first.Result().Instantiate().Get<MapConfiguration>());
    // A course that is loaded already is handed out at once, without a frame in between.
    EXPECT_TRUE(AddressableManager::LoadTemplateAsync("TOKYO").IsDone());
    AddressableManager::ReleaseTemplate("SEOUL");
    AddressableManager::ReleaseTemplate("TOKYO");
    EXPECT_FALSE(AddressableManager::LoadTemplateAsync("TOKYO").IsDone());
}

TEST_F(SceneryTest, AnUnknownCourseIsNone) {
    const auto none = AddressableManager::LoadTemplateAsync("");
    // An empty code is settled at once, while a wrong one is known to be missing only after a
    // frame has run.
    const auto unknown = AddressableManager::LoadTemplateAsync("../MARS");
    const auto instance = AddressableManager::InstantiateTemplateAsync("LIGHT CITY");
    EXPECT_TRUE(none.IsDone());
    game.Run(0.1);
    EXPECT_FALSE(unknown.Result());
    ASSERT_TRUE(instance.Result());
    AddressableManager::ReleaseInstance(instance.Result());
    // The result follows the object: once the instance is released, a handle still held reads as
    // none.
    EXPECT_FALSE(instance.Result());
    AddressableManager::ReleaseInstance({});
}

TEST_F(SceneryTest, ThingsTurnDriftAndGlide) {
    Decorate<RotationObject>();
    game.Frame(0.5);
    EXPECT_NEAR(place->GetEuler().z(), 45, 0.01);
    Decorate<GlobalSmoothRotation>();
    game.Frame(0.5);
    EXPECT_NEAR(place->GetEuler().y(), 25, 0.01);
    // In 0.1 seconds it goes 10 * 4 * 0.1 = 4 along x. The 3 seconds below would make 120, but a
    // frame's share is held at the whole direction, so it goes 10 further, to 14.
    Decorate<Move>([](Move& move) { move.speed = 4, move.direction = {10, 0, 0}; });
    game.Frame(0.1);
    EXPECT_NEAR(place->GetPosition().x(), 4, 0.001);
    game.Frame(3);  // never more than the whole way in one frame
    EXPECT_NEAR(place->GetPosition().x(), 14, 0.001);
    const ScrollUV& water = Decorate<ScrollUV>([](ScrollUV& scroll) { scroll.ScrollY = 0.5; });
    game.Frame(0.5);
    EXPECT_EQ(water.texture.Offset(), QPointF(0, 0.25));
}

TEST_F(SceneryTest, TheShipSailsItsRound) {
    const TitanicAnimation& ship = Decorate<TitanicAnimation>();
    // The times add up, as each call goes on from where the last one ended: 300, 711.3, 911.3 and
    // 2224.73 seconds. The last step runs from node 2 to node 5 within a single frame.
    const auto after = [&](double seconds) {
        game.Frame(seconds);
        return place->GetPosition();
    };
    game.Frame(0);
    EXPECT_NEAR((after(300) - ship.mDataNode_1.Position).length(), 0, 1);
    EXPECT_NEAR((after(411.3) - ship.mDataNode_2.Position).length(), 0, 1);
    EXPECT_NEAR((after(200) - ship.mDataNode_2.Position).length(), 0, 1);  // at rest
    EXPECT_NEAR((after(1313.43) - ship.mDataNode_5.Position).length(), 0, 1);
    EXPECT_NEAR(place->GetEuler().y(), 90.75, 0.1);
}

TEST_F(SceneryTest, AnimationsStartAnewWhenTheirObjectIsShown) {
    double one = 0, first = 0, second = 0;
    const auto rise = [](double& number) {
        // What is stored is a function that makes the tween, so each showing can start a fresh one
        // at 0.
        return TweenAnimation{[&] { return Tween::Number(0, 1, 1, [&](double value) { number = value; }); }};
    };
    Object& glow = game.world.scenes.Active().Add("glow", [&](Object& object) {
        object.Add<TweenOnEnable>().TweenAnim = rise(one);
        object.Add<TweenOnEnableAll>().TweenAnims = {rise(first), rise(second)};
    });
    game.Run(2);
    // The smallest of the three being 1 means that all have ended; below, the largest being under
    // 0.5 means that all have begun again.
    EXPECT_EQ(std::min({one, first, second}), 1);
    glow.SetActive(false);
    glow.SetActive(true);
    game.Frame();
    EXPECT_LT(std::max({one, first, second}), 0.5);
}

TEST_F(SceneryTest, EveryCourseHasItsShapesAndItsSky) {
    for (const CourseData& course : CourseData::All()) {
        const QString plants = course.look["plants"].toString();
        QStringList files{"sky-" + course.look["sky"].toString() + ".jpg", course.wayside + ".mesh"};
        // Landmarks and plants are pairs: a base name X needs XA.mesh and XB.mesh, and plants need
        // XRound.mesh, too.
        for (const QString& pair : {course.landmarks, plants}) files << pair + "A.mesh" << pair + "B.mesh";
        files << plants + "Round.mesh";
        if (!course.wheel.isEmpty()) files << course.wheel + ".mesh";
        for (const QString& file : files)
            EXPECT_TRUE(QFile::exists(":/models/course/" + file))
                << course.key.toStdString() << " lacks " << file.toStdString();
        for (const char* colour : {"haze", "glow"})
            EXPECT_TRUE(QColor(course.look[colour].toString()).isValid()) << course.key.toStdString();
        // Compares the text in the data with the name of the value read from it, so a misspelt
        // word can't pass as some other value.
        EXPECT_EQ(DataAsset::Load("Courses")[course.key]["posts"].ToText(), EnumName(course.posts));
    }
    // With an empty table the loop above would check nothing and pass.
    EXPECT_FALSE(CourseData::All().isEmpty());
}
