#include "engine/controls/Selectable.h"

#include "engine/objects/Component.h"

namespace engine {

void Selectable::SetInteractable(bool interactable) {
    if (m_interactable == interactable) return;
    m_interactable = interactable;
    Q_EMIT interactableChanged();
}

bool Selectable::BeginUse() {
    if (!m_interactable || IsHidden() || !Owner() || !Owner()->IsActive()) return false;
    Signals::Get<OnControlPressed>().Dispatch(this);
    return true;
}

}  // namespace engine
