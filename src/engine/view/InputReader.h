#pragma once

#include <QEvent>

#include "engine/Input.h"

namespace engine {

/// Tells `input` what an event of the window means, if anything. `scale` is the window's pixels to a screen
/// unit.
void ReadInput(const QEvent& event, double scale, Input& input);

}  // namespace engine
