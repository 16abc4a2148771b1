#include "engine/view/LinkArea.h"

namespace engine {
namespace {

constexpr int Reach = 45;  // screen units

}  // namespace

QString LinkArea::LinkNear(QPointF place) const {
    QString link;
    const QRectF around = QRectF({}, m_label.size()).adjusted(-Reach, -Reach, Reach, Reach);
    if (!around.contains(place)) return link;
    // A label only tells what is at one place, so it is felt for in growing circles.
    for (int radius = 0; radius <= Reach && link.isEmpty(); radius += 3)
        for (int angle = 0; angle < 360 && link.isEmpty(); angle += radius ? 15 : 360) {
            const QPointF at = place + QLineF::fromPolar(radius, angle).p2();
            QMetaObject::invokeMethod(&m_label, "linkAt", Q_RETURN_ARG(QString, link), Q_ARG(qreal, at.x()),
                                      Q_ARG(qreal, at.y()));
        }
    return link;
}

}  // namespace engine
