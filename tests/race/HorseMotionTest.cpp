/*
 * Moves a horse of a staged race step by step and checks its position, speed, gait and finish. A
 * step gives a place along the track, and ManualMove spreads the way there over an interval while
 * the game clock runs. PlayRun comes first, then a step that takes the horse off the line; Start
 * does both. The numbers follow from distance and time, so a change to how steps are spread shows
 * up in many tests at once.
 */
#include <gtest/gtest.h>

#include "content/effects/ParticleSystem.h"
#include "stage/HorseFigure.h"
#include "support/StagedRace.h"

using namespace Trovenna;

namespace {

struct HorseMotionTest : testing::Test {
    HorseMotionTest() {
        horse.finished.AddListener(&game.owner, [this] { ++finishes; });
    }
    // The x of a step is the distance along the track, which in the scene is the horse's z.
    static HorseRaceStep To(float z, const HorseStep& step = {.v = 17, .mv = 18}) {
        return {.x = z, .speed = step.v, .stepData = step};
    }
    // Leaves the horse at 1 with its step done, which the sums in the tests below build on.
    void Start() {
        horse.PlayRun();
        horse.ManualMove(To(1), 0.1);
        game.Run(0.2);
    }
    float Z() const { return horse.Position().z(); }
    double Gait() const { return horse.figure.anim.GetNumber("speed"); }

    TestGame game;
    StagedRace race{game};
    BaseHorseController& horse = *race.horses[2];
    int finishes = 0;
};

}  // namespace

TEST_F(HorseMotionTest, ItWaitsInItsLaneUntilAStepTakesItOffTheLine) {
    horse.PlayRun();
    game.Run(1);
    EXPECT_EQ(Gait(), 0);
    EXPECT_FALSE(horse.fxController.RunEffect.IsActive());

    horse.ManualMove(To(1.6f), 0.1);
    // A quarter of the interval of 0.1, so a quarter of the 1.6 has been run.
    game.Frame(0.025);
    EXPECT_NEAR(Z(), 0.4, 1e-4);
    game.Run(0.5);
    EXPECT_FLOAT_EQ(Z(), 1.6f);
    EXPECT_FLOAT_EQ(horse.Position().x(), -4.033f);
    EXPECT_TRUE(horse.figure.rig.Gallops());
    EXPECT_TRUE(horse.fxController.RunEffect.IsActive());
    EXPECT_EQ(horse.Speed(), 17);
}

TEST_F(HorseMotionTest, ItIsNeverPulledBackOrFrozen) {
    Start();
    // The third argument is time that has already passed. From 1 to 2.3 in 0.1 makes a speed of
    // 13, and with half the interval gone the horse is at 1 + 0.65 at once.
    horse.ManualMove(To(2.3f), 0.1, 0.05);
    EXPECT_NEAR(Z(), 1.65, 1e-4);
    EXPECT_NEAR(horse.RunSpeed, 13, 1e-3);
    // A place behind the horse and places that are no finite number are ignored, and the step
    // already under way is still finished.
    for (const float z : {0.5f, NAN, INFINITY}) horse.ManualMove(To(z), 0.1);
    game.Run(0.2);
    EXPECT_FLOAT_EQ(Z(), 2.3f);
    EXPECT_NEAR(horse.RunSpeed, 13, 1e-3);

    // No speed can be worked out from an interval of 0 or less, so the horse is put on its target
    // directly and runs at 24.
    for (const double interval : {0.0, -0.02}) {
        const float target = Z() + 2.6f;
        horse.ManualMove(To(target), interval);
        EXPECT_FLOAT_EQ(Z(), target);
        EXPECT_EQ(horse.RunSpeed, 24);
    }

    horse.AutoPlay = true;  // now faster than its steps
    const float before = Z();
    // The step asks for 1 in a second, but 5 are covered in half of one: on its own the horse runs
    // at 10 a second.
    horse.ManualMove(To(before + 1), 1);
    game.Frame(0.5);
    EXPECT_NEAR(Z(), before + 5, 1e-3);
}

// At rate 1 a stride takes 0.6 seconds, so a frame of 0.06 adds a tenth of one. In a spurt the
// rate follows the acceleration; otherwise it depends on whether v has reached mv, and a v that
// isn't a number counts as if it had.
TEST_F(HorseMotionTest, TheStepSetsTheRateOfItsStrides) {
    Start();
    game.Run(0.5);
    const std::pair<HorseStep, double> cases[] = {
        {{.p = "SPURT", .a = 1.5f}, 1.0}, {{.p = "SPURT", .a = -0.2f}, 1.4}, {{.p = "SPURT"}, 1.63},
        {{.v = 17.9f, .mv = 18}, 1.52},   {{.v = 18, .mv = 18}, 1.62},       {{.v = NAN, .mv = 18}, 1.62}};
    for (const auto& [step, rate] : cases) {
        horse.ManualMove(To(Z() + 1, step), 0.1);
        // Lets the new rate settle before the strides are measured.
        game.Run(0.2);
        const double before = horse.figure.rig.Strides();
        game.Frame(0.06);
        EXPECT_NEAR(horse.figure.rig.Strides() - before, rate * 0.06 / 0.6, 1e-4) << rate;
    }
}

