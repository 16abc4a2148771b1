/*
 * Checks how the scenery of a race course answers to an EnvironmentController and to the places of
 * the horses. The fixture stages a race, collects the loading and graphics level signals, and
 * reads the outcome from the current map. A test loads a course, calls the controller or moves the
 * field, lets game time pass and then compares. A course started with InitEnvironment needs that
 * time before its map can be read.
 */
#include <gtest/gtest.h>

#include "base/Broadcast.h"
#include "content/AddressableManager.h"
#include "content/effects/ParticleSystem.h"
#include "content/scenery/HorseRangeChecker.h"
#include "content/scenery/MapConfiguration.h"
#include "race/ui/PanelSignals.h"
#include "support/StagedRace.h"

using namespace Trovenna;

namespace {

struct CourseTest : testing::Test {
    CourseTest() {
        // Both edges are recorded, so a load that begins but doesn't end shows up as a missing
        // false.
        environment.loadingMap.AddListener(&game.owner, [this](bool isLoading) { loading << isLoading; });
        Signals::Get<UpdateGraphicUISignal>().AddListener(&game.owner,
                                                          [this](const QString& name) { levels << name; });
    }
    // Dereferences the current map unchecked: call it only once a course has loaded.
    MapConfiguration& Map() const { return *environment.CurrentMap(); }
    // Puts the whole field on one spot, so the leader and the last horse are both at z, and gives
    // the scenery a quarter of a second to react.
    void PutField(float z) {
        for (BaseHorseController* horse : race.horses) horse->SetPosition({0, 0, z});
        game.Run(0.25);
    }

    /// For each section of landmarks: shown (1), hidden (0) or gone (-).
    QString Sections() {
        // Collected once, at the first call. That call has to come before the field moves: a
        // section already destroyed by then would be missing from the string instead of showing as
        // '-'.
        if (sections.empty())
            for (Object* child : Map()._goEnv.Children())
                if (child->Name() == "Section") sections.emplace_back(child);
        QString states;
        // Whether the section still exists is asked first, as one that is gone can't be asked
        // whether it is active.
        for (const Ref<Object>& section : sections)
            states += !section ? '-' : section->IsActive() ? '1' : '0';
        return states;
    }

    // The order matters: race is built from game, and environment refers into race.
    TestGame game;
    StagedRace race{game};
    EnvironmentController& environment = race.environment;
    QList<bool> loading;
    QStringList levels;
    std::vector<Ref<Object>> sections;
};

}  // namespace

// The calls follow InitEnvironment at once, while nothing has loaded. They must be dropped, not
// kept for later: SEOUL ends with its start line shown and its surface "dirt", not "black". The
// unknown MARS ends its loading too, but only SEOUL reports ready.
TEST_F(CourseTest, NothingReachesACourseThatIsLateOrUnknown) {
    int ready = 0;
    for (const QString key : {"MARS", "SEOUL"}) {
        environment.InitEnvironment(key, "DIRT", {}, {&game.owner, [&] { ++ready; }});
        environment.SetEnableStartLine(false);
        environment.PerformActionForLast300M();
        environment.ShowWeatherVFX(true);
        EXPECT_FALSE(environment.GetTrackPosition());
        game.Run(0.1);
    }
    EXPECT_EQ(loading, (QList{true, false, true, false}));
    EXPECT_EQ(ready, 1);
    EXPECT_TRUE(Map()._goStartLine.IsShown());
    EXPECT_EQ(Map().course.Surface(), "dirt");

    // Had the course stayed in memory after its stage went, a new request for it would be done at
    // once.
    race.stage.Owner().Destroy();
    game.Frame();
    EXPECT_FALSE(AddressableManager::LoadTemplateAsync("SEOUL").IsDone()) << "it is still kept";
}

// The tuple holds the surface, then whether the surroundings, the fence and the winner's stage are
// seen. TOKYO shows turf although dirt is asked for.
TEST_F(CourseTest, ItHasThreeLooks) {
    race.Load("TOKYO", "dirt");
    const auto look = [&] {
        return std::tuple(Map().course.Surface(), Map()._goEnv.IsActive(), Map()._fence.IsShown(),
                          Map()._goWinerStage.Owner().IsActive());
    };
    EXPECT_EQ(look(), std::tuple("turf", true, true, false));
    environment.PerformActionForLast300M();
    EXPECT_EQ(look(), std::tuple("black", false, true, false));
    environment.PerformActionForRaceFinished();
    // Only the distance along the track is taken over: from (7, 7, 1622) the stage lands at (0, 0,
    // 1622).
    environment.SetWinnerStagePosition(7, 7, 1622);
    EXPECT_EQ(look(), std::tuple("black", true, false, true));
    EXPECT_EQ(Map()._goWinerStage.WorldPosition(), QVector3D(0, 0, 1622));
}

// Blue alone doesn't make a rainbow: 2400 is blue on TOKYO and plain, while 1800 on GALAXY ROAD
// has both.
TEST_F(CourseTest, TheFenceTellsTheDistance) {
    race.Load("TOKYO");
    for (const auto& [distance, colour] : {std::pair{1000, "green"},
                                           {1600, "green"},
                                           {1700, "yellow"},
                                           {1800, "blue"},
                                           {2400, "blue"},
                                           {2600, "yellow"}}) {
        environment.InitFence(float(distance), distance == 1800 ? "GALAXY ROAD" : "TOKYO");
        EXPECT_EQ(Map()._fence.Colour(), colour) << distance;
        EXPECT_EQ(Map()._fence.IsRainbow(), distance == 1800);
    }
}

