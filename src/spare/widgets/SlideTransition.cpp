/*
 * Puts the target at its start place before moving it to the end, then leaves it active or not by
 * isShowTarget.
 */
#include "spare/widgets/SlideTransition.h"

#include "engine/controls/Motion.h"
#include "engine/objects/Object.h"

namespace Trovenna {

Tween SlideTransition::Play(Object& target) {
    target.GetPlacement().SetPosition(startValue);
    return Motion::Move(target.GetPlacement(), endValue, duration).For(this);
}

void SlideTransition::Arrived(Object& target) {
    target.SetActive(isShowTarget);
}

}  // namespace Trovenna
