#pragma once

#include "engine/view/TapArea.h"

namespace engine {

/// Takes the taps on the links of a label. They are thinner than a finger, so each can be hit from above and
/// below, and between two of them the tap goes to the nearer one.
class LinkArea : public TapArea {
public:
    explicit LinkArea(QQuickItem& label) : TapArea(&label), m_label(label) {}

    QString LinkNear(QPointF place) const;  ///< empty when there is none
    bool contains(const QPointF& place) const override;

private:
    bool IsOfNeighbour(QPointF place) const;

    QQuickItem& m_label;
    mutable bool m_looksAround = false;  ///< for others, and takes nothing itself
};

}  // namespace engine
