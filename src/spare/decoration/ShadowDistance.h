#pragma once

#include "engine/objects/Component.h"
#include "stage/QualitySettings.h"

namespace Trovenna {
using namespace engine;

/// Sets how far from the camera shadows are drawn, for this scene and those after it.
class ShadowDistance : public Component {
public:
    float shadowDistance = 2000;

    void OnCreated() override { QualitySettings::shadowDistance = shadowDistance; }
};

}  // namespace Trovenna
