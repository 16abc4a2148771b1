#include "ui/frame/WindowParaLayer.h"

#include "engine/objects/Object.h"

namespace Trovenna {

void WindowParaLayer::AddScreen(Object& popup) {
    popup.SetParent(&Owner());
}

void WindowParaLayer::RefreshDarken() {
    Object* front = nullptr;
    for (Object* child : Owner().Children())
        if (darkenBgObject != child && child->IsActive()) front = child;
    if (!darkenBgObject) return;
    darkenBgObject->SetActive(front);
    if (!front) return;
    // The popups keep their order: one that is about to be shown stands in front already.
    const int place = front->SiblingIndex();
    darkenBgObject->SetSiblingIndex(darkenBgObject->SiblingIndex() < place ? place - 1 : place);
}

}  // namespace Trovenna
