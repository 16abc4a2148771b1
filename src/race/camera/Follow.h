#pragma once

#include "engine/stage/Transform.h"

namespace Trovenna {
using namespace engine;

/// Keeps its object on the middle of the track, level with a target.
class Follow : public Component {
public:
    Ref<Transform> target;
    QVector3D _pos;  ///< by how much it stays below and behind
    bool useLerp = false;
    float lefpValue = 0.5f;  ///< the part of the way that it then makes in a frame
    bool Active = true;

    /// Once a frame, after the target has moved.
    void KeepUp() {
        if (!Active || !target) return;
        Place& place = Owner().Get<Transform>()->place;
        const QVector3D goal = (target->WorldPosition() - _pos) * QVector3D(0, 1, 1);
        const float part = useLerp ? std::clamp(lefpValue, 0.f, 1.f) : 1;
        place.SetPosition(goal + (place.GetPosition() - goal) * (1 - part));
    }
};

}  // namespace Trovenna
