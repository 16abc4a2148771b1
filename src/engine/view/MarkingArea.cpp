#include "engine/view/MarkingArea.h"

#include <cmath>

#include "engine/World.h"

namespace engine {
namespace {

constexpr double Slip = 15;  // screen units that a click may stray

}  // namespace

double MarkingArea::Now() {
    return World::Current().device.time->SinceStart();
}

void MarkingArea::mousePressEvent(QMouseEvent* event) {
    m_from = event->position();
    TapArea::mousePressEvent(event);
}

void MarkingArea::mouseMoveEvent(QMouseEvent* event) {
    const QPointF place = event->position();
    if (!keepMouseGrab() && std::abs(place.x() - m_from.x()) < Slip) return TapArea::mouseMoveEvent(event);
    setKeepMouseGrab(true);  // no list scrolls with it any more
    LetGo();
    Q_EMIT dragged(m_from, place);
}

void MarkingArea::mouseReleaseEvent(QMouseEvent* event) {
    setKeepMouseGrab(false);
    TapArea::mouseReleaseEvent(event);
}

}  // namespace engine
