#pragma once

#include <QQuickItem>

namespace engine {

/// Whether a touch at a point of `root` meets something that takes touches before it meets a 3D scene.
bool IsInterfaceAt(const QQuickItem& root, QPointF point);

}  // namespace engine
