#include "engine/view/TapGuard.h"

#include <QGuiApplication>
#include <QLineF>
#include <QPointerEvent>
#include <QStyleHints>

#include "engine/view/HitTest.h"

namespace engine {
namespace {

constexpr double FingerWidth = 90;  // screen units

bool IsTap(const QEvent& event) {
    return event.type() == QEvent::MouseButtonPress || event.type() == QEvent::MouseButtonDblClick ||
           event.type() == QEvent::TouchBegin;
}

}  // namespace

bool TapGuard::Takes(const QEvent& event) {
    if (!IsTap(event)) return false;
    const auto& tap = static_cast<const QPointerEvent&>(event);
    const QPointF place = tap.points().first().position() / m_root.scale();
    const quint64 sinceLast = tap.timestamp() - std::exchange(m_lastTap, tap.timestamp());
    const bool goesOn = sinceLast < quint64(qGuiApp->styleHints()->mouseDoubleClickInterval()) &&
                        QLineF(place, m_place).length() < FingerWidth;
    const QQuickItem* screen = ScreenAt(place);
    if (goesOn && (m_wasHidden || screen != m_screen)) return true;

    m_place = place;
    Follow(screen);
    return false;
}

void TapGuard::Follow(const QQuickItem* screen) {
    m_screen = screen;
    m_wasHidden = false;
    m_watch = std::make_unique<QObject>();
    if (!screen) return;
    const auto hide = [this] { m_wasHidden = true; };
    QObject::connect(screen, &QQuickItem::visibleChanged, m_watch.get(), hide);
    QObject::connect(screen, &QObject::destroyed, m_watch.get(), hide);
}

/// The nearest thing as large as the window that holds what is tapped.
const QQuickItem* TapGuard::ScreenAt(QPointF place) const {
    const QQuickItem* item = TopmostAt(m_root, place);
    while (item && item != &m_root && item->size() != m_root.size()) item = item->parentItem();
    return item == &m_root ? nullptr : item;
}

}  // namespace engine
