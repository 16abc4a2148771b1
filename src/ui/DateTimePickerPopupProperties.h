#pragma once

#include <QDateTime>
#include <functional>

#include "ui/frame/WindowProperties.h"

namespace Trovenna {

/// For "DateTimePickerPopup". The chosen moment has no seconds.
struct DateTimePickerPopupProperties : WindowProperties {
    std::function<void(QDateTime)> SelectOkCallback;
    std::function<void(QDateTime)> SelectCancelCallback;
    std::function<void()> SelectClearDateTimeSelectedCallback;
};

}  // namespace Trovenna
