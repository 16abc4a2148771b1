/*
 * Swallows the second press of a quick pair if the screen under it has changed since the first.
 * Takes compares a new press with the last one it let through, by time, distance and screen.
 * Follow then watches the new screen for being hidden or destroyed, which comparing pointers would
 * miss once it is back.
 */
#include "engine/view/TapGuard.h"

#include <QGuiApplication>
#include <QLineF>
#include <QPointerEvent>
#include <QStyleHints>
#include <algorithm>

#include "engine/view/HitTest.h"

namespace engine {
namespace {

constexpr double FingerWidth = 90;  // screen units

// An update counts too: a further finger lands in one while the first is still down.
bool IsTap(const QEvent& event) {
    return event.type() == QEvent::MouseButtonPress || event.type() == QEvent::MouseButtonDblClick ||
           event.type() == QEvent::TouchBegin || event.type() == QEvent::TouchUpdate;
}

}  // namespace

bool TapGuard::Takes(const QEvent& event) {
    if (!IsTap(event)) return false;
    const auto& tap = static_cast<const QPointerEvent&>(event);
    const auto isIn = [&](QEventPoint::State state) {
        return std::ranges::find(tap.points(), state, &QEventPoint::state);
    };
    const auto finger = isIn(QEventPoint::Pressed);
    // An event is taken as a whole, and another finger's release must be heard.
    if (finger == tap.points().end() || isIn(QEventPoint::Released) != tap.points().end()) return false;
    const QPointF place = finger->position() / m_root.scale();
    const bool goesOn =
        tap.timestamp() - m_lastTap < quint64(qGuiApp->styleHints()->mouseDoubleClickInterval()) &&
        QLineF(place, m_place).length() < FingerWidth;
    const QQuickItem* screen = ScreenAt(m_root, place);
    // A tap beside a button meets another thing than the button, though nothing has come or gone.
    const bool isSame = screen == m_screen || ScreenAt(m_root, m_place) == m_screen;
    if (goesOn && (m_wasHidden || !isSame)) return true;

    // A swallowed tap doesn't get here. With an interval of 400 ms and taps at 0, 300 and 500, the
    // third is heard even if the second was taken.
    m_lastTap = tap.timestamp();
    m_place = place;
    Follow(screen);
    return false;
}

void TapGuard::Follow(const QQuickItem* screen) {
    m_screen = screen;
    m_wasHidden = false;
    // Replacing the watch also ends the connections to the former screen.
    m_watch = std::make_unique<QObject>();
    if (!screen) return;
    const auto hide = [this] { m_wasHidden = true; };
    QObject::connect(screen, &QQuickItem::visibleChanged, m_watch.get(), hide);
    QObject::connect(screen, &QObject::destroyed, m_watch.get(), hide);
}

}  // namespace engine
