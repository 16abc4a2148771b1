/*
 * Makes tweens for a control's position, scale and alpha and an image's fill. Each goes through
 * Change, which needs only the matching getter and setter.
 */
#include "engine/controls/Motion.h"

namespace engine::Motion {
namespace {

template <class Target, class Value>
Tween Change(Target& target, Value (Target::*get)() const, void (Target::*set)(Value), Value to,
             double seconds) {
    // The outer function reads the value when it is called, and the one it returns keeps that as
    // its start: from 10 to 30, a progress of 0.25 sets 15.
    const auto start = [=, &target] {
        return [=, &target, from = (target.*get)()](double progress) {
            (target.*set)(from + (to - from) * progress);
        };
    };
    return Tween::FromThere(seconds, start).For(target);
}

}  // namespace

Tween Move(Control& control, QPointF to, double seconds) {
    return Change(control, &Control::Position, &Control::SetPosition, to, seconds);
}

Tween Scale(Control& control, double to, double seconds) {
    return Change(control, &Control::Scale, &Control::SetScale, to, seconds);
}

Tween Fade(Control& control, double toAlpha, double seconds) {
    return Change(control, &Control::Alpha, &Control::SetAlpha, toAlpha, seconds);
}

Tween Fill(Image& image, double to, double seconds) {
    return Change(image, &Image::Fill, &Image::SetFill, to, seconds);
}

}  // namespace engine::Motion
