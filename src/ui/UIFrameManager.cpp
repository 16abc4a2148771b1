/*
 * Routes requests by id to a stack of frames, one per entry of _layerSettings. OnCreated builds
 * them above the frames it finds in the world and records each with its ids in uiLayers, which the
 * other methods search; until then they find nothing. Opening picks the layer by its listed ids,
 * while closing asks the frames themselves for the window.
 */
#include "ui/UIFrameManager.h"

#include <algorithm>

namespace Trovenna {

namespace {
constexpr int OrderOfFirstFrame = 999;  // where no scene has one
}

void UIFrameManager::OnCreated() {
    DSingleton::OnCreated();
    // The base call can leave this object destroyed; it must then build no frames and listen to no
    // signal.
    if (IsDestroyed()) return;

    int order = OrderOfFirstFrame;
    const std::vector<UIFrame*> frames = World::Current().FindAll<UIFrame>();
    // Starting from a real frame lets orders below 999 count: frames at 3 and 7 give 7, so two
    // layers get 8 and 9. With no frame they get 1000 and 1001.
    if (!frames.empty()) order = frames.front()->Owner().GetPlacement().Order();
    for (UIFrame* frame : frames) order = std::max(order, frame->Owner().GetPlacement().Order());

    for (const UISettings& settings : _layerSettings) {
        UIFrame& frame = settings.CreateUIInstance(&Owner());  // below the manager, so that it lives as long
        frame.Owner().GetPlacement().SetOrder(++order);
        uiLayers.push_back({&frame, settings.ScreenIDs()});
    }
    Signals::Get<FrameManagerCloseWindowSignal>().AddListener(this, &UIFrameManager::CloseWindow);
}

UILayer* UIFrameManager::FindLayer(const QString& screenId) {
    const auto layer = std::find_if(uiLayers.begin(), uiLayers.end(), [&](const UILayer& candidate) {
        return candidate.ScreenIds.contains(screenId);
    });
    return layer != uiLayers.end() ? &*layer : nullptr;
}

IWindowController* UIFrameManager::FindWindow(const QString& windowId) const {
    for (const UILayer& layer : uiLayers)
        if (IWindowController* window = layer.UIFrame->FindWindow(windowId)) return window;
    return nullptr;
}

bool UIFrameManager::IsOpen(const QString& windowId) const {
    const IWindowController* window = FindWindow(windowId);
    return window && window->IsOpen();
}

// A notice replaces nothing, and a layer without a current window has nothing to replace. An
// insistent current window yields only to itself, so reopening it closes it first.
bool UIFrameManager::TakesPlace(const UILayer& layer, const QString& windowId) {
    const IWindowController* window = layer.UIFrame->FindWindow(windowId);
    const IWindowController* current = layer.UIFrame->CurrentWindow();
    if (window && window->isNotice) return false;
    return current && (!current->isInsistent || current == window);
}

void UIFrameManager::Open(const QString& windowId, std::shared_ptr<WindowProperties> properties,
                          bool closePreviousWindow) {
    Log::Line("[TestNavigation] -- open window " + windowId);
    UILayer* layer = FindLayer(windowId);
    if (!layer) {
        if (uiLayers.empty()) return;
        layer = &uiLayers.front();  // its frame tells that it has no such window
        closePreviousWindow = true;
    }
    // The current window is closed before the new one opens, and only on the same layer; windows
    // on other layers stay.
    if (closePreviousWindow && TakesPlace(*layer, windowId)) layer->UIFrame->CloseCurrentWindow();
    layer->UIFrame->OpenWindow(windowId, properties);
}

void UIFrameManager::CloseWindow(const QString& windowId) {
    if (IWindowController* window = FindWindow(windowId)) window->UI_Close();
}

void UIFrameManager::CloseAllWindow(const QString& exceptedWindowId) {
    if (!uiLayers.empty()) uiLayers.front().UIFrame->CloseAllWindows(true, exceptedWindowId);
}

void UIFrameManager::DropTouch() {
    for (const UILayer& layer : uiLayers)
        if (IWindowController* front = layer.UIFrame->CurrentWindow())
            front->Owner().GetPlacement().DropTouch(Placement::TimeToSee);
}

void UIFrameManager::OpenPanel(const QString& panelId) {
    Log::Line("[TestNavigation] -- open panel " + panelId);
    // An unknown panel id ends here after the log line, whereas Open hands an unknown window id to
    // the first frame.
    if (UILayer* layer = FindLayer(panelId)) layer->UIFrame->ShowPanel(panelId);
}

}  // namespace Trovenna
