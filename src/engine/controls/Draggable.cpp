/*
 * Turns the player's gestures into one began, a moved for each new point and one ended per drag,
 * with m_dragged turning away calls out of turn.
 */
#include "engine/controls/Draggable.h"

namespace engine {

void Draggable::Begin(QPointF point) {
    if (m_dragged || !IsUsable()) return;
    m_dragged = true;
    m_point = point;
    Q_EMIT draggedChanged();
    began.Dispatch(point);
}

void Draggable::Move(QPointF point) {
    if (m_dragged && point != m_point) moved.Dispatch(point, point - std::exchange(m_point, point));
}

void Draggable::End() {
    if (!std::exchange(m_dragged, false)) return;
    Q_EMIT draggedChanged();
    ended.Dispatch(m_point);
}

}  // namespace engine
