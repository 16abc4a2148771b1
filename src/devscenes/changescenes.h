#pragma once

#include "engine/World.h"

namespace Trovenna {
using namespace engine;

class changescenes : public Component {
public:
    void change() { World::Current().scenes.Load("Model"); }
};

/// A place for the next experiment.
class TestCompression : public Component {};

}  // namespace Trovenna
