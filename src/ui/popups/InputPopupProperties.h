#pragma once

#include <QString>

#include "engine/Signals.h"
#include "engine/objects/Callback.h"
#include "ui/frame/WindowProperties.h"

namespace Trovenna {
using namespace engine;

/// The player changed the text of the input popup.
struct OnEditName : Signal<QString> {};

/// For "InputPopup": one line to type. Listen to OnEditName for the text.
struct InputPopupProperties : WindowProperties {
    QString Title;
    QString Message;  ///< what stands in the line at first
    QString OKText = "OK";
    QString CancelText = "Cancel";
    bool ShowOption = false;  ///< with a cancel button
    Callback<> OnClickOK;
    Callback<> OnClickCancel;
};

}  // namespace Trovenna
