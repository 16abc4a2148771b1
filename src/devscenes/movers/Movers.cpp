/*
 * Moves cameras and objects in different ways to try them out: three of the movers swing a
 * transform about another through RotateAround, one runs straight ahead, and one turns its object
 * by where UnderPointer finds the mouse. They act in OnUpdate and skip the frame when a target or
 * camera they need is not set. MouseCam2 also relies on OnStarted, which records the offset it is
 * to keep.
 */
#include "devscenes/movers/Movers.h"

#include <QtMath>

#include "devscenes/movers/MouseAxes.h"

namespace Trovenna {

namespace {

constexpr QVector3D LeftAxis(1, 0, 0), UpAxis(0, 1, 0), TrackAxis(0, 0, 1);

bool IsLeftButtonHeld() {
    return World::Current().input.IsButtonHeld(Qt::LeftButton);
}

void RotateAround(Transform& thing, const Transform& centre, QVector3D axis, float degrees) {
    const QQuaternion turn = QQuaternion::fromAxisAndAngle(axis, degrees);
    const QVector3D middle = centre.WorldPosition();
    // Swings the offset from the centre, here (3, 0, 0) by 90 degrees about TrackAxis to (0, 3,
    // 0). The thing itself then turns by the same angle, so it keeps the same side towards the
    // centre.
    thing.SetWorldPosition(middle + turn.rotatedVector(thing.WorldPosition() - middle));
    thing.SetWorldRotation((turn * thing.WorldRotation()).normalized());
}

/// What lies under the pointer, so far in front of the camera.
QVector3D UnderPointer(const Camera& camera, float depth) {
    const Input& input = World::Current().input;
    const QPointF fromMiddle =
        input.PointerPosition() - QPointF(input.screen.width(), input.screen.height()) / 2;
    // The field of view spans the height of a 16:9 area: on a screen of 1600 by 1200 that is 900,
    // so a pointer 450 above the middle looks up by exactly half the field of view.
    const double fieldHeight = std::min(input.screen.height(), input.screen.width() * 9 / 16);
    const QPointF slope =
        fromMiddle * 2 * std::tan(qDegreesToRadians(camera.optics.fieldOfView / 2)) / fieldHeight;
    const QVector3D ray(float(-slope.x()), float(-slope.y()), 1);
    return camera.WorldPosition() + camera.WorldRotation().rotatedVector(ray * depth);
}

}  // namespace

void MouseCam2::OnStarted() {
    if (target) _pos = target->WorldPosition() - Owner().Get<Transform>()->WorldPosition();
}

void MouseCam2::OnUpdate() {
    if (!target) return;
    Transform& own = *Owner().Get<Transform>();
    // Goes half the remaining way each frame: a gap of 8 becomes 4, then 2.
    own.SetWorldPosition((own.WorldPosition() + target->WorldPosition() - _pos) / 2);
    if (!IsLeftButtonHeld()) return;
    RotateAround(own, *target, UpAxis, speed * MouseAxes().x());
    RotateAround(own, *target, LeftAxis, speed * -MouseAxes().y());
}

void Example::OnUpdate() {
    constexpr float DegreesASecond = 20;
    if (target)
        RotateAround(*Owner().Get<Transform>(), *target, TrackAxis, DegreesASecond * float(Clock().Delta()));
}

void horse::OnUpdate() {
    constexpr float MetresASecond = 10;
    Place& place = GetPlace();
    place.SetPosition(place.GetPosition() + place.Forward() * MetresASecond * float(Clock().Delta()));
}

void testCamera::OnUpdate() {
    if (cameraObj && myGameObj && IsLeftButtonHeld())
        RotateAround(*cameraObj, *myGameObj, TrackAxis, speed * -MouseAxes().y());
}

void rotateobject::OnUpdate() {
    const Input& input = World::Current().input;
    if (!cam || input.IsPointerOverInterface()) return;
    if (input.IsButtonPressed(Qt::LeftButton)) {
        Rotate();
        dragging = true;
    }
    if (input.IsButtonReleased(Qt::LeftButton)) Rotate();
    // Holding the button is not enough to drag: dragging begins only with a press outside the
    // interface.
    dragging &= IsLeftButtonHeld();  // also when it was let go over a control
    if (dragging) Rotate();
}

void rotateobject::Rotate() {
    constexpr float LeastSideways = 5;
    Transform& own = *Owner().Get<Transform>();
    const QVector3D position = own.WorldPosition();
    const QVector3D away = position - UnderPointer(*cam, cam->WorldPosition().y() - position.y());
    const float toTheRight = -away.x();
    // At 10 to the right and 10 in z, atan2 gives 45 degrees and the yaw is 225. At 5 or less to
    // the right the yaw is 0.
    const float yaw =
        toTheRight > LeastSideways ? 5 * qRadiansToDegrees(std::atan2(away.z(), toTheRight)) : 0;
    const float pitch = -10 * qRadiansToDegrees(std::atan2(away.z(), away.y()));
    // Covers only a part of the way each frame, in proportion to the time passed, so the object
    // eases towards the wanted rotation.
    own.SetWorldRotation(QQuaternion::slerp(own.WorldRotation(), QQuaternion::fromEulerAngles(pitch, yaw, 0),
                                            rotationSpeed * float(Clock().Delta())));
}

}  // namespace Trovenna