// A post stands at its distance along the track, at a height that depends on the course. The sign
// needs a distance above 0, but the label doesn't: TOKYO writes "00m" and "-500m" where SEOUL and
// GALAXY ROAD leave it empty.
TEST_F(CourseTest, PostsCountFromTheStart) {
    const std::tuple<const char*, int, const char*, float> cases[] = {
        {"TOKYO", 300, "300m", -24}, {"TOKYO", 0, "00m", -24},          {"TOKYO", -500, "-500m", -24},
        {"SEOUL", 0, "", -24},       {"GALAXY ROAD", -100, "", -0.48f}, {"GALAXY ROAD", 100, "100m", -0.48f}};
    for (const auto& [course, distance, label, y] : cases) {
        race.Load(course);
        TrackPostController& post = environment.GetTrackPosition()->Copy();
        post.SetDistance(distance);
        EXPECT_EQ(post.label.GetText(), label);
        EXPECT_EQ(post.meterSign.IsShown(), distance > 0);
        EXPECT_EQ(post.WorldPosition(), QVector3D(-0.66f, y, float(distance)));
    }
}

// The rain hangs on the camera's transform as soon as the course has loaded, but inactive and with
// no share in the look of the course.
TEST_F(CourseTest, TheWeatherWaitsUnseenUntilItIsShown) {
    environment.InitEnvironment("TOKYO", "TURF", {"RAINY", &race.cameras.CamFollowTrans()}, {});
    game.Run(2);
    const ParticleSystem& rain = *race.cameras.CamFollowTrans().GetInChildren<ParticleSystem>();
    EXPECT_FALSE(rain.IsActive());
    EXPECT_EQ(Map().course.WeatherShare(), 0);
    environment.ShowWeatherVFX(true);
    game.Run(2);
    EXPECT_TRUE(rain.IsActive());
    EXPECT_EQ(Map().course.WeatherShare(), 1);
}

// Starts at level 1, so three changes lead through 2 and 0 back to 1. The first "Normal" in the
// list is announced without a change by the player.
TEST_F(CourseTest, TheGraphicsLevelGoesRoundAndIsKept) {
    race.Load("TOKYO");
    for (const int level : {2, 0, 1}) {
        environment.OnSettingChange();
        EXPECT_EQ(game.preferences->values["GraphicSetting"], level);
        EXPECT_EQ(Map()._envForGraphicSettings.IsShown(), level > 0);
        EXPECT_EQ(race.cameras.Drawing()->optics.smoothing, level);
    }
    EXPECT_EQ(levels, (QStringList{"Normal", "High", "Low", "Normal"}));
}

TEST_F(CourseTest, ABroadcastIsNormalAndLeavesThePlayersLevelAlone) {
    // A stored 7 is out of range: it counts as High and is written back as 2.
    game.preferences->values["GraphicSetting"] = 7;
    // This frame announces the player's own level before the broadcast exists, hence "High" ahead
    // of "Normal".
    game.Frame();
    game.Add<Broadcast>(Broadcast::InMenu);
    environment.UpdateEnvironment();
    EXPECT_EQ(levels, (QStringList{"High", "Normal"}));
    EXPECT_EQ(game.preferences->values["GraphicSetting"], 2);
}

// Walks the field forward through the bounds. At 189 only the first section shows, at 190 the
// second joins it, and by 850 the first is destroyed, not just hidden.
TEST_F(CourseTest, SectionsComeAndGoWithTheLeader) {
    race.Load("TOKYO");
    for (const auto& [z, states] : {std::pair{189.f, "1000"},
                                    {190, "1100"},
                                    {850, "-100"},
                                    {1000, "-110"},
                                    {1800.5f, "--11"},
                                    {3000, "--11"}}) {
        Sections();
        PutField(z);
        EXPECT_EQ(Sections(), states) << z;
    }
}

// At 1900 an ordinary race would have lost its first section; here it is only hidden, so it could
// be shown again.
TEST_F(CourseTest, ABroadcastKeepsItsSections) {
    game.Add<Broadcast>(Broadcast::Alone);
    race.Load("TOKYO");
    Sections();
    PutField(1900);
    EXPECT_EQ(Sections(), "0111");
}

// With a range of 30 the trees show from 30 behind the last horse, at 100, to 30 ahead of the
// leader, at 120. So 70 and 150 just count, and 60 and 151 don't. The range of 500 would show all
// four.
TEST_F(CourseTest, SmallThingsShowNearTheField) {
    Object& trees = race.stage.Owner().AddChild("Trees", [](Object& trees) {
        for (const float z : {60, 70, 150, 151}) trees.AddChild("tree").Add<Transform>(QVector3D(0, 0, z));
        auto& checker = trees.Add<HorseRangeChecker>();
        checker.parents = {&trees};
        checker.Things = {{.Range = 500}, {.Range = 30}};
    });
    PutField(100);
    race.horses[0]->SetPosition({0, 0, 120});
    race.horses[1]->SetPosition({});
    // Without race data this horse doesn't count; otherwise its place at 0 would bring the tree at
    // 60 into range.
    race.horses[1]->Data->RaceData.reset();
    game.Run(0.2);
    QList<bool> shown;
    for (const Object* tree : trees.Children()) shown << tree->IsActive();
    EXPECT_EQ(shown, (QList{false, true, true, false}));
}
