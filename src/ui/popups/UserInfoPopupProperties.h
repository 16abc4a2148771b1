#pragma once

#include "ui/frame/WindowProperties.h"

namespace Trovenna {

/// For "UserInfoPopup", the public card of a player.
struct UserInfoPopupProperties : WindowProperties {
    int UserId = 0;
};

}  // namespace Trovenna
