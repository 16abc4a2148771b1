#pragma once

#include "engine/controls/Control.h"
#include "engine/controls/Image.h"
#include "engine/time/Tween.h"

/// Tweens that move, fade and scale controls from where they are when their turn comes. A new one doesn't
/// end an old one: kill that by its target first where both change the same thing.
namespace engine::Motion {

Tween Move(Control& control, QPointF to, double seconds);
Tween Scale(Control& control, double to, double seconds);
Tween Fade(Control& control, double toAlpha, double seconds);
Tween Fill(Image& image, double to, double seconds);

}  // namespace engine::Motion
