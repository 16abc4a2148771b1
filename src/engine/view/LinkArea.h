#pragma once

#include "engine/view/TapArea.h"

namespace engine {

/// Takes the taps on the links of a label. They are thinner than a finger, so each can be hit from around it,
/// and between two of them the tap goes to the nearer one.
class LinkArea : public TapArea {
public:
    explicit LinkArea(QQuickItem& label) : TapArea(&label), m_label(label) {}

    QString LinkNear(QPointF place) const;  ///< empty when there is none
    bool contains(const QPointF& place) const override { return !LinkNear(place).isEmpty(); }

private:
    QQuickItem& m_label;
};

}  // namespace engine
