#pragma once

#include <QEasingCurve>

#include "ui/frame/ATransitionComponent.h"

namespace Trovenna {

/// Lets a screen appear out of nothing.
class ScreenFadeTransition : public ATransitionComponent {
public:
    double duration = 0.4;
    QEasingCurve ease = QEasingCurve::OutQuad;

protected:
    Tween Play(Object& target) override;
};

}  // namespace Trovenna
