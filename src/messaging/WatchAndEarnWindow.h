#pragma once

namespace Trovenna {

/// Adverts that the player watches for a reward, on a web page inside the window.
class WatchAndEarnWindow {
public:
    /// Closes the page; the window stays.
    static void ForceCleanupWebView() {}

    // The page goes out of sight while another window is open.
    static void SuspendWebViewOverlay() {}
    static void ResumeWebViewOverlay() {}
};

}  // namespace Trovenna
