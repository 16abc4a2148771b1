#pragma once

#include <QString>

#include "engine/objects/Component.h"

namespace Trovenna {
using namespace engine;

/// The heart of the race scene. It exists while that scene is loaded.
class GameController : public Component {
public:
    static GameController* Instance() { return s_instance.Get(); }

    void OnCreated() override { s_instance = this; }
    void OnStarted() override;

private:
    static inline Ref<GameController> s_instance;
};

}  // namespace Trovenna