// A hoof on the ground must not slide while the body moves over it. For each speed the left fore
// toe is followed for 240 frames, and its place on the track is compared between two frames in the
// middle of each contact.
TEST_F(HorseMotionTest, ItsHoovesHoldTheGroundAtAnySpeedAndRate) {
    constexpr int ForeHoof = 18;  // the left one's joint
    Start();
    for (const auto& [speed, acceleration] : {std::pair{3.f, 2.f}, {9.f, 2.f}, {16.f, 2.f}, {17.f, 0.f}}) {
        std::vector<float> carrying;
        int steps = 0;
        for (int frame = 0; frame < 240; ++frame) {
            // Six frames of a sixtieth make up the interval of 0.1, so each step follows on the
            // one before.
            if (frame % 6 == 0)
                horse.ManualMove(To(Z() + speed / 10, {.v = 17, .mv = 18, .a = acceleration}), 0.1);
            game.Frame();
            // The joint gives the toe in the horse's own space; adding Z() below gives its place
            // on the track.
            const QVector3D toe = horse.figure.rig.Bones()[ForeHoof].map(QVector3D(0.145f, 0, 0.58f));
            if (toe.y() < 0.02f) {
                carrying.push_back(toe.z() + Z());
                continue;
            }
            // The hoof has just left the ground. The first second is passed over, and only the
            // middle pair counts, because at both ends of a contact the toe is still landing or
            // already lifting.
            if (const auto middle = carrying.size() / 2; frame > 60 && middle > 0) {
                ++steps;
                EXPECT_NEAR(carrying[middle], carrying[middle - 1], speed / 60 * 0.15) << speed;
            }
            carrying.clear();
        }
        // Without this the test would also pass if the hoof never touched the ground.
        EXPECT_GT(steps, 3) << speed;
    }
}

// At scale 0 a second changes nothing in the pose, and at 0.1 a frame of 0.5 moves the dirt on by
// 0.05.
TEST_F(HorseMotionTest, StridesAndParticlesKeepToTheScenesClock) {
    Start();
    const ParticleCloud& dirt = horse.fxController.RunEffect.GetInChildren<ParticleSystem>()->cloud;
    horse.GetScene().Clock().SetScale(0);
    const auto pose = horse.figure.rig.Bones();
    const double time = dirt.Time();
    game.Run(1);
    EXPECT_EQ(horse.figure.rig.Bones(), pose);

    horse.GetScene().Clock().SetScale(0.1);
    game.Frame(0.5);
    EXPECT_NE(horse.figure.rig.Bones(), pose);
    EXPECT_NEAR(dirt.Time() - time, 0.05, 1e-6);
}

TEST_F(HorseMotionTest, ItFinishesOnceAndRunsOn) {
    Start();
    horse.ManualMove(To(2.7f, {.rt = 71'040}), 0.1);
    horse.ManualMove(To(2.7f, {.rt = 99'000}), 0.1);
    EXPECT_EQ(finishes, 1);
    EXPECT_EQ(horse.RaceTime, 71'040);
    game.Frame(1);
    EXPECT_NEAR(Z(), 18, 0.01);
}

// At 10 a second the marker at 25 is reached after 2.5 seconds: not yet at 2.4, and once by 3.4.
TEST_F(HorseMotionTest, OnItsOwnItRunsToTheMarker) {
    horse.RunOnItsOwn(25);
    game.Run(2.4);
    EXPECT_EQ(finishes, 0);
    game.Run(1);
    EXPECT_EQ(finishes, 1);
    EXPECT_NEAR(horse.RaceTime, 2500, 2);
}

TEST_F(HorseMotionTest, OnePlacedBeyondTheLineRunsOnUntilItIsStopped) {
    const std::array stops{&BaseHorseController::StopAll, &BaseHorseController::ForceStop,
                           &BaseHorseController::Win};
    for (int i = 0; i < std::ssize(stops); ++i) {
        BaseHorseController& early = *race.horses[i];
        early.Data->FinishPosition = i;
        early.SetPosition({0, 0, 1205});
        game.Frame(0.2);
        EXPECT_FLOAT_EQ(early.Position().z(), 1210);
        (early.*stops[i])();
        game.Run(1);
        EXPECT_FLOAT_EQ(early.Position().z(), 1210) << i;
    }
    EXPECT_FALSE(race.horses[2]->figure.rig.Gallops());
}

// The delay of 2 seconds lies between the two readings. The second idle is still waiting when the
// parade starts and must not end it a second later.
TEST_F(HorseMotionTest, ItIdlesAfterItsDelayAndParadesWhenShown) {
    horse.Idle(true, 2);
    game.Run(1.9);
    EXPECT_EQ(horse.figure.anim.PlaybackRate(), 0);
    game.Run(0.2);
    EXPECT_EQ(horse.figure.anim.PlaybackRate(), 1);
    EXPECT_LE(Gait(), 0.5);

    horse.Idle(false, 1);
    horse.PlayShow(false);
    game.Run(2);
    EXPECT_EQ(Gait(), 1);
}
