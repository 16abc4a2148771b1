/*
 * Runs one motion at a time: the one under way is finished before the next starts, and the
 * callback comes even if the target is gone.
 */
#include "ui/frame/ATransitionComponent.h"

#include "engine/objects/Object.h"

namespace Trovenna {

void ATransitionComponent::Animate(Object& target, std::function<void()> callWhenFinished) {
    Finish();
    target.SetActive(true);
    m_motion = Play(target);
    m_motion.OnComplete(
        [this, target = Ref<Object>(&target), callWhenFinished = std::move(callWhenFinished)] {
            if (target) Arrived(*target);
            if (callWhenFinished) callWhenFinished();
        });
}

}  // namespace Trovenna
