#include "ui/frame/WindowParaLayer.h"

#include "engine/objects/Object.h"

namespace Trovenna {

void WindowParaLayer::AddScreen(Object& popup) {
    popup.SetParent(&Owner());
}

void WindowParaLayer::DarkenBG() {
    darkenBgObject->SetActive(true);
    darkenBgObject->MoveLast();
}

void WindowParaLayer::RefreshDarken() {
    bool anyPopup = false;
    for (Object* child : Owner().Children()) anyPopup |= darkenBgObject != child && child->IsActive();
    darkenBgObject->SetActive(anyPopup);
}

}  // namespace Trovenna
