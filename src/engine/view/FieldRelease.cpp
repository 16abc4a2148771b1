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
    const bool isPress = event.type() == QEvent::MouseButtonPress || event.type() == QEvent::TouchBegin;
    const bool isRelease = event.type() == QEvent::MouseButtonRelease || event.type() == QEvent::TouchEnd;
    if (!isPress && !isRelease) return;
    QQuickItem* const field = FieldOf(window.activeFocusItem());
    if (!field) return;

    if (isPress) {
        const QPointF place = static_cast<const QPointerEvent&>(event).points().first().position();
        const QQuickItem* pressed = FieldOf(TopmostAt(*window.contentItem(), place));
        m_isElsewhere = !pressed || !pressed->property("takesText").toBool();
        if (pressed != field) QGuiApplication::inputMethod()->commit();
    } else if (std::exchange(m_isElsewhere, false)) {
        // Not earlier: where the keyboard closes, all may move away from under the finger.
        QMetaObject::invokeMethod(field, "stopTyping");
    }
}

}  // namespace engine
