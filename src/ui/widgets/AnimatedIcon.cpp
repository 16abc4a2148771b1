/*
 * Turns the layers of the icon into a list of maps, which the view reads through the layers
 * property.
 */
#include "ui/widgets/AnimatedIcon.h"

namespace Trovenna {

QVariantList AnimatedIcon::Layers() const {
    QVariantList layers;
    // The keys are plain strings, so a renamed one breaks its reader without a compile error.
    for (const IconLayer& layer : m_icon.animation)
        layers << QVariantMap{{"source", layer.sprite.Address()},
                              {"place", layer.position},
                              {"scale", layer.scale},
                              {"moves", layer.moves},
                              {"from", layer.from},
                              {"to", layer.to},
                              {"seconds", layer.seconds}};
    return layers;
}

}  // namespace Trovenna
