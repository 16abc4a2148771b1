#pragma once

#include "engine/controls/Draggable.h"

namespace engine {

/// An area on which the player lets go of something dragged.
///
///     slots.dropped.AddListener(this, [this](Draggable& what) {
///         if (auto* card = dynamic_cast<ItemCard*>(what.Owner())) Wear(*card);
///     });
class DropZone : public Selectable {
    Q_OBJECT

public:
    using Selectable::Selectable;

    Q_INVOKABLE void Drop(engine::Draggable* what) {
        if (what && what->IsDragged() && what->Owner() && IsUsable()) dropped.Dispatch(*what);
    }

    Signal<Draggable&> dropped;
};

}  // namespace engine
