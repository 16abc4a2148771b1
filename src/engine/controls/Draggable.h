#pragma once

#include "engine/controls/Selectable.h"

namespace engine {

/// An area from which the player drags: a card to a DropZone, a notice aside, a horse around. It moves
/// nothing itself. Points are in screen units, and every drag that began ends, also when its screen is
/// hidden.
class Draggable : public Selectable {
    Q_OBJECT
    Q_PROPERTY(bool dragged READ IsDragged NOTIFY draggedChanged)

public:
    using Selectable::Selectable;

    bool IsDragged() const { return m_dragged; }

    // What the player does.
    Q_INVOKABLE void Begin(QPointF point);
    Q_INVOKABLE void Move(QPointF point);
    Q_INVOKABLE void End();

    Signal<QPointF> began;
    Signal<QPointF, QPointF> moved;  ///< where to, and by how much
    Signal<QPointF> ended;           ///< after the drop, if there is one

    void OnScreenHidden() override { End(); }

Q_SIGNALS:
    void draggedChanged();

private:
    bool m_dragged = false;
    QPointF m_point;
};

}  // namespace engine
