#pragma once

#include <QMatrix4x4>

#include "engine/objects/Object.h"
#include "engine/stage/Place.h"

namespace engine {

/// Gives its object a place in a 3D scene, measured from that of the nearest object above it that has one.
class Transform : public Component {
public:
    explicit Transform(QVector3D position = {}) { place.SetPosition(position); }

    Place place{this, "place", Control::Optional};

    /// From the space of what stands below `object` to that of the scene.
    static QMatrix4x4 ToScene(const Object* object);
    QVector3D WorldPosition() const { return ToScene(Owner().Parent()).map(place.GetPosition()); }
    QQuaternion WorldRotation() const { return TurnAbove() * place.GetRotation(); }
    void SetWorldPosition(QVector3D position);
    void SetWorldRotation(const QQuaternion& rotation) {
        place.SetRotation(TurnAbove().inverted() * rotation);
    }

private:
    QQuaternion TurnAbove() const;
};

}  // namespace engine
