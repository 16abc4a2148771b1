#pragma once

#include <QString>

#include "ui/frame/WindowProperties.h"

namespace Trovenna {

/// For "MiniPopup": one line that slides in, stays for 5 seconds and leaves by itself.
struct MiniPopupProperties : WindowProperties {
    QString Content;
};

}  // namespace Trovenna
