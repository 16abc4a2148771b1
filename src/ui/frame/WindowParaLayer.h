#pragma once

#include "engine/objects/Component.h"

namespace Trovenna {
using namespace engine;

/// Where popups stand, above all other windows, with a backdrop that darkens what lies under the front one.
class WindowParaLayer : public Component {
public:
    Ref<Object> darkenBgObject;  ///< a child of this layer's object, like the popups

    void AddScreen(Object& popup);
    /// Darkens everything so far; the popup to come is moved before it.
    void DarkenBG();
    /// Takes the backdrop away when no popup is left.
    void RefreshDarken();
};

}  // namespace Trovenna
