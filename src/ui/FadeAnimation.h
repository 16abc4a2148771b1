#pragma once

#include <vector>

#include "base/DSingleton.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "engine/objects/Callback.h"

namespace Trovenna {
using namespace engine;

enum class ShowIconType { Nothing, CircleRotation, ProgressBar, All };

/// Runs at the end of a fade.
using OnFadeComplete = Callback<>;

/// The overlay that covers the whole screen and takes all touches while the game waits for an answer or loads
/// a scene. It goes by itself when nobody has taken it down for 30 seconds.
class FadeAnimation : public DSingleton<FadeAnimation> {
public:
    Control m_iconCircle{this, "m_iconCircle"};
    Text m_textLoading{this, "m_textLoading"};
    Control m_loadingBar{this, "m_loadingBar"};  ///< the bar with its percentage
    Image m_imgLoadingBar{this, "m_imgLoadingBar"};
    Text m_textPercent{this, "m_textPercent"};

    /// Covers the screen. Dropped, together with its action, while another fade-in is under way.
    void OnFadeIn(OnFadeComplete onComplete = {}, ShowIconType showIcon = ShowIconType::CircleRotation,
                  bool fast = false);

    /// Uncovers the screen at once. Most callers want one of the next two.
    void OnFadeOut(OnFadeComplete onComplete = {});

    /// Uncovers the screen as soon as it is covered whole, and runs the action when that begins. Until it has
    /// ended a further action is dropped: of several failures, the player reads the first.
    void WaitingFadeOut(Callback<> onComplete = {});

    /// The same for actions that must never be lost: all of them run, in order.
    void FadeOutThen(Callback<> action);

    /// Moves the progress bar, from 0 to 1.
    void OnLoadingBar(double percent, bool showPercent);

    bool Fading() const { return m_fading; }  ///< a fade-in is running
    /// It is gone, and nothing follows.
    bool IsIdle() const { return !doFadingOut && !Owner().GetPlacement().IsBlocking(); }
    /// The screen is covered for a request, not for a scene that loads.
    bool IsBusy() const { return m_timeOutFadeOut.IsRunning() && m_iconCircle.IsShown(); }

    void OnCreated() override;

private:
    Routine UncoverWhenCovered();
    void EmptyBar();

    QEasingCurve m_fadeLine = QEasingCurve::InOutQuad;

    bool m_fading = false;
    bool doFadingIn = false;
    bool doFadingOut = false;
    bool m_hasFirstAction = false;  ///< WaitingFadeOut has taken an action for this fade-out
    bool m_coveredAgain = false;    ///< somebody needs the overlay since its end was asked for
    Tween m_fadeIn, m_fadeOut;
    TimerHandle m_timeOutFadeOut;
    std::vector<Callback<>> m_afterwards;  ///< what runs when the screen is uncovered
};

}  // namespace Trovenna
