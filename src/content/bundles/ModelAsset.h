#pragma once

#include <QVariantMap>
#include <memory>

#include "engine/stage/Material.h"
#include "engine/stage/Mesh.h"

namespace Trovenna {
using namespace engine;

/// None where the bundle lacks the material.
using MaterialRef = std::shared_ptr<const Material>;

/// A piece of armour from a bundle. Some of its materials glow in a colour that the horse brings along.
struct ModelAsset {
    engine::Mesh Mesh;
    QList<MaterialRef> Materials;  ///< in the order of the mesh's parts
    QList<MaterialRef> MaterialChangeColorByCharacterictis;
    QList<MaterialRef> MaterialChangeColorByRunType;
};

/// What a body armour changes in the way a horse moves: values for its Animator.
struct RuntimeAnimator {
    QVariantMap Values;
};

}  // namespace Trovenna
