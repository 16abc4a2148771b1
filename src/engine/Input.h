#pragma once

#include <QPointF>
#include <QSet>
#include <QSizeF>
#include <functional>
#include <optional>
#include <vector>

namespace engine {

/// The player's fingers, mouse and keys, as they stand in this frame. Places are in screen units.
class Input {
public:
    enum Phase { None, Began, Moved, Held, Ended };
    struct Finger {
        int id = 0;
        Phase phase = None;
        QPointF position;
        QPointF movement;  ///< since the last frame
    };

    // Fingers, in the order they came down. The left mouse button is one too. Each is Began in one frame and
    // Ended in a later one, however short the tap.
    const std::vector<Finger>& Fingers() const { return m_fingers; }
    Phase TouchPhase() const { return First().phase; }
    QPointF TouchPosition() const { return First().position; }
    QPointF TouchMovement() const { return First().movement; }
    /// The number of the latest touch while any finger is seen, 0 otherwise.
    int CurrentTouch() const { return m_fingers.empty() ? 0 : m_touches; }
    double TouchedAt() const;  ///< when it began, by the device's time; now while no finger is seen

    // The pointer: the mouse, or the first finger.
    QPointF PointerPosition() const { return m_lockedAt.value_or(m_pointer); }
    QPointF PointerMovement() const { return m_pointerMovement; }
    bool IsPointerOverInterface() const { return isInterfaceAt && isInterfaceAt(PointerPosition()); }
    /// Notches since the last frame; away from the player is positive.
    double Wheel() const { return m_wheel; }

    // A locked cursor is hidden and stays where it is, while the mouse's movement still counts.
    void LockCursor() { m_lockedAt = PointerPosition(); }
    void UnlockCursor() { m_lockedAt.reset(); }
    bool IsCursorLocked() const { return m_lockedAt.has_value(); }

    // Pressed and released mean: since the last frame.
    bool IsButtonPressed(Qt::MouseButton button) const { return m_buttons.pressed.contains(button); }
    bool IsButtonHeld(Qt::MouseButton button) const { return m_buttons.held.contains(button); }
    bool IsButtonReleased(Qt::MouseButton button) const { return m_buttons.released.contains(button); }
    bool IsKeyPressed(int key) const { return m_keys.pressed.contains(key); }
    bool IsKeyHeld(int key) const { return m_keys.held.contains(key); }

    // Told by the window, or by a test.
    void Touch(Phase phase, QPointF position, int finger = 0);
    void MovePointer(QPointF position);
    void PutPointer(QPointF position) { m_pointer = position; }  ///< it wasn't the player who moved it
    void TurnWheel(double notches) { m_wheel += notches; }
    void PressButton(Qt::MouseButton button) { m_buttons.Press(button); }
    void ReleaseButton(Qt::MouseButton button) { m_buttons.Release(button); }
    void PressKey(int key) { m_keys.Press(key); }
    void ReleaseKey(int key) { m_keys.Release(key); }
    void ReleaseAll();                           ///< the window won't hear of it when the player lets go
    std::function<bool(QPointF)> isInterfaceAt;  ///< whether a touch there would end in a control or a window
    QSizeF screen{1920, 1080};

    void EndFrame();

private:
    struct Switches {
        QSet<int> pressed, held, released;

        void Press(int which);
        void Release(int which);
    };

    Finger First() const { return m_fingers.empty() ? Finger{.position = m_pointer} : m_fingers.front(); }

    std::vector<Finger> m_fingers;
    int m_touches = 0;
    double m_touchedAt = 0;         ///< the latest one
    std::vector<Finger> m_waiting;  ///< touches that would have hidden an earlier one from this frame
    QPointF m_pointer;
    QPointF m_pointerMovement;
    std::optional<QPointF> m_lockedAt;
    double m_wheel = 0;
    Switches m_buttons;
    Switches m_keys;
};

}  // namespace engine
