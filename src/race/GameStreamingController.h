#pragma once

#include "engine/objects/Component.h"

namespace Trovenna {
using namespace engine;

/// The race view of a broadcast. It exists while the scene "GameStreaming" is loaded.
class GameStreamingController : public Component {
public:
    static GameStreamingController* Instance() { return s_instance.Get(); }

    bool _useRenderTexture = true;  ///< shown inside the main menu, not over the whole screen

    void OnCreated() override { s_instance = this; }

private:
    static inline Ref<GameStreamingController> s_instance;
};

}  // namespace Trovenna
