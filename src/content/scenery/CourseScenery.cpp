/*
 * Builds a race course from its CourseData: landmarks in sections, small props along the way, the
 * winner's stage and the track post. Range checkers on the surroundings decide later what is
 * visible, so most props start hidden. MapConfiguration comes last, because it takes references to
 * the parts built before it.
 */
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

constexpr float SectionStarts[] = {0, 750, 1500, 2250};
constexpr float SectionHalf = 375;
constexpr float WaysideEvery = 150;
constexpr float LongestRace = 3600;
constexpr float NoseAhead = 1.5f;  // of the point of a horse that the race measures

// Landmarks stand 375 m apart: A at 0, B at 375, A at 750, up to B at 2625. Just the first section
// starts visible.
void AddLandmarks(Object& env, const CourseData& data) {
    auto& checker = env.Add<HorseRangeBigChecker>();
    for (const float start : SectionStarts) {
        Object& section = env.AddChild("Section");
        section.SetActive(start == 0);
        Prop::AddTo(section, data.landmarks + "A", {0, 0, start});
        Prop::AddTo(section, data.landmarks + "B", {0, 0, start + SectionHalf});
        if (!data.wheel.isEmpty())
            Prop::AddTo(section, data.wheel, {-150, 33, start + 190})
                .Owner()
                .Add<RotationObject>()
                ._speedRotation = {4, 0, 0};
        // The order matters, since the checker shows sections by index and removes them from the
        // front.
        checker.BuildingAreas.emplace_back(&section);
    }
    checker.maxBuilding = std::ssize(SectionStarts);
}

void AddWayside(Object& env, const CourseData& data) {
    Object& wayside = env.AddChild("Wayside");
    // Props stand at 75, 225 and so on up to 3525.
    for (float z = WaysideEvery / 2; z < LongestRace; z += WaysideEvery)
        Prop::AddTo(wayside, data.wayside, {0, 0, z}).Owner().SetActive(false);
    auto& checker = env.Add<HorseRangeChecker>();
    checker.parents = {&wayside};
    // The group starts without things; the checker's OnCreated fills it with the children of
    // Wayside.
    checker.Things = {{.Range = 420}};
}

void Build(Object& course, const CourseData& data) {
    Object& env = course.AddChild("Surroundings");
    env.Add<View>("content/scenery/Surroundings.qml");
    AddLandmarks(env, data);
    AddWayside(env, data);

    auto& winnerStage = course.AddChild("WinnerStage").Add<Transform>();
    winnerStage.Owner().SetActive(false);
    winnerStage.Owner().Add<View>("content/scenery/WinnerStage.qml");
    NamedEffect("Confetti").Instantiate(&winnerStage.Owner());

    course.Add<View>("content/scenery/Course.qml");
    auto& map =
        course.Add<MapConfiguration>(data, env, winnerStage, TrackPostController::AddTo(course, data.posts));
    // SetFinishLinePos adds this, so a finish at 1200 is drawn at 1201.5.
    map._offsetFinishLine = {0, 0, NoseAhead};
}

}  // namespace

Template TemplateOf(const QString& key) {
    const CourseData& data = CourseData::Of(key);
    if (data.key.isEmpty()) return {};
    // Capturing by reference is possible because CourseData::Of returns static data, which
    // outlives the template.
    return {key, [&data](Object& course) { Build(course, data); }};
}

}  // namespace Trovenna::CourseScenery
