#pragma once

#include "engine/Signals.h"
#include "engine/objects/Callback.h"
#include "ui/frame/WindowProperties.h"

namespace Trovenna {
using namespace engine;

/// The player wants push notifications, or no more of them. The callback is for when the server has agreed.
struct OnSwitchNotifications : Signal<bool, const Callback<>&> {};

/// For "SettingsPopup".
struct SettingsPopUpProperties : WindowProperties {};

}  // namespace Trovenna
