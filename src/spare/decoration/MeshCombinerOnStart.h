#pragma once

#include "engine/objects/Component.h"

namespace Trovenna {
using namespace engine;

/// Replaces the StaticMeshes that are shown below its object by one, with a part for each material, which is
/// cheaper to draw. Their objects are destroyed, and their lightmaps with them.
class MeshCombinerOnStart : public Component {
public:
    void OnCreated() override;
};

}  // namespace Trovenna
