#pragma once

#include "engine/controls/Text.h"
#include "engine/stage/Transform.h"

namespace Trovenna {
using namespace engine;

enum class EnvironmentType { TOKYO, RAINBOW, KOREA };

/// A post beside the track that tells the metres from the start.
class TrackPostController : public Transform {
public:
    static TrackPostController& AddTo(Object& course, EnvironmentType type);
    explicit TrackPostController(EnvironmentType type) : type(type) {}

    const EnvironmentType type;
    Text label{this, "label"};
    Control meterSign{this, "meterSign"};

    void SetDistance(int distance);
    TrackPostController& Copy() const;  ///< another one at its place
};

}  // namespace Trovenna
