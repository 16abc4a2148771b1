#pragma once

#include <vector>

#include "engine/objects/Component.h"
#include "engine/time/Tween.h"

namespace Trovenna {
using namespace engine;

/// An animation that can be played again and again.
struct TweenAnimation {
    std::function<Tween()> make;
    Tween running;

    void Restart(Component* owner) {
        running.Kill();
        if (make) running = make().For(owner);
    }
};

/// Starts its animation from the beginning whenever its object is shown.
class TweenOnEnable : public Component {
public:
    TweenAnimation TweenAnim;

    void OnEnabled() override { TweenAnim.Restart(this); }
};

/// The same for several, in their order.
class TweenOnEnableAll : public Component {
public:
    std::vector<TweenAnimation> TweenAnims;

    void OnEnabled() override {
        for (TweenAnimation& animation : TweenAnims) animation.Restart(this);
    }
};

}  // namespace Trovenna
