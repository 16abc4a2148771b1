#pragma once

#include <QPointF>

#include "ui/frame/ATransitionComponent.h"

namespace Trovenna {

/// Slides a screen from one place to another, in game time.
class SlideTransition : public ATransitionComponent {
public:
    double duration = 0.5;
    QPointF startValue;
    QPointF endValue;
    bool isShowTarget = false;  ///< on for a way in; off hides the screen at the end

protected:
    Tween Play(Object& target) override;
    void Arrived(Object& target) override;
};

using SlideUp = SlideTransition;

}  // namespace Trovenna
