#pragma once

#include <QVector2D>

#include "engine/stage/Transform.h"

namespace Trovenna {
using namespace engine;

/// Swings its object around a target while the player drags over the scene.
class MoveAroundObject : public Component {
public:
    Ref<Transform> _target;
    QVector3D aimAbove;  ///< the point of the target that it swings about
    float _mouseSensitivity = 3;
    float _distanceFromTarget = 3;
    float _smoothTime = 0.2f;
    QVector2D _rotationXMinMax{-40, 40};

    void KeepUp();  ///< with a target that has moved

    void OnStarted() override;
    void OnUpdate() override;

private:
    Transform& Own() const { return *Owner().Get<Transform>(); }
    void Rotate(QPointF movement);

    float _rotationX = 0;  ///< where the drags lead: pitch and yaw
    float _rotationY = 0;
    QVector3D _currentRotation;
    QVector3D _smoothVelocity;
    bool dragging = false;
};

}  // namespace Trovenna
