#pragma once

#include "ui/transitions/PopupScaleTransition.h"

namespace Trovenna {

/// Lets a panel inside a window spring up like a popup, whenever it is shown.
class EmbeddedPanelScaleAnimator : public Component {
public:
    Ref<PopupScaleTransition> scaleTransition;

    void OnEnabled() override {
        if (scaleTransition) scaleTransition->Animate(Owner(), {});
    }
};

}  // namespace Trovenna
