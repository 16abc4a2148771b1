/*
 * Decides which window is in front, which ones wait and which one comes back. ShowScreen puts a
 * request off while a window hides, presents a notice directly, queues the window or makes it
 * current through DoShow. Close drops the window from the history, hides it and lets a postponed,
 * queued or earlier window follow. Hooks may call back into the layer during a show or hide, so
 * the state is updated before either starts. Windows in transition are kept in a set, and touches
 * return when it is empty.
 */
#include "ui/frame/WindowUILayer.h"

#include <QScopedValueRollback>

#include "engine/controls/DropDown.h"
#include "ui/frame/ScreenMoves.h"

namespace Trovenna {

void WindowHistoryEntry::Show(bool again) const {
    // It counts as coming back only if the window still holds this entry's record. If it was given
    // another one in between, it is shown as new. The flag is set before Show so that it already
    // holds while the window is being shown.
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
        if (window.IsPopup()) RefreshDarken();
    });
    window.CloseRequest.AddListener(this, [&](IUIScreenController*) { Close(window); });
}

void WindowUILayer::ProcessScreenUnregister(IWindowController& window) {
    AUILayer::ProcessScreenUnregister(window);
    // A window that goes away in mid-transition would otherwise stay in the set and keep the
    // touches blocked.
    EndTransition(window);
    RefreshDarken();
    if (!windowHistory.empty() && !windowHistory.back().Screen) ShowNext();  // it was the current one
}

void WindowUILayer::ShowScreen(IWindowController& window, const std::shared_ptr<IScreenProperties>& props) {
    if (!window.Accepts(props)) return;
    // This test comes first, so even a notice waits while a window hides. ShowPostponed sends the
    // request through here again, and the choice is then made from the state at that time. A
    // notice enters neither history nor queue, so closing it calls up no other window.
    if (m_isHiding)
        m_postponed.push_back({&window, props});
    else if (window.isNotice)
        Present({&window, props}, false);
    else if (ShouldEnqueue(window, props.get()))
        windowQueue.push_back({&window, props});
    else
        DoShow({&window, props});
}

bool WindowUILayer::ShouldEnqueue(const IWindowController& window, const IScreenProperties* props) const {
    // With nothing in front and nobody waiting, even an Enqueue window opens at once. If others
    // wait, it goes behind them.
    if (!m_currentWindow && windowQueue.empty()) return false;
    const auto* record = static_cast<const WindowProperties*>(props);
    const bool ownSettings = record && record->SuppressTemplateProperties;
    return (ownSettings ? record->windowQueuePriority : window.WindowPriority()) == WindowPriority::Enqueue;
}

void WindowUILayer::DoShow(const WindowHistoryEntry& entry, bool again) {
    IWindowController& window = *entry.Screen;
    ScreenMoves::Add();
    Signals::Get<OnScreenOpens>().Dispatch();
    // The window is not hidden here but gets a second entry. With history [A], showing A again
    // gives [A, A]; one close leaves [A], and ShowNext shows A with its earlier record.
    if (m_currentWindow == &window) {
        Log::Warn(
            "[WindowUILayer] The requested WindowId (" + window.ScreenId() +
            ") is already open! This will add a duplicate to the history and might cause inconsistent behaviour. It is recommended that if you need to open the samescreen multiple times (eg: when implementing a warning message pop-up), it closes itself upon the player inputthat triggers the continuation of the flow.");
    } else if (m_currentWindow && m_currentWindow->HideOnForegroundLost() && !window.IsPopup()) {
        // Its entry stays in the history, so it can return later. Whatever it opens while hiding
        // is shown at the end of this method, over the new window.
        Hide(*m_currentWindow);
    }
    if (entry.Screen) {
        windowHistory.push_back(entry);
        m_currentWindow = &window;
        // Started before Present: a window that finishes its transition at once must already be in
        // the set, or it would be added after its end and keep the touches blocked.
        StartTransition(window);
        Present(entry, again);
    }
    ShowPostponed();
}

void WindowUILayer::Present(const WindowHistoryEntry& entry, bool again) {
    const bool isPopup = entry.Screen->IsPopup();
    entry.Show(again);
    if (isPopup) RefreshDarken();
}

