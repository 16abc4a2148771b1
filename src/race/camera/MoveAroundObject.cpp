/*
 * Turns drags over the scene into pitch and yaw, and puts the object at a fixed distance from its
 * target. Drags move the wanted angles, a spring draws the shown ones after them, and the position
 * follows from those.
 */
#include "race/camera/MoveAroundObject.h"

#include <cmath>

#include "engine/World.h"

namespace Trovenna {

namespace {

// With the default sensitivity of 3, a movement of 10 turns it by 3 degrees.
constexpr float MovementOfAUnit = 0.1f;

/// A spring that comes to rest as fast as it can without swinging.
void SmoothDamp(QVector3D& value, QVector3D& velocity, QVector3D goal, float smoothTime, float seconds) {
    // The time must be above zero. With 0.2 s the stiffness is 10, and from rest about 41% of the
    // way is left after 0.2 s.
    const float stiffness = 2 / smoothTime, decay = std::exp(-stiffness * seconds);
    const QVector3D away = value - goal, change = (velocity + stiffness * away) * seconds;
    velocity = (velocity - stiffness * change) * decay;
    value = goal + (away + change) * decay;
}

}  // namespace

void MoveAroundObject::OnStarted() {
    // Starts from the rotation that was set up, or the first drag would jump.
    _currentRotation = Own().place.GetEuler();
    _rotationX = _currentRotation.x();
    _rotationY = _currentRotation.y();
}

void MoveAroundObject::OnUpdate() {
    const Input& input = World::Current().input;
    if (input.TouchPhase() == Input::None || input.IsPointerOverInterface()) return;
    dragging |= input.TouchPhase() == Input::Began;
    if (dragging) Rotate(input.TouchMovement() * MovementOfAUnit);
    if (input.TouchPhase() == Input::Ended) dragging = false;
}

void MoveAroundObject::Rotate(QPointF movement) {
    // To the right of the screen is -x, and its y runs downwards.
    _rotationY -= float(movement.x()) * _mouseSensitivity;
    _rotationX = std::clamp(_rotationX - float(movement.y()) * _mouseSensitivity, _rotationXMinMax.x(),
                            _rotationXMinMax.y());
    SmoothDamp(_currentRotation, _smoothVelocity, {_rotationX, _rotationY, 0}, _smoothTime,
               float(Clock().Delta()));
    Own().place.SetEuler(_currentRotation);
    KeepUp();
}

void MoveAroundObject::KeepUp() {
    // Without a target it turns on the spot.
    if (_target)
        Own().SetWorldPosition(_target->WorldPosition() + aimAbove -
                               Own().place.Forward() * _distanceFromTarget);
}

}  // namespace Trovenna
