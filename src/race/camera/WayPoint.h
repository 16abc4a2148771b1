#pragma once

#include "engine/stage/Place.h"

namespace Trovenna {
using namespace engine;

/// Where a camera stands and where it looks, in the space of its parent.
struct WayPoint {
    static WayPoint Looking(QVector3D from, QVector3D at) {
        return {from, QQuaternion::fromDirection(at - from, {0, 1, 0})};
    }

    void Put(Place& place) const {
        place.SetPosition(position);
        place.SetRotation(rotation);
    }

    QVector3D position;
    QQuaternion rotation;
};

}  // namespace Trovenna
