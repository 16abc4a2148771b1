#pragma once

#include "base/GameBuildConfig.h"
#include "engine/objects/Object.h"

namespace Trovenna {
using namespace engine;

/// Hides its object in builds for one server environment.
class ServerModeActive : public Component {
public:
    explicit ServerModeActive(Mode disableMode) : DisableMode(disableMode) {}

    Mode DisableMode;

    void OnStarted() override {
        if (GameBuildConfig::instance().serverMode == DisableMode) Owner().SetActive(false);
    }
};

}  // namespace Trovenna
