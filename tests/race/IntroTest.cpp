/*
 * Watches the opening of a replay: the gates, the weather, the presentation of the horses one by
 * one, and the gates again before the count. The tests tell the stages apart by the camera in use
 * and by which horses are active. While the horses are presented only one is active, so whatever
 * ends that part has to bring the others back.
 */
#include "content/effects/ParticleSystem.h"
#include "race/RaceFixture.h"
#include "race/camera/CameraManager.h"
#include "race/intro/RaceIntro.h"

using namespace Trovenna;

namespace {

struct IntroTest : RaceFixture {
    static RaceIntro& Intro() { return *Seen<RaceIntro>(); }
    // The presentation has a camera of its own, so comparing addresses is enough.
    static bool IsPresenting() {
        return Race().cameraManager->Drawing() == &Race().cameraManager->cameras.camShowUp;
    }
    static QList<int> GatesInSight() {
        QList<int> gates;
        for (const BaseHorseController* horse : Race().GetListAvailableHorses())
            if (horse->IsActive()) gates << horse->Data->GateIndex;
        return gates;
    }
    static bool Rains() {
        return Race().cameraManager->CamFollowTrans().GetInChildren<ParticleSystem>()->IsActive();
    }
};

}  // namespace

// The presentation begins after 9 + 2 + 5 = 16 seconds and gives each horse about 3.5. With the
// added entry three gates are shown, and 12 appears only when the field is complete again.
TEST_F(IntroTest, GatesWeatherEachHorseAndTheGatesAgain) {
    runners.insert(1, {0, 0, 0});  // the walk passes over it, and so doesn't get to the last horse
    race->weather.name = "RAINY";
    OpenReplay();
    Run(12.5);
    EXPECT_FALSE(Rains());
    EXPECT_NEAR(12.5 + RunUntil(IsPresenting), 9 + 2 + 5, 0.3);
    EXPECT_TRUE(Rains());

    for (const int gate : {2, 5, 9}) {
        Run(1);
        EXPECT_EQ(GatesInSight(), QList{gate});
        // Each horse is presented at the origin and must be back in its lane afterwards.
        EXPECT_EQ(Race().Horses[Intro().CurrentIndex()]->Position(), QVector3D());
        Run(2.52);
    }
    EXPECT_FALSE(IsPresenting());
    EXPECT_EQ(GatesInSight(), (QList{2, 5, 9, 12}));
    EXPECT_FLOAT_EQ(Race().Horses[3]->Position().x(), 1.967f);
    EXPECT_NEAR(RunUntil([] { return Count() > 0; }), 8, 0.3);
}

TEST_F(IntroTest, AJackpotIsAnnouncedBeforeTheHorsesAndWeatherThatIsOffStaysAway) {
    // The race condition named weather switches the rain off, although the race still names RAINY.
    race->jackpot = race->race_conditions.weather = true;
    race->weather.name = "RAINY";
    OpenReplay();
    EXPECT_GT(RunUntil(IsPresenting), 18);
    EXPECT_FALSE(Rains());
}

// Five seconds are more than a horse gets by itself, so only NextHorse may change the gate. After
// 12 the round begins again with 2.
TEST_F(IntroTest, ByHandTheHorsesGoRound) {
    OpenReplay();
    Race().ManualClick = true;
    RunUntil(IsPresenting);
    for (const int gate : {2, 5, 9, 12, 2}) {
        Run(5);
        EXPECT_EQ(GatesInSight(), QList{gate});
        Intro().NextHorse();
    }
}

// The skips fall into different stages, some in the middle of the presentation with one horse
// active. For twelve seconds after each, the presentation must not return and all four horses must
// be there.
TEST_F(IntroTest, ASkipAtAnyMomentLeavesAllHorsesInTheRace) {
    race->jackpot = true;
    for (const double moment : {5.0, 10.0, 13.0, 17.0, 26.0, 26.7}) {
        OpenReplay();
        Run(moment);
        Race().StepSkip();
        for (int second = 0; second < 12; ++second) {
            Run(1);
            ASSERT_FALSE(IsPresenting()) << moment;
            ASSERT_EQ(GatesInSight().size(), 4) << moment;
        }
        EXPECT_GT(Leader(), 150) << moment;
    }
}
