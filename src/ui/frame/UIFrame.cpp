/*
 * Routes requests made by screen id to one of two layers, one for panels and one for windows.
 * OnCreated looks both up among the frame's children, so it must run before screens are registered
 * or shown. A request whose layer is absent does nothing, or answers false or null. The window
 * layer's signals come back the other way and switch touches for the whole frame, panels included.
 */
#include "ui/frame/UIFrame.h"

#include "ui/frame/ScreenMoves.h"

namespace Trovenna {

void UIFrame::OnCreated() {
    panelLayer = Owner().GetInChildren<PanelUILayer>();
    if (!panelLayer) Log::Error("[UI Frame] UI Frame lacks Panel Layer!");
    windowLayer = Owner().GetInChildren<WindowUILayer>();
    // Setup goes on without a panel layer, but it ends here without a window layer, as the
    // listeners below hang on its signals.
    if (!windowLayer) return Log::Error("[UI Frame] UI Frame lacks Window Layer!");
    windowLayer->RequestScreenBlock.AddListener(this, [this] { SetBlocked(true); });
    windowLayer->RequestScreenUnblock.AddListener(this, [this] { SetBlocked(false); });
}

// While allowRaycasterToggle is off, the block signals still arrive but change nothing.
void UIFrame::SetBlocked(bool blocked) {
    if (allowRaycasterToggle) Owner().GetPlacement().SetTouchable(!blocked);
}

void UIFrame::ShowPanel(const QString& id, const std::shared_ptr<PanelProperties>& props) {
    // Panels are counted here. Windows are counted by their layer, because an opening may have to
    // wait in the queue and is no move until then.
    ScreenMoves::Add();
    if (panelLayer) panelLayer->ShowScreenById(id, props);
}

void UIFrame::HidePanel(const QString& id) {
    if (panelLayer) panelLayer->HideScreenById(id);
}

bool UIFrame::IsPanelOpen(const QString& id) const {
    return panelLayer && panelLayer->IsPanelVisible(id);
}

void UIFrame::OpenWindow(const QString& id, const std::shared_ptr<WindowProperties>& props) {
    if (windowLayer) windowLayer->ShowScreenById(id, props);
}

void UIFrame::CloseWindow(const QString& id) {
    if (windowLayer) windowLayer->HideScreenById(id);
}

void UIFrame::CloseCurrentWindow() {
    // A current window can only come from an existing layer, so windowLayer needs no check of its
    // own.
    if (IWindowController* current = CurrentWindow()) windowLayer->HideScreen(*current);
}

IWindowController* UIFrame::CurrentWindow() const {
    return windowLayer ? windowLayer->CurrentWindow() : nullptr;
}

IWindowController* UIFrame::FindWindow(const QString& id) const {
    return windowLayer ? windowLayer->Find(id) : nullptr;
}

IWindowController* UIFrame::WindowUnder(const IWindowController& window) const {
    return windowLayer ? windowLayer->WindowUnder(window) : nullptr;
}

void UIFrame::ShowScreen(const QString& id) {
    // Windows are asked first: an id registered in both layers opens the window. Either kind is
    // shown with a null record.
    if (windowLayer && windowLayer->IsScreenRegistered(id)) return OpenWindow(id);
    if (panelLayer && panelLayer->IsScreenRegistered(id)) return ShowPanel(id);
    Log::Error("Tried to open Screen id " + id + " but it's not registered as Window or Panel!");
}

bool UIFrame::IsScreenRegistered(const QString& id) const {
    return (windowLayer && windowLayer->IsScreenRegistered(id)) ||
           (panelLayer && panelLayer->IsScreenRegistered(id));
}

void UIFrame::RegisterScreen(const QString& id, IUIScreenController& screen) {
    // The controller's type picks the layer, and the cast result is tested together with that
    // layer, so RegisterScreen is never called on a null one.
    if (auto* window = dynamic_cast<IWindowController*>(&screen); window && windowLayer)
        windowLayer->RegisterScreen(id, *window);
    else if (auto* panel = dynamic_cast<IPanelController*>(&screen); panel && panelLayer)
        panelLayer->RegisterScreen(id, *panel);
}

void UIFrame::HideAll(bool animate) {
    CloseAllWindows(animate);
    HideAllPanels(animate);
}

void UIFrame::CloseAllWindows(bool animate, const QString& exceptedWindowId) {
    if (windowLayer) windowLayer->HideAll(animate, exceptedWindowId);
}

void UIFrame::HideAllPanels(bool animate) {
    if (panelLayer) panelLayer->HideAll(animate);
}

}  // namespace Trovenna
