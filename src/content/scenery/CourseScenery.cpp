#include "content/scenery/CourseScenery.h"

#include "content/EffectTemplate.h"
#include "content/decoration/RotationObject.h"
#include "content/scenery/HorseRangeBigChecker.h"
#include "content/scenery/HorseRangeChecker.h"
#include "content/scenery/MapConfiguration.h"
#include "engine/View.h"
#include "stage/Prop.h"

namespace Trovenna::CourseScenery {

namespace {

/// What stands at fixed places of a course. stage/Air.qml has its light, Surroundings.qml what repeats along
/// it.
struct Plan {
    QString key;  ///< as the race data names it
    EnvironmentType posts;
    QString landmarks;  ///< two shapes, with an A and a B behind this name, that take turns
    QString wayside;    ///< a small one
    QString wheel;      ///< one that turns
};

const Plan Plans[] = {
    {"TOKYO", EnvironmentType::TOKYO, "park", "lanterns"},
    {"TOKYO CITY", EnvironmentType::TOKYO, "city", "banners", "wheel"},
    {"SEOUL", EnvironmentType::KOREA, "palace", "lanterns"},
    {"LIGHT CITY", EnvironmentType::TOKYO, "neon", "arch", "neonWheel"},
    {"GALAXY ROAD", EnvironmentType::RAINBOW, "space", "hoop", "station"},
};

constexpr float SectionStarts[] = {0, 750, 1500, 2250};
constexpr float SectionHalf = 375;
constexpr float WaysideEvery = 150;
constexpr float LongestRace = 3600;
constexpr float NoseAhead = 1.5f;  // of the point of a horse that the race measures

void AddLandmarks(Object& env, const Plan& plan) {
    auto& checker = env.Add<HorseRangeBigChecker>();
    for (const float start : SectionStarts) {
        Object& section = env.AddChild("Section");
        section.SetActive(start == 0);
        Prop::AddTo(section, plan.landmarks + "A", {0, 0, start});
        Prop::AddTo(section, plan.landmarks + "B", {0, 0, start + SectionHalf});
        if (!plan.wheel.isEmpty())
            Prop::AddTo(section, plan.wheel, {-150, 33, start + 190})
                .Owner()
                .Add<RotationObject>()
                ._speedRotation = {4, 0, 0};
        checker.BuildingAreas.emplace_back(&section);
    }
    checker.maxBuilding = std::ssize(SectionStarts);
}

void AddWayside(Object& env, const Plan& plan) {
    Object& wayside = env.AddChild("Wayside");
    for (float z = WaysideEvery / 2; z < LongestRace; z += WaysideEvery)
        Prop::AddTo(wayside, plan.wayside, {0, 0, z}).Owner().SetActive(false);
    auto& checker = env.Add<HorseRangeChecker>();
    checker.parents = {&wayside};
    checker.Things = {{.Range = 420}};
}

void Build(Object& course, const Plan& plan) {
    Object& env = course.AddChild("Surroundings");
    env.Add<View>("content/scenery/Surroundings.qml");
    AddLandmarks(env, plan);
    AddWayside(env, plan);

    Prop& winnerStage = Prop::AddTo(course, "podium");
    winnerStage.Owner().SetActive(false);
    NamedEffect("Confetti").Instantiate(&winnerStage.Owner());

    course.Add<View>("content/scenery/Course.qml");
    auto& map = course.Add<MapConfiguration>(plan.key, env, winnerStage,
                                             TrackPostController::AddTo(course, plan.posts));
    map._offsetFinishLine = {0, 0, NoseAhead};
}

}  // namespace

Template TemplateOf(const QString& key) {
    for (const Plan& plan : Plans)
        if (plan.key == key) return {key, [&plan](Object& course) { Build(course, plan); }};
    return {};
}

}  // namespace Trovenna::CourseScenery
