/*
 * Builds the 3D side of a race and measures its field of horses. Stage3D has to be on the object
 * before the RaceStage component, whose constructor looks it up for the cameras. Horses are held
 * through Ref, and one that is gone is skipped.
 */
#include "race/RaceStage.h"

#include "engine/View.h"
#include "engine/stage/Stage3D.h"

namespace Trovenna {

namespace {

constexpr float PodiumHeight = 0.3f;
constexpr float PodiumBeyondTheLine = 22;

CameraManager& AddCameras(Object& stage, Transform& finish, Transform& winner) {
    Object& object = stage.AddChild("Cameras");
    return object.Add<CameraManager>(*stage.Get<Stage3D>(),
                                     RaceCameras(object, finish.Owner(), winner.Owner()));
}

}  // namespace

RaceStage& RaceStage::Build(Object& parent) {
    const auto build = [](Object& object) {
        object.Add<View>("stage/StageView.qml");
        object.Add<Stage3D>();
        object.Add<RaceStage>(object);
    };
    return *parent.AddChild("RaceStage", build).Get<RaceStage>();
}

// The order of these members matters: the cameras are given the finish and the winner's spot, and
// the environment is given the cameras. The spot is a child of the marker, so its height is
// relative: 4.8 + (0.3 - 4.8) puts it at 0.3.
RaceStage::RaceStage(Object& object)
    : finalTarget(object.AddChild("finalTarget").Add<Transform>(QVector3D(0, MarkerHeight, 0))),
      transWin(finalTarget.Owner()
                   .AddChild("transWin")
                   .Add<Transform>(QVector3D(0, PodiumHeight - MarkerHeight, PodiumBeyondTheLine))),
      cameraManager(AddCameras(object, finalTarget, transWin)),
      environmentController(
          object.AddChild("Environment").Add<EnvironmentController>(cameraManager.cameras.ByRank())) {}

BaseHorseController& RaceStage::AddHorse(int index, std::shared_ptr<HorseData> data) {
    BaseHorseController& horse = BaseHorseController::AddTo(Owner());
    horse.Init(index, std::move(data));
    m_horses.emplace_back(&horse);
    return horse;
}

// x is the hindmost z and y the foremost: horses at 12, 15 and 9 give (9, 15), and no available
// horse gives (0, 0).
QVector2D RaceStage::HorseMinMaxPosition() const {
    std::optional<QVector2D> field;
    for (const Ref<BaseHorseController>& horse : m_horses) {
        if (!horse || !horse->IsAvailable()) continue;
        const float z = horse->Position().z();
        field = field ? QVector2D(std::min(field->x(), z), std::max(field->y(), z)) : QVector2D(z, z);
    }
    return field.value_or(QVector2D());
}

}  // namespace Trovenna
