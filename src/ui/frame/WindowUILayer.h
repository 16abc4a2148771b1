#pragma once

#include <deque>
#include <set>
#include <vector>

#include "ui/frame/AUILayer.h"
#include "ui/frame/AWindowController.h"
#include "ui/frame/WindowParaLayer.h"

namespace Trovenna {

/// A window with the record it was shown with.
struct WindowHistoryEntry {
    Ref<IWindowController> Screen;
    std::shared_ptr<IScreenProperties> Properties;

    void Show(bool again) const;
};

/// The windows that come one after another. Closing the current one brings up the next that waits in the
/// queue or, when none waits, the one before it, which is shown with its record once more.
///
/// A window may open and close others from its hooks. What it opens while it hides is shown right afterwards.
class WindowUILayer : public AUILayer<IWindowController> {
public:
    Ref<WindowParaLayer> priorityParaLayer;  ///< where popups stand

    IWindowController* CurrentWindow() const { return m_currentWindow.Get(); }
    /// The window that `window` was opened over.
    IWindowController* WindowUnder(const IWindowController& window) const;

    void ShowScreen(IWindowController& window, const std::shared_ptr<IScreenProperties>& props) override;
    void HideScreen(IWindowController& window) override;  ///< one that is in sight
    /// What waits in the queue stays there.
    void HideAll(bool animate, const QString& exceptedId = {}) override;

    // While any window is on its way in or out, the player can't press anything.
    bool IsScreenTransitionInProgress() const { return !screensTransitioning.empty(); }
    Signal<> RequestScreenBlock;
    Signal<> RequestScreenUnblock;

protected:
    void ProcessScreenRegister(IWindowController& window) override;
    void ProcessScreenUnregister(IWindowController& window) override;

private:
    bool ShouldEnqueue(const IWindowController& window, const IScreenProperties* props) const;
    void DoShow(const WindowHistoryEntry& entry, bool again = false);
    void Present(const WindowHistoryEntry& entry, bool again);
    void ShowNext();
    void ShowPostponed();
    void Close(IWindowController& window);
    void Hide(IWindowController& window);
    bool Forget(const IWindowController& window);  ///< drops its latest entry from the history, if it has one
    void RefreshDarken();
    void StartTransition(IWindowController& window);
    void EndTransition(IWindowController& window);

    Ref<IWindowController> m_currentWindow;
    std::deque<WindowHistoryEntry> windowQueue;
    std::vector<WindowHistoryEntry> windowHistory;  ///< the current window's entry comes last
    std::deque<WindowHistoryEntry> m_postponed;     ///< opened by a window that was hiding
    bool m_isHiding = false;
    std::set<const IWindowController*> screensTransitioning;
};

}  // namespace Trovenna
