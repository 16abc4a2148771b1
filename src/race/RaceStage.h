#pragma once

#include "content/scenery/FieldOfHorses.h"
#include "race/camera/CameraManager.h"
#include "race/course/EnvironmentController.h"
#include "race/horse/BaseHorseController.h"

namespace Trovenna {

/// All of a race that is seen in 3D: its cameras, its course and its horses. Its picture fills what holds it
/// and takes no touches.
class RaceStage : public FieldOfHorses {
public:
    static RaceStage& Build(Object& parent);
    explicit RaceStage(Object& object);  ///< builds the rest on it

    /// The finish marker; the cameras of the finish and the winner's spot move with it.
    Transform& finalTarget;
    Transform& transWin;  ///< take its WorldPosition
    CameraManager& cameraManager;
    EnvironmentController& environmentController;

    void SetDistance(float metres) { finalTarget.place.SetPosition({0, MarkerHeight, metres}); }
    BaseHorseController& AddHorse(int index, std::shared_ptr<HorseData> data);
    QVector2D HorseMinMaxPosition() const override;

private:
    static constexpr float MarkerHeight = 4.8f;

    std::vector<Ref<BaseHorseController>> m_horses;
};

}  // namespace Trovenna
