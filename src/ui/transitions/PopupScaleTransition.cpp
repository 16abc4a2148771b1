/*
 * Builds a two-step scale sequence in real time; the default values go from 0.8 over 1.1 to 1
 * within 0.3 seconds.
 */
#include "ui/transitions/PopupScaleTransition.h"

#include "engine/objects/Object.h"

namespace Trovenna {

Tween PopupScaleTransition::Play(Object& target) {
    Placement& placement = target.GetPlacement();
    // Only the first play records the position, so later moves don't replace it.
    if (!m_savedPosition) m_savedPosition = placement.Position();
    if (!disableRestorePosition) placement.SetPosition(*m_savedPosition);

    const auto scale = [this](double value) { scaleTarget.SetScale(value); };
    scale(startScale);
    Sequence spring;
    spring.Append(Tween::Number(startScale, overshootScale, phase1Duration, scale).Ease(phase1Ease));
    spring.Append(Tween::Number(overshootScale, finalScale, phase2Duration, scale).Ease(phase2Ease));
    return spring.For(this).RealTime();
}

}  // namespace Trovenna
