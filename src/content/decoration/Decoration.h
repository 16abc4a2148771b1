#pragma once

#include "engine/stage/Transform.h"

namespace Trovenna {
using namespace engine;

/// The base of what moves scenery: it needs a Transform on its object.
class Decoration : public Component {
protected:
    Place& GetPlace() const { return Owner().Get<Transform>()->place; }
};

}  // namespace Trovenna
