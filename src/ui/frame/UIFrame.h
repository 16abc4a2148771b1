#pragma once

#include "ui/frame/PanelUILayer.h"
#include "ui/frame/WindowUILayer.h"

namespace Trovenna {

/// Hosts screens and shows them by id: panels side by side, windows one after another, popups above them.
/// UISettings makes one with all its screens. A frame with a higher order is drawn over the others.
class UIFrame : public Component {
public:
    bool allowRaycasterToggle = false;  ///< set by the template: no touches while a window comes or goes

    void ShowPanel(const QString& id, const std::shared_ptr<PanelProperties>& props = {});
    void HidePanel(const QString& id);
    bool IsPanelOpen(const QString& id) const;

    void OpenWindow(const QString& id, const std::shared_ptr<WindowProperties>& props = {});
    void CloseWindow(const QString& id);  ///< wherever it stands, if it is in sight
    void CloseCurrentWindow();
    IWindowController* CurrentWindow() const;
    IWindowController* FindWindow(const QString& id) const;
    /// The window that `window` was opened over.
    IWindowController* WindowUnder(const IWindowController& window) const;

    void ShowScreen(const QString& id);  ///< whichever kind it is
    bool IsScreenRegistered(const QString& id) const;
    void RegisterScreen(const QString& id, IUIScreenController& screen);

    void HideAll(bool animate = true);
    void CloseAllWindows(bool animate = true, const QString& exceptedWindowId = {});
    void HideAllPanels(bool animate = true);

    void OnCreated() override;

private:
    void SetBlocked(bool blocked);

    Ref<PanelUILayer> panelLayer;
    Ref<WindowUILayer> windowLayer;
};

}  // namespace Trovenna
