#pragma once

#include <QQuickItem>

namespace engine {

/// What a touch at a point of `item` meets: something that takes touches, a 3D scene, or nothing.
const QQuickItem* TopmostAt(const QQuickItem& item, QPointF point);

/// Whether a touch at a point of `root` meets something that takes touches before it meets a 3D scene.
bool IsInterfaceAt(const QQuickItem& root, QPointF point);

}  // namespace engine
