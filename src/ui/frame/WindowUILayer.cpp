#include "ui/frame/WindowUILayer.h"

namespace Trovenna {

void WindowHistoryEntry::Show(bool again) const {
    Screen->m_isBack = again && (!Properties || Properties.get() == &Screen->Record());
    Screen->Show(Properties);
}

void WindowUILayer::ProcessScreenRegister(IWindowController& window) {
    if (window.IsPopup() && priorityParaLayer)
        priorityParaLayer->AddScreen(window.Owner());
    else
        AUILayer::ProcessScreenRegister(window);

    window.InTransitionFinished.AddListener(this, [&](IUIScreenController*) { EndTransition(window); });
    window.OutTransitionFinished.AddListener(this, [&](IUIScreenController*) {
        EndTransition(window);
        if (window.IsPopup() && priorityParaLayer) priorityParaLayer->RefreshDarken();
    });
    window.CloseRequest.AddListener(this, [&](IUIScreenController*) { Close(window); });
}

void WindowUILayer::ProcessScreenUnregister(IWindowController& window) {
    AUILayer::ProcessScreenUnregister(window);
    EndTransition(window);
    if (priorityParaLayer) priorityParaLayer->RefreshDarken();
}

void WindowUILayer::ShowScreen(IWindowController& window, const std::shared_ptr<IScreenProperties>& props) {
    if (!window.Accepts(props)) return;
    if (ShouldEnqueue(window, props.get()))
        windowQueue.push_back({&window, props});
    else
        DoShow({&window, props});
}

bool WindowUILayer::ShouldEnqueue(const IWindowController& window, const IScreenProperties* props) const {
    if (!m_currentWindow && windowQueue.empty()) return false;
    const auto* record = static_cast<const WindowProperties*>(props);
    const bool ownSettings = record && record->SuppressTemplateProperties;
    return (ownSettings ? record->windowQueuePriority : window.WindowPriority()) == WindowPriority::Enqueue;
}

void WindowUILayer::DoShow(const WindowHistoryEntry& entry, bool again) {
    IWindowController& window = *entry.Screen;
    if (m_currentWindow == &window) {
        Log::Warn(
            "[WindowUILayer] The requested WindowId (" + window.ScreenId() +
            ") is already open! This will add a duplicate to the history and might cause inconsistent "
            "behaviour. It is recommended that if you need to open the samescreen multiple times (eg: when "
            "implementing a warning message pop-up), it closes itself upon the player inputthat triggers the "
            "continuation of the flow.");
    } else if (m_currentWindow && m_currentWindow->HideOnForegroundLost() && !window.IsPopup()) {
        m_currentWindow->Hide();
    }
    if (window.isNotice) Forget(window);
    windowHistory.push_back(entry);
    StartTransition(window);
    if (window.IsPopup() && priorityParaLayer) priorityParaLayer->DarkenBG();
    m_currentWindow = &window;
    entry.Show(again);
}

void WindowUILayer::HideScreen(IWindowController& window) {
    if (m_currentWindow != &window)
        return Log::Warn("[WindowUILayer] Hide requested on WindowId " + window.ScreenId() +
                         " but that's not the currently open one (" +
                         (m_currentWindow ? m_currentWindow->ScreenId() : "current is null") +
                         ")! Ignoring request.");
    windowHistory.pop_back();
    StartTransition(window);
    m_currentWindow = nullptr;
    window.Hide();
    if (!m_currentWindow) ShowNext();  // unless hiding it has opened another
    WindowClosed.Dispatch();
}

void WindowUILayer::ShowNext() {
    const auto isGone = [](const WindowHistoryEntry& entry) { return !entry.Screen; };
    std::erase_if(windowQueue, isGone);
    std::erase_if(windowHistory, isGone);
    if (!windowQueue.empty()) {
        const WindowHistoryEntry next = windowQueue.front();
        windowQueue.pop_front();
        DoShow(next);
    } else if (!windowHistory.empty()) {
        const WindowHistoryEntry previous = windowHistory.back();
        windowHistory.pop_back();
        DoShow(previous, true);
    }
}

void WindowUILayer::Close(IWindowController& window) {
    if (m_currentWindow == &window) return HideScreen(window);
    Forget(window);
    window.Hide();
    WindowClosed.Dispatch();
}

void WindowUILayer::Forget(const IWindowController& window) {
    std::erase_if(windowHistory,
                  [&](const WindowHistoryEntry& entry) { return entry.Screen.Get() == &window; });
}

void WindowUILayer::HideAll(bool animate, const QString& exceptedId) {
    AUILayer::HideAll(animate, exceptedId);
    m_currentWindow = nullptr;
    if (priorityParaLayer) priorityParaLayer->RefreshDarken();
    windowHistory.clear();
}

IWindowController* WindowUILayer::WindowUnder(const IWindowController& window) const {
    for (std::size_t i = windowHistory.size(); i-- > 1;)
        if (windowHistory[i].Screen == &window) return windowHistory[i - 1].Screen.Get();
    return nullptr;
}

void WindowUILayer::StartTransition(IWindowController& window) {
    screensTransitioning.insert(&window);
    RequestScreenBlock.Dispatch();
}

void WindowUILayer::EndTransition(IWindowController& window) {
    screensTransitioning.erase(&window);
    if (screensTransitioning.empty()) RequestScreenUnblock.Dispatch();
}

}  // namespace Trovenna
