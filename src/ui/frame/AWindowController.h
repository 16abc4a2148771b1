#pragma once

#include "ui/frame/AUIScreenController.h"

namespace Trovenna {

/// A screen that takes the place of others: a window, or a popup above them.
class IWindowController : public IUIScreenController {
public:
    // Set by the template.
    /// It comes and goes beside the other windows, like a toast or the busy sign: it is never the current
    /// one, takes no other's place, and no other takes its place.
    bool isNotice = false;
    bool isInsistent = false;  ///< no other popup takes its place

    bool HideOnForegroundLost() const { return Settings().hideOnForegroundLost; }
    bool IsPopup() const { return Settings().isPopup; }
    Trovenna::WindowPriority WindowPriority() const { return Settings().windowQueuePriority; }

    /// Closes this window and no other, wherever it stands. For its own buttons.
    void UI_Close() { CloseRequest.Dispatch(this); }

    /// For OnPropertiesSet: the window was covered and is back with the record it had. A form keeps what the
    /// player has typed.
    bool IsBack() const { return m_isBack; }

    /// The window that this one was opened over, to which closing it leads.
    IWindowController* WindowUnder() const;

protected:
    using IUIScreenController::IUIScreenController;

    void SetProperties(const std::shared_ptr<IScreenProperties>& props) override;
    void HierarchyFixOnShow() override;  ///< what is shown last is in front

private:
    friend struct WindowHistoryEntry;
    WindowProperties& Settings() const { return static_cast<WindowProperties&>(Record()); }

    bool m_isBack = false;
};

/// The base of all windows:
///
///     class RenamePopup : public AWindowController<RenamePopupProperties> {
///         InputField inputName{this, "inputName"};
///         void OnPropertiesSet() override { inputName.SetText(Properties().Name); }
///     };
template <std::derived_from<WindowProperties> TProps = WindowProperties>
using AWindowController = AUIScreenController<TProps, IWindowController>;

}  // namespace Trovenna
