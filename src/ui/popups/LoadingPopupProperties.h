#pragma once

#include "ui/frame/WindowProperties.h"

namespace Trovenna {

/// For "LoadingPopup", the busy sign. Open it with ShowBusyPopup.
struct LoadingPopupProperties : WindowProperties {};

}  // namespace Trovenna
