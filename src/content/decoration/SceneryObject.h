#pragma once

#include "engine/objects/Object.h"
#include "engine/stage/Place.h"

namespace Trovenna {
using namespace engine;

/// Something that stands in a 3D scene. Decorations on the same object move it.
class SceneryObject : public Component {
public:
    Place place{this, "place"};
};

/// The base of the decorations.
class Decoration : public Component {
protected:
    Place& GetPlace() const { return Owner().Get<SceneryObject>()->place; }
};

}  // namespace Trovenna
