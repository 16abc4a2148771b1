#pragma once

#include "engine/stage/Transform.h"

namespace Trovenna {
using namespace engine;

/// Something that stands in a 3D scene. Decorations on the same object move it.
using SceneryObject = Transform;

/// The base of the decorations.
class Decoration : public Component {
protected:
    Place& GetPlace() const { return Owner().Get<Transform>()->place; }
};

}  // namespace Trovenna
