#pragma once

#include "ui/frame/WindowProperties.h"

namespace Trovenna {

/// For "SettingsPopup".
struct SettingsPopUpProperties : WindowProperties {};

}  // namespace Trovenna
