/*
 * Follows each finger, and the mouse as one more, from landing to lifting, and clicks if it lifts
 * inside the area and on the screen it landed on. Touch and mouse events both end in Land, Move
 * and Lift, which share the list m_fingers. ShowPressed derives the pressed state from that list
 * after each change. LetGo empties it, so that a later lift finds no entry and doesn't click.
 */
#include "engine/view/TapArea.h"

#include <QJSEngine>
#include <QPointer>
#include <algorithm>

#include "engine/View.h"
#include "engine/World.h"
#include "engine/view/HitTest.h"

namespace engine {
namespace {

constexpr int Mouse = -1;

}  // namespace

TapArea::TapArea(QQuickItem* parent) : QQuickItem(parent) {
    setAcceptTouchEvents(true);
    setAcceptedMouseButtons(Qt::LeftButton);
}

void TapArea::KeepFingers(bool keeps) {
    setKeepTouchGrab(keeps);
    setKeepMouseGrab(keeps);
}

bool TapArea::contains(const QPointF& place) const {
    // What the item lacks to a fingertip is split between opposite sides: with 90, an item 40 wide
    // and 120 high gains 25 at the left and right, and nothing above or below.
    const double besides = qMax(0., m_fingertip - width()) / 2, above = qMax(0., m_fingertip - height()) / 2;
    if (!QRectF({}, size()).adjusted(-besides, -above, besides, above).contains(place)) return false;
    return !m_takes.isCallable() || m_takes.call({qjsEngine(this)->toScriptValue(place)}).toBool();
}

void TapArea::touchEvent(QTouchEvent* event) {
    event->accept();
    if (event->type() == QEvent::TouchCancel) return LetGo();  // the system has taken the fingers
    const QPointer<TapArea> self = this;                       // what a click opens may take it away
    for (const QEventPoint& point : event->points()) {
        // A finger only stops a list that rolls.
        if (point.state() == QEventPoint::Pressed && !IsInList(this, "moving"))
            Land(point.id(), point.position());
        if (point.state() == QEventPoint::Updated) Move(point.id(), point.position());
        if (point.state() == QEventPoint::Released) Lift(point.id(), point.position());
        if (!self) return;
    }
}

void TapArea::mousePressEvent(QMouseEvent* event) {
    Land(Mouse, event->position());
}

void TapArea::mouseMoveEvent(QMouseEvent* event) {
    Move(Mouse, event->position());
}

void TapArea::mouseReleaseEvent(QMouseEvent* event) {
    Lift(Mouse, event->position());
}

void TapArea::Land(int id, QPointF place) {
    m_fingers.push_back({id, place, place, ScreenAt(place)});
    ShowPressed();
    Q_EMIT felt(place);
}

void TapArea::Move(int id, QPointF place) {
    const auto finger = std::ranges::find(m_fingers, id, &Finger::id);
    // A finger that didn't land here, such as one that stopped a rolling list, or that was let go
    // since, has no entry and is ignored.
    if (finger == m_fingers.end()) return;
    finger->place = place;
    ShowPressed();
    Q_EMIT felt(place);
}

void TapArea::Lift(int id, QPointF place) {
    const auto finger = std::ranges::find(m_fingers, id, &Finger::id);
    if (finger == m_fingers.end()) return;
    // Copied, because erasing ends the entry while its landing place and screen are still needed
    // below.
    const Finger lifted = *finger;
    m_fingers.erase(finger);
    ShowPressed();
    // Another finger may have opened something over it meanwhile.
    if (contains(place) && ScreenAt(place) == lifted.screen) Q_EMIT clicked(lifted.landed);
}

void TapArea::LetGo() {
    m_fingers.clear();
    ShowPressed();
}

void TapArea::ShowPressed() {
    const bool pressed =
        std::ranges::any_of(m_fingers, [this](const Finger& finger) { return contains(finger.place); });
    // The new state is stored before the signal goes out, so that handlers already read it.
    if (std::exchange(m_pressed, pressed) != pressed) Q_EMIT pressedChanged();
}

const QQuickItem* TapArea::ScreenAt(QPointF place) const {
    World::Current().views->Draw();  // what was opened in this frame has no picture yet
    const QQuickItem* root = RootOf(this);
    return root ? engine::ScreenAt(*root, mapToItem(root, place)) : nullptr;
}

}  // namespace engine
