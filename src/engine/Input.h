#pragma once

#include <QPointF>
#include <QSet>

namespace engine {

/// The player's fingers and keys. A mouse counts as the first finger.
class Input {
public:
    enum Phase { None, Began, Moved, Held, Ended };

    int TouchCount() const { return m_phase == None || m_phase == Ended ? 0 : 1; }
    Phase TouchPhase() const { return m_phase; }  ///< of the first finger, in this frame
    QPointF TouchPosition() const { return m_position; }
    QPointF TouchMovement() const { return m_movement; }
    bool IsKeyPressed(int key) const { return m_keys.contains(key); }  ///< went down since the last frame

    // Told by the window, or by a test.
    void Touch(Phase phase, QPointF position) {
        if (phase == Began) m_position = position;
        m_movement += position - m_position;
        m_position = position;
        m_phase = m_phase == Began && phase == Moved ? Began : phase;
    }
    void PressKey(int key) { m_keys.insert(key); }

    void EndFrame() {
        m_keys.clear();
        m_movement = {};
        if (m_phase == Ended) m_phase = None;
        if (m_phase == Began || m_phase == Moved) m_phase = Held;
    }

private:
    Phase m_phase = None;
    QPointF m_position;
    QPointF m_movement;
    QSet<int> m_keys;
};

}  // namespace engine
