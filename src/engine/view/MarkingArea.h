#pragma once

#include "engine/view/TapArea.h"

namespace engine {

/// A TapArea over a line of text, along which the mouse can also be dragged. That is no click.
class MarkingArea : public TapArea {
    Q_OBJECT
    Q_PROPERTY(double now READ Now)

public:
    static double Now();  ///< in seconds, for telling taps that belong together

Q_SIGNALS:
    void dragged(QPointF from, QPointF to);  ///< not by a finger, which scrolls

protected:
    void mousePressEvent(QMouseEvent* event) override;
    void mouseMoveEvent(QMouseEvent* event) override;
    void mouseReleaseEvent(QMouseEvent* event) override;

private:
    QPointF m_from;
};

}  // namespace engine
