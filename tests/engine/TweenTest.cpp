/*
 * Checks tweens, which carry a value to its end over time, alone or lined up in a sequence. They
 * are set up by chained calls and then driven by running the game, with looks at the control or at
 * captured variables in between. A tween is tied to targets: it can be killed through them and
 * ends when one of them is destroyed.
 */
#include "engine/time/Tween.h"

#include <gtest/gtest.h>

#include "engine/controls/Motion.h"
#include "support/TestGame.h"

using namespace engine;

namespace {

struct Box : Component {
    Control box{this, "box"};
};

struct TweenTest : testing::Test {
    TestGame game;
    Box& box = game.Add<Box>();
};

}  // namespace

TEST_F(TweenTest, MovesAControlAndTellsItsEnd) {
    int ends = 0;
    Motion::Move(box.box, {100, 50}, 1).Ease(QEasingCurve::Linear).OnComplete([&] { ++ends; });
    game.Run(0.5);
    // Half of one second at an even pace is 50 of 100, and the tolerance leaves room for the
    // length of a frame.
    EXPECT_NEAR(box.box.X(), 50, 2);
    game.Run(0.6);
    EXPECT_EQ(box.box.Position(), QPointF(100, 50));
    game.Run(1);
    EXPECT_EQ(ends, 1);
}

TEST_F(TweenTest, KillLeavesItWhereItIsAndCompleteBringsItToItsEnd) {
    int ends = 0;
    Motion::Fade(box.box, 0, 1).OnComplete([&] { ++ends; });
    game.Run(0.5);
    // Killing finds the tween by its control and does not call OnComplete, so `ends` stays 0.
    game.world.tweens.Kill(&box.box);
    const double alpha = box.box.Alpha();
    game.Run(1);
    EXPECT_EQ(box.box.Alpha(), alpha);
    EXPECT_EQ(ends, 0);

    // Completing may start the next one on the same target.
    Motion::Fade(box.box, 0, 1).OnComplete([&] { Motion::Fade(box.box, 1, 1); }).Complete();
    // Complete sets the end value at once, without a frame. The fade back to 1 that the callback
    // starts has not moved anything yet.
    EXPECT_EQ(box.box.Alpha(), 0);
    game.Run(1.1);
    EXPECT_EQ(box.box.Alpha(), 1);
}

TEST_F(TweenTest, EndsWithItsTarget) {
    // The callback fails the test, because a tween that loses its target must end without
    // reporting completion.
    Motion::Scale(box.box, 2, 1).OnComplete([] { FAIL(); });
    box.Owner().Destroy();
    game.Run(2);
}

TEST_F(TweenTest, ASequenceRunsItsPartsInOrderAndCompletesThemAll) {
    QStringList story;
    const auto step = [&](const QString& name, double seconds) {
        // The name is captured as a copy, since the callback runs long after the argument of this
        // call is gone.
        return Tween::Number(0, 1, seconds, [](double) {}).OnComplete([&story, name] { story << name; });
    };
    Sequence sequence;
    // The first part ends at 0.2 and the gap at 0.7, where "b" and "c" start together and end at
    // 0.9 and 1.1. The looks at 0.25, 0.75 and 0.95 fall between these ends.
    sequence.Append(step("a", 0.2)).Interval(0.5).Append(step("b", 0.2)).Join(step("c", 0.4));
    sequence.For(&box).OnComplete([&] { story << "end"; });
    game.Run(0.25);
    EXPECT_EQ(story, QStringList("a"));
    game.Run(0.5);
    EXPECT_EQ(story, QStringList("a"));
    game.Run(0.2);
    EXPECT_EQ(story, QStringList({"a", "b"}));
    sequence.Complete();
    EXPECT_EQ(story, QStringList({"a", "b", "c", "end"}));
}

TEST_F(TweenTest, LoopsStartOverAndAPathGoesThroughItsPoints) {
    QVector3D at;
    Tween way = Tween::Path({{0, 0, 0}, {0, 0, 10}, {10, 0, 10}}, 2, [&](QVector3D p) { at = p; });
    // With -1 it goes on after the first round. The path is 20 long and takes 2 seconds, so it is
    // at the corner after 1 second and, after 2.5, half a second into the second round, 5 from the
    // start.
    way.For(&box).Ease(QEasingCurve::Linear).Loops(-1);
    game.Run(1);
    EXPECT_NEAR((at - QVector3D(0, 0, 10)).length(), 0, 0.3);
    game.Run(1.5);
    EXPECT_NEAR((at - QVector3D(0, 0, 5)).length(), 0, 0.6);
    way.Pause();
    const QVector3D paused = at;
    game.Run(1);
    EXPECT_EQ(at, paused);
}

TEST_F(TweenTest, AZeroLengthTweenEndsInTheNextFrame) {
    bool ended = false;
    Motion::Fade(box.box, 0, 0).OnComplete([&] { ended = true; });
    game.Frame();
    EXPECT_TRUE(ended);
    EXPECT_EQ(box.box.Alpha(), 0);
}

TEST_F(TweenTest, AMotionSetsOutFromWhereItsTurnFindsTheControl) {
    box.box.SetAlpha(0);
    // The second fade is made while alpha is 0 but must start from the 1 it finds after two
    // seconds. A quarter of a second later alpha is 0.75; a start value taken too early would give
    // 0.
    Sequence()
        .Append(Motion::Fade(box.box, 1, 1))
        .Interval(1)
        .Append(Motion::Fade(box.box, 0, 1).Ease(QEasingCurve::Linear));
    game.Run(2.25);
    EXPECT_NEAR(box.box.Alpha(), 0.75, 0.03);
}

TEST_F(TweenTest, EndsWithAnyOfItsTargetsAndDoesNotRunWithoutOne) {
    Object& object = game.world.scenes.Active().Add("window");
    // Tied to both the placement and the box, so the loss of the window must end it although the
    // box lives on.
    Tween fade = Motion::Fade(object.GetPlacement(), 0, 1).For(&box).OnComplete([] { FAIL(); });
    Tween::Number(0, 1, 1, [](double) { FAIL(); });
    object.Destroy();
    game.Frame();
    EXPECT_FALSE(fade.IsRunning());
    // Completing a tween that has already ended must not call its callback, which would fail the
    // test.
    fade.Complete();
    EXPECT_EQ(game.log.size(), 1);
}

TEST_F(TweenTest, APlacementMovesInTheTimeOfItsScene) {
    // At half speed, one second of the game is half a second for the scene, so the linear fade is
    // only half done.
    game.world.scenes.Define("Race", [](Scene& scene) { scene.Clock().SetScale(0.5); });
    game.world.scenes.Load("Race");
    game.Frame();
    Placement& placement = game.Add<Box>().Owner().GetPlacement();
    Motion::Fade(placement, 0, 1).Ease(QEasingCurve::Linear);
    game.Run(1);
    EXPECT_NEAR(placement.Alpha(), 0.5, 0.02);
}

TEST_F(TweenTest, AnOvershootingEasingStaysOnThePath) {
    const auto check = [](QVector3D at) { EXPECT_TRUE(at.x() >= 0 && at.x() <= 10) << at.x(); };
    // This easing swings below 0 and above 1, while the position must stay between the ends of the
    // path in every call.
    Tween::Path({{0, 0, 0}, {10, 0, 0}}, 1, check).For(&box).Ease(QEasingCurve::InOutBack);
    game.Run(1.1);
}
