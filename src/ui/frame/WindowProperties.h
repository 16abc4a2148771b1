#pragma once

namespace Trovenna {

/// What a screen is given when it is shown. Each kind of screen has a record of its own.
struct IScreenProperties {
    virtual ~IScreenProperties() = default;
};

enum class WindowPriority {
    ForceForeground,  ///< in front of the current window
    Enqueue,          ///< behind it, until it is closed
};

/// The base of every window's record. Its three settings belong to the window's template, which puts them
/// into the records that the window is shown with, unless the caller suppresses that.
struct WindowProperties : IScreenProperties {
    WindowProperties() = default;
    explicit WindowProperties(bool suppressTemplateProperties)
        : WindowProperties(WindowPriority::ForceForeground, false, suppressTemplateProperties) {}
    WindowProperties(WindowPriority priority, bool hideOnForegroundLost, bool suppressTemplateProperties)
        : hideOnForegroundLost(hideOnForegroundLost),
          windowQueuePriority(priority),
          SuppressTemplateProperties(suppressTemplateProperties) {}

    bool hideOnForegroundLost = true;  ///< hides while another window, not a popup, is in front
    WindowPriority windowQueuePriority = WindowPriority::ForceForeground;
    bool isPopup = false;  ///< stands above the windows and darkens them
    bool SuppressTemplateProperties = false;
};

/// Where a panel stands among the others.
enum class PanelPriority { None, Prioritary, Tutorial, Blocker };

/// The base of every panel's record.
struct PanelProperties : IScreenProperties {
    PanelPriority priority = PanelPriority::None;
};

}  // namespace Trovenna
