#pragma once

#include <QQuickItem>

namespace engine {

/// The item that holds all pictures, in screen units, or none where `item` isn't among them.
const QQuickItem* RootOf(const QQuickItem* item);

/// What a touch at a point of `item` meets: something that takes touches, a 3D scene, or nothing.
const QQuickItem* TopmostAt(const QQuickItem& item, QPointF point);

/// The nearest thing as large as `root` that holds what a touch at a point of it meets, or none.
const QQuickItem* ScreenAt(const QQuickItem& root, QPointF point);

/// Whether a touch at a point of `root` meets something that takes touches before it meets a 3D scene.
bool IsInterfaceAt(const QQuickItem& root, QPointF point);

/// Whether a list that holds the item says so of itself: "moving", also on its own, or "dragging".
bool IsInList(const QQuickItem* item, const char* state);

}  // namespace engine
