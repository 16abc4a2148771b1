#pragma once

#include "engine/stage/Stage3D.h"
#include "race/camera/MoveAroundObject.h"
#include "race/horse/BaseHorseController.h"

namespace Trovenna {

/// One horse on a lawn, to be looked at: a drag walks the camera around it. Its picture fills what holds it.
class Paddock : public Component {
public:
    static Paddock& Build(Object& parent);
    explicit Paddock(Object& object);  ///< builds the rest on it

    BaseHorseController& horse;  ///< unseen until it is dressed
    Camera& camera;
    MoveAroundObject& orbit;

    void OnLateUpdate() override { Owner().Get<Stage3D>()->LookThrough(camera); }
};

}  // namespace Trovenna