void WindowUILayer::HideScreen(IWindowController& window) {
    if (m_currentWindow == &window || window.IsOpen()) return Close(window);
    Log::Warn("[WindowUILayer] Hide requested on WindowId " + window.ScreenId() +
              " but that's not the currently open one (" +
              (m_currentWindow ? m_currentWindow->ScreenId() : "current is null") + ")! Ignoring request.");
}

void WindowUILayer::Close(IWindowController& window) {
    // Closing also cancels openings of this window that were put off and have not happened yet.
    std::erase_if(m_postponed, [&](const WindowHistoryEntry& entry) { return entry.Screen == &window; });
    if (window.IsHiding()) return;
    const bool wasCurrent = m_currentWindow == &window;
    // Forget must run first, for its effect: a window hidden behind another is not open, but its
    // entry has to go or it would come back later.
    if (!Forget(window) && !window.IsOpen()) return;
    if (wasCurrent) {
        m_currentWindow = nullptr;
        ScreenMoves::Add();
        StartTransition(window);
    }
    Hide(window);
    ShowPostponed();
    // With history [A, B] and C in the queue, closing B shows C, and A follows once C is closed.
    // If B opened a window while hiding that is already current, ShowNext is not called.
    if (wasCurrent && !m_currentWindow) ShowNext();
}

void WindowUILayer::Hide(IWindowController& window) {
    // The rollback restores the former value, so a hide nested in another does not end the
    // postponing too early.
    const QScopedValueRollback hiding(m_isHiding, true);
    window.Hide();
}

void WindowUILayer::ShowPostponed() {
    while (!m_isHiding && !m_postponed.empty()) {
        const WindowHistoryEntry entry = m_postponed.front();
        m_postponed.pop_front();
        if (entry.Screen) ShowScreen(*entry.Screen, entry.Properties);
    }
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
        // Taken out first, because DoShow adds the entry again.
        windowHistory.pop_back();
        DoShow(previous, true);
    }
}

bool WindowUILayer::Forget(const IWindowController& window) {
    const auto latest =
        std::find_if(windowHistory.rbegin(), windowHistory.rend(),
                     [&](const WindowHistoryEntry& entry) { return entry.Screen == &window; });
    if (latest == windowHistory.rend()) return false;
    // A reverse iterator's base lies one place further on. For B in [A, B, C], latest.base()
    // points at C, and the base of the next one points at B.
    windowHistory.erase(std::next(latest).base());
    return true;
}

void WindowUILayer::HideAll(bool animate, const QString& exceptedId) {
    if (m_currentWindow) ScreenMoves::Add();
    // Cleared before the hiding, so a Close called from a hook finds no current window and brings
    // none back.
    m_currentWindow = nullptr;
    windowHistory.clear();
    {
        const QScopedValueRollback hiding(m_isHiding, true);
        AUILayer::HideAll(animate, exceptedId);
    }
    RefreshDarken();
    ShowPostponed();
}

void WindowUILayer::RefreshDarken() {
    if (priorityParaLayer) priorityParaLayer->RefreshDarken();
}

IWindowController* WindowUILayer::WindowUnder(const IWindowController& window) const {
    const auto isIt = [&](const WindowHistoryEntry& entry) { return entry.Screen == &window; };
    const auto latest = std::find_if(windowHistory.rbegin(), windowHistory.rend(), isIt);
    // Repeated entries are skipped: in [A, B, B] the window under B is A. A window without an
    // entry gives null.
    const auto under = std::find_if_not(latest, windowHistory.rend(), isIt);
    return under == windowHistory.rend() ? nullptr : under->Screen.Get();
}

void WindowUILayer::StartTransition(IWindowController& window) {
    screensTransitioning.insert(&window);
    RequestScreenBlock.Dispatch();
}

void WindowUILayer::EndTransition(IWindowController& window) {
    screensTransitioning.erase(&window);
    // When one window leaves as another enters, touches return only after both have finished.
    if (screensTransitioning.empty()) RequestScreenUnblock.Dispatch();
}

}  // namespace Trovenna
