#include "engine/view/FieldRelease.h"

#include <QGuiApplication>
#include <QInputMethod>
#include <QPointerEvent>
#include <QQuickItem>

#include "engine/view/HitTest.h"

namespace engine {
namespace {

/// The field that an item is a part of, whether or not it takes text now.
QQuickItem* FieldOf(const QQuickItem* item) {
    while (item && !item->property("takesText").isValid()) item = item->parentItem();
    return const_cast<QQuickItem*>(item);
}

}  // namespace

void FieldRelease::Read(const QEvent& event, const QQuickWindow& window) {
    if (!event.isPointerEvent()) return;
    for (const QEventPoint& point : static_cast<const QPointerEvent&>(event).points()) {
        QQuickItem* const field = FieldOf(window.activeFocusItem());
        if (!field) {
            m_isElsewhere = false;  // the keys may have gone since the press
            return;
        }
        if (point.state() == QEventPoint::Pressed) {
            const QQuickItem* pressed = FieldOf(TopmostAt(*window.contentItem(), point.position()));
            m_isElsewhere = !pressed || !pressed->property("takesText").toBool();
            if (pressed != field) QGuiApplication::inputMethod()->commit();
        }
        // Not earlier: where the keyboard closes, all may move away from under the finger.
        if (point.state() == QEventPoint::Released && std::exchange(m_isElsewhere, false))
            QMetaObject::invokeMethod(field, "stopTyping");
    }
}

}  // namespace engine
