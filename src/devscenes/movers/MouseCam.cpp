/*
 * Turns mouse input into camera movement, one kind a frame: turning comes before moving, and the
 * wheel counts only while neither button is held or just released. Dragging locks the cursor;
 * letting go or disabling the component unlocks it. rotationY carries the pitch from frame to
 * frame, while the yaw is read back from the place.
 */
#include "devscenes/movers/MouseCam.h"

#include <QtMath>

#include "devscenes/movers/MouseAxes.h"

namespace Trovenna {

namespace {

float SignOf(double value) {
    return float((value > 0) - (value < 0));
}

}  // namespace

void MouseCam::MouseInput() {
    const Input& input = World::Current().input;
    if (input.IsPointerOverInterface() || input.IsButtonHeld(Qt::RightButton)) return;
    if (input.IsButtonHeld(Qt::LeftButton))
        MouseRightClick();
    else if (input.IsButtonHeld(Qt::MiddleButton))
        MouseMiddleButtonClicked();
    else if (input.IsButtonReleased(Qt::LeftButton) || input.IsButtonReleased(Qt::MiddleButton))
        ShowAndUnlockCursor();
    else
        MouseWheeling();
}

void MouseCam::ShowAndUnlockCursor() {
    World::Current().input.UnlockCursor();
}

void MouseCam::HideAndLockCursor() {
    World::Current().input.LockCursor();
}

void MouseCam::MouseRightClick() {
    HideAndLockCursor();
    Place& place = GetPlace();
    const QVector2D mouse = MouseAxes();
    const float turn =
        axes == RotationAxes::MouseY ? 0 : -mouse.x() * sensitivityX;  // a growing yaw turns left
    // Turns about the camera's own up axis and leaves rotationY alone.
    if (axes == RotationAxes::MouseX)
        return place.SetRotation(place.GetRotation() * QQuaternion::fromEulerAngles(0, turn, 0));

    // From the right hand, which unlike the Euler angles tells the yaw also when it looks straight down.
    const float yaw = qRadiansToDegrees(std::atan2(place.RightHand().z(), -place.RightHand().x()));
    // Eight units of upward mouse at sensitivity 2 add 16 degrees: from 80 that makes 96, held at
    // 90 so that the view cannot tip over backwards.
    rotationY = std::clamp(rotationY + mouse.y() * sensitivityY, minimumY, maximumY);
    place.SetEuler({-rotationY, yaw + turn, 0});
}

void MouseCam::MouseMiddleButtonClicked() {
    HideAndLockCursor();
    Place& place = GetPlace();
    const QVector2D mouse = MouseAxes();
    // Only the direction of the mouse counts, not its speed. The factor of 0 for y below keeps the
    // camera's height.
    const QVector3D way = place.RightHand() * SignOf(mouse.x()) + place.Forward() * SignOf(mouse.y());
    place.SetPosition(place.GetPosition() + way * QVector3D(1, 0, 1));
}

void MouseCam::MouseWheeling() {
    Place& place = GetPlace();
    if (const double notches = World::Current().input.Wheel())
        place.SetPosition(place.GetPosition() + place.Forward() * SignOf(notches));
}

}  // namespace Trovenna
