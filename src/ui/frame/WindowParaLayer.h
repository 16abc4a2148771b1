#pragma once

#include "engine/objects/Component.h"

namespace Trovenna {
using namespace engine;

/// Where popups stand, above all other windows, with a backdrop that darkens what lies under the front one.
class WindowParaLayer : public Component {
public:
    Ref<Object> darkenBgObject;  ///< a child of this layer's object, like the popups

    void AddScreen(Object& popup);
    /// Puts the backdrop right under the front popup, or takes it away when none is left.
    void RefreshDarken();
};

}  // namespace Trovenna
