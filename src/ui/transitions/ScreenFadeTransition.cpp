/*
 * Makes the target transparent at once, then returns the tween that raises its alpha to 1 in real
 * time.
 */
#include "ui/transitions/ScreenFadeTransition.h"

#include "engine/controls/Motion.h"
#include "engine/objects/Object.h"

namespace Trovenna {

Tween ScreenFadeTransition::Play(Object& target) {
    target.GetPlacement().SetAlpha(0);
    return Motion::Fade(target.GetPlacement(), 1, duration).Ease(ease).For(this).RealTime();
}

}  // namespace Trovenna
