/*
 * Decides whether a control can be used now and announces each accepted press. The announcement
 * goes out before BeginUse returns, so its listeners run ahead of the control's own effect.
 */
#include "engine/controls/Selectable.h"

#include "engine/objects/Object.h"

namespace engine {

void Selectable::SetInteractable(bool interactable) {
    if (m_interactable == interactable) return;
    m_interactable = interactable;
    Q_EMIT interactableChanged();
}

bool Selectable::IsUsable() const {
    return m_interactable && !IsHidden() && Owner() && Owner()->IsActive();
}

bool Selectable::BeginUse() {
    if (!IsUsable() || GetObject()->GetPlacement().DropsTouch()) return false;
    Signals::Get<OnControlPressed>().Dispatch(this);
    return true;
}

}  // namespace engine
