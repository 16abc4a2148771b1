#pragma once

#include "engine/objects/Object.h"

/// The children of an object, and the edges of what a screen shows.
namespace Trovenna::TransformUtils {

void DestroyAllChildren(engine::Object& parent);
void HideAllChildren(engine::Object& parent);
/// -1 when it is no child of `parent`.
int GetChildIndex(const engine::Object& parent, const engine::Object& child);
/// Hides every child and hands it to the pool; where the scene has none, they stay, hidden.
void MoveToPool(engine::Object& parent);

/// The nearest one above the object; its own doesn't count.
template <class T>
T* GetFirstComponentInUpper(const engine::Object& object) {
    return object.Parent() ? object.Parent()->GetInParents<T>() : nullptr;
}

// Each moves one edge to `offset` inside the same edge of `frame`, and leaves the other three where they are.
void SetLeft(engine::Control& rectangle, const engine::Control& frame, double offset);
void SetRight(engine::Control& rectangle, const engine::Control& frame, double offset);
void SetTop(engine::Control& rectangle, const engine::Control& frame, double offset);
void SetBottom(engine::Control& rectangle, const engine::Control& frame, double offset);

}  // namespace Trovenna::TransformUtils
