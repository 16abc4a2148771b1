#pragma once

#include <QString>

#include "engine/Signals.h"
#include "engine/objects/Callback.h"
#include "ui/frame/WindowProperties.h"

namespace Trovenna {
using namespace engine;

/// The search popups of races and shop take over this text.
struct SetInputFileSignal : Signal<QString> {};

/// For "SearchPopup".
struct SearchPopupProperties : WindowProperties {
    QString CurrentSearchName;  ///< the search in force
    QString LastSearchName;     ///< what the field shows where none is
    QString Title;
    QString Placeholder;
    Callback<QString> OnSearch;  ///< told only when the text isn't the search in force
};

}  // namespace Trovenna
