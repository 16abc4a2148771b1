#pragma once

#include "engine/controls/Selectable.h"

namespace engine {

/// Something to tap. Its label and picture are controls of their own.
class Button : public Selectable {
    Q_OBJECT

public:
    using Selectable::Selectable;

    /// The player taps it. Does nothing while the button can't be used.
    Q_INVOKABLE void Press() {
        if (BeginUse()) clicked.Dispatch();
    }

    Signal<> clicked;
};

}  // namespace engine
