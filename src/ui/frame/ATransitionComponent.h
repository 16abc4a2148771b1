#pragma once

#include <functional>

#include "engine/objects/Component.h"
#include "engine/time/Tween.h"

namespace Trovenna {
using namespace engine;

/// Moves a screen in or out. A screen's template says which one it uses.
class ATransitionComponent : public Component {
public:
    /// Shows `target` and moves it. Calls back exactly once: at the end, or when another motion of this
    /// transition or switching it off cuts it short.
    void Animate(Object& target, std::function<void()> callWhenFinished);

    /// Jumps to the end of the motion under way, if any.
    void Finish() { m_motion.Complete(); }

    void OnDisabled() override { Finish(); }

protected:
    /// Puts the target in its first place and starts to move it.
    virtual Tween Play(Object& target) = 0;
    /// The motion has come to its end.
    virtual void Arrived(Object& target) { Q_UNUSED(target) }

private:
    Tween m_motion;
};

}  // namespace Trovenna
