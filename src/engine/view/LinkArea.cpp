#include "engine/view/LinkArea.h"

#include <QScopedValueRollback>

#include "engine/view/HitTest.h"

namespace engine {
namespace {

constexpr int Reach = 45;  // screen units

}  // namespace

QString LinkArea::LinkNear(QPointF place) const {
    QString link;
    if (!QRectF({}, m_label.size()).adjusted(0, -Reach, 0, Reach).contains(place)) return link;
    // A label only tells what is at one place, so it is felt for further and further away.
    for (int distance = 0; distance <= Reach && link.isEmpty(); distance += 3)
        for (const double y : {place.y() - distance, place.y() + distance})
            if (link.isEmpty())
                QMetaObject::invokeMethod(&m_label, "linkAt", Q_RETURN_ARG(QString, link),
                                          Q_ARG(qreal, place.x()), Q_ARG(qreal, y));
    return link;
}

bool LinkArea::contains(const QPointF& place) const {
    return !m_looksAround && !LinkNear(place).isEmpty() && !IsOfNeighbour(place);
}

/// Beyond the label's own box, what can be tapped there comes first, unless the label stands on it.
bool LinkArea::IsOfNeighbour(QPointF place) const {
    const QQuickItem* root = RootOf(this);
    if (m_label.contains(place) || !root) return false;
    const QScopedValueRollback looking(m_looksAround, true);
    const auto* neighbour = qobject_cast<const TapArea*>(TopmostAt(*root, mapToItem(root, place)));
    return neighbour && !neighbour->contains(mapToItem(neighbour, {place.x(), m_label.height() / 2}));
}

}  // namespace engine
