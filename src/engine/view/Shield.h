#pragma once

#include <QQuickItem>

namespace engine {

/// Ends every touch, click, turn of the wheel and hovering that reaches it: nothing behind it notices them.
class Shield : public QQuickItem {
    Q_OBJECT

public:
    Shield() {
        setAcceptTouchEvents(true);
        setAcceptedMouseButtons(Qt::AllButtons);
        setAcceptHoverEvents(true);
    }

protected:
    void touchEvent(QTouchEvent* event) override { event->accept(); }
    void mousePressEvent(QMouseEvent* event) override { event->accept(); }
    void mouseDoubleClickEvent(QMouseEvent* event) override { event->accept(); }
    void wheelEvent(QWheelEvent* event) override { event->accept(); }
    void hoverEnterEvent(QHoverEvent* event) override { event->accept(); }
};

}  // namespace engine
