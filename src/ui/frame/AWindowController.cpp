/*
 * Lets a window carry its settings from one record to the next, come to the front when shown, and
 * find the window beneath it through its frame.
 */
#include "ui/frame/AWindowController.h"

#include "engine/objects/Object.h"
#include "ui/frame/UIFrame.h"

namespace Trovenna {

void IWindowController::SetProperties(const std::shared_ptr<IScreenProperties>& props) {
    auto& settings = static_cast<WindowProperties&>(*props);
    // Must happen before the base call swaps the record, while the getters still read the old one.
    // It writes into the caller's record.
    if (!settings.SuppressTemplateProperties) {
        settings.hideOnForegroundLost = HideOnForegroundLost();
        settings.windowQueuePriority = WindowPriority();
        settings.isPopup = IsPopup();
    }
    IUIScreenController::SetProperties(props);
}

void IWindowController::HierarchyFixOnShow() {
    if (!m_isBack || !IsOpen()) Owner().MoveLast();  // one that stayed in sight stays under the busy sign
}

IWindowController* IWindowController::WindowUnder() const {
    const UIFrame* frame = Owner().GetInParents<UIFrame>();
    return frame ? frame->WindowUnder(*this) : nullptr;
}

}  // namespace Trovenna
