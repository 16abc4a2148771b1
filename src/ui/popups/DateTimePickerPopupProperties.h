#pragma once

#include <QDateTime>

#include "engine/objects/Callback.h"
#include "ui/frame/WindowProperties.h"

namespace Trovenna {
using namespace engine;

/// For "DateTimePickerPopup". The chosen moment has no seconds.
struct DateTimePickerPopupProperties : WindowProperties {
    QDateTime Moment;  ///< what is chosen at first; invalid for none
    Callback<QDateTime> SelectOkCallback;
    Callback<QDateTime> SelectCancelCallback;
    Callback<> SelectClearDateTimeSelectedCallback;
};

}  // namespace Trovenna
