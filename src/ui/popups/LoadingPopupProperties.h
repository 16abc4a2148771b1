#pragma once

#include "ui/frame/WindowProperties.h"

namespace Trovenna {

/// For "LoadingPopup", the busy sign. Whoever opens it closes it.
struct LoadingPopupProperties : WindowProperties {};

}  // namespace Trovenna
