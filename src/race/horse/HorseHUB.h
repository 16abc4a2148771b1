#pragma once

#include "engine/stage/Stage3D.h"

namespace Trovenna {
using namespace engine;

/// Keeps the marker over a horse facing the camera.
class HorseHUB : public Component {
public:
    void OnFixedStep() override {
        if (const Stage3D* stage = Owner().GetInParents<Stage3D>())
            Owner().Get<Transform>()->SetWorldRotation(stage->lens.GetRotation());
    }
};

}  // namespace Trovenna
