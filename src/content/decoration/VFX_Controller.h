#pragma once

#include "engine/Signals.h"
#include "engine/objects/Object.h"

namespace Trovenna {
using namespace engine;

/// Switches the effects of the race on or off.
struct VFXControlSignal : Signal<bool> {};

/// Shows and hides the parts of an effect as VFXControlSignal says. Trails keep their state when effects go
/// on, so that none is drawn from where it was left.
class VFX_Controller : public Component {
public:
    void OnCreated() override;

private:
    void Switch(bool on);
};

}  // namespace Trovenna
