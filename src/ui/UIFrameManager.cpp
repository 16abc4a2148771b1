#include "ui/UIFrameManager.h"

#include <algorithm>

#include "messaging/LumacastAdPopup.h"
#include "messaging/WatchAndEarnWindow.h"

namespace Trovenna {

namespace {
constexpr int OrderOfFirstFrame = 999;  // where no scene has one
}

void UIFrameManager::OnCreated() {
    DSingleton::OnCreated();
    if (IsDestroyed()) return;

    int order = OrderOfFirstFrame;
    const std::vector<UIFrame*> frames = World::Current().FindAll<UIFrame>();
    if (!frames.empty()) order = frames.front()->Owner().GetPlacement().Order();
    for (UIFrame* frame : frames) order = std::max(order, frame->Owner().GetPlacement().Order());

    for (const UISettings& settings : _layerSettings) {
        UIFrame& frame = settings.CreateUIInstance(&Owner());  // below the manager, so that it lives as long
        frame.Owner().GetPlacement().SetOrder(++order);
        const UILayer layer{&frame, settings.ScreenIDs()};
        frame.WindowClosed.AddListener(this, [layer] { ResumeWebViews(layer); });
        uiLayers.push_back(layer);
    }
    Signals::Get<FrameManagerCloseWindowSignal>().AddListener(this, &UIFrameManager::CloseWindow);
}

UILayer* UIFrameManager::FindLayer(const QString& screenId) {
    const auto layer = std::find_if(uiLayers.begin(), uiLayers.end(), [&](const UILayer& candidate) {
        return candidate.ScreenIds.contains(screenId);
    });
    return layer != uiLayers.end() ? &*layer : nullptr;
}

bool UIFrameManager::IsLumacastAdActive(const UILayer& layer) {
    const IWindowController* current = layer.UIFrame->CurrentWindow();
    return current && current->ScreenId() == ScreenIds::LumacastAdPopup;
}

// The web pages of adverts lie over everything that the game draws, so they go out of sight while something
// else is open.
void UIFrameManager::ResumeWebViews(const UILayer& layer) {
    if (IsLumacastAdActive(layer)) LumacastAdPopup::ResumeWebViewOverlay();
    WatchAndEarnWindow::ResumeWebViewOverlay();
}

void UIFrameManager::OpenWindow(const QString& windowId, std::shared_ptr<WindowProperties> properties,
                                bool closePreviousWindow) {
    Log::Line("[TestNavigation] -- open window " + windowId);
    UILayer* layer = FindLayer(windowId);
    const bool isAd = windowId == ScreenIds::LumacastAdPopup;
    const bool adStays = layer && IsLumacastAdActive(*layer) && !isAd;
    if (!layer) {
        if (uiLayers.empty()) return;
        layer = &uiLayers.front();  // its frame tells that it has no such window
        closePreviousWindow = true;
    }
    if (closePreviousWindow && !adStays) layer->UIFrame->CloseCurrentWindow();
    if (!isAd) {
        LumacastAdPopup::SuspendWebViewOverlay();
        WatchAndEarnWindow::SuspendWebViewOverlay();
    }
    layer->UIFrame->OpenWindow(windowId, properties);
}

void UIFrameManager::CloseWindow(const QString& windowId) {
    UILayer* layer = FindLayer(windowId);
    if (layer && IsLumacastAdActive(*layer) && windowId != ScreenIds::LumacastAdPopup) return;
    if (!layer && !uiLayers.empty()) layer = &uiLayers.front();
    if (layer) layer->UIFrame->CloseCurrentWindow();
}

void UIFrameManager::CloseAllWindow(const QString& exceptedWindowId) {
    if (!uiLayers.empty()) uiLayers.front().UIFrame->CloseAllWindows(true, exceptedWindowId);
}

void UIFrameManager::OpenPanel(const QString& panelId) {
    Log::Line("[TestNavigation] -- open panel " + panelId);
    if (UILayer* layer = FindLayer(panelId)) layer->UIFrame->ShowPanel(panelId);
}

}  // namespace Trovenna
