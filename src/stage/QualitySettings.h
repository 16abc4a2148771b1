#pragma once

#include <limits>

namespace Trovenna {

/// What holds for every 3D scene.
struct QualitySettings {
    /// Metres from the camera, beyond which horses cast no shadow. That of the scenery is painted on.
    static inline float shadowDistance = std::numeric_limits<float>::infinity();
};

}  // namespace Trovenna
