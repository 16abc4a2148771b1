#pragma once

#include <QString>

#include "ui/frame/WindowProperties.h"

namespace Trovenna {

/// For "WarningPopup": a long message that scrolls, with one button.
struct WarningPopupProperties : WindowProperties {
    QString Title;
    QString Message;
};

}  // namespace Trovenna
