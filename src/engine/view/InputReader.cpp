/*
 * Turns window events into calls on the game's input, with positions divided by the scale of the
 * view. `ReadInput` picks the reader by event type and leaves other events alone. The left mouse
 * button is told as a finger too, so a press, drag and release reads like a touch.
 */
#include "engine/view/InputReader.h"

#include <QKeyEvent>
#include <QMouseEvent>
#include <QTouchEvent>
#include <QWheelEvent>

namespace engine {
namespace {

constexpr int MouseFinger = -1;

void ReadMouse(const QMouseEvent& event, double scale, Input& input) {
    if (event.deviceType() == QInputDevice::DeviceType::TouchScreen)
        return;  // made of a touch that has been read
    const QPointF position = event.position() / scale;
    if (event.type() == QEvent::MouseMove) {
        // A drag moves the finger; without the left button only the pointer moves.
        if (input.IsButtonHeld(Qt::LeftButton)) return input.Touch(Input::Moved, position, MouseFinger);
        return input.MovePointer(position);
    }
    const bool down = event.type() == QEvent::MouseButtonPress;
    // Drops a press of a button already held and a release of one that isn't, so that no touch
    // begins or ends twice. This must come before the lines that change the held state.
    if (down == input.IsButtonHeld(event.button())) return;
    if (down)
        input.PressButton(event.button());
    else
        input.ReleaseButton(event.button());
    if (event.button() == Qt::LeftButton)
        input.Touch(down ? Input::Began : Input::Ended, position, MouseFinger);
}

void ReadTouches(const QTouchEvent& event, double scale, Input& input) {
    if (event.deviceType() == QInputDevice::DeviceType::TouchPad) return;  // that moves the mouse
    for (const QEventPoint& point : event.points()) {
        // At a scale of 2, a point at 640 in the window is 320 for the game.
        const QPointF position = point.position() / scale;
        // One event may carry fingers in different states, so each is told by its own id. A finger
        // that rests is not told.
        if (point.state() == QEventPoint::Pressed) input.Touch(Input::Began, position, point.id());
        if (point.state() == QEventPoint::Updated) input.Touch(Input::Moved, position, point.id());
        if (point.state() == QEventPoint::Released) input.Touch(Input::Ended, position, point.id());
    }
}

void ReadKey(const QKeyEvent& event, Input& input) {
    // A key held down counts as one press, however often the system repeats it.
    if (event.isAutoRepeat()) return;
    if (event.type() == QEvent::KeyPress)
        input.PressKey(event.key());
    else
        input.ReleaseKey(event.key());
}

}  // namespace

void ReadInput(const QEvent& event, double scale, Input& input) {
    switch (event.type()) {
        case QEvent::MouseButtonPress:
        case QEvent::MouseMove:
        case QEvent::MouseButtonRelease:
            return ReadMouse(static_cast<const QMouseEvent&>(event), scale, input);
        case QEvent::TouchBegin:
        case QEvent::TouchUpdate:
        case QEvent::TouchEnd:
            return ReadTouches(static_cast<const QTouchEvent&>(event), scale, input);
        case QEvent::KeyPress:
        case QEvent::KeyRelease:
            return ReadKey(static_cast<const QKeyEvent&>(event), input);
        case QEvent::Wheel:
            // In steps of the wheel: an angle of 120 is 1, and a finer wheel's 60 is 0.5. The cast
            // keeps such fractions from being cut to 0.
            return input.TurnWheel(static_cast<const QWheelEvent&>(event).angleDelta().y() /
                                   double(QWheelEvent::DefaultDeltasPerStep));
        case QEvent::TouchCancel:
        case QEvent::FocusOut:
            // The releases of what is held may now never arrive, so everything is let go here.
            return input.ReleaseAll();
        default:
            return;
    }
}

}  // namespace engine
