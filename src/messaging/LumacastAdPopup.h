#pragma once

namespace Trovenna {

/// The partner's advert, a web page over the game.
class LumacastAdPopup {
public:
    /// Closes every advert and its page.
    static void ForceCleanup() {}

    // A web page lies over everything else, so it goes out of sight while another window is open.
    static void SuspendWebViewOverlay() {}
    static void ResumeWebViewOverlay() {}
};

}  // namespace Trovenna
