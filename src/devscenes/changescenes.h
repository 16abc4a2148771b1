#pragma once

#include "engine/World.h"

namespace Trovenna {
using namespace engine;

class changescenes : public Component {
public:
    void change() { World::Current().scenes.Load("Model"); }
};

// Places for the next experiment and the next editing tool.
class TestCompression : public Component {};
class EditorComponent : public Component {};

}  // namespace Trovenna
