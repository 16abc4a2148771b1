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
    darkenBgObject->MoveLast();
    front->MoveLast();
}

}  // namespace Trovenna
