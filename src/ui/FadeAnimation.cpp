/*
 * Covers and uncovers the screen by fading one overlay. OnFadeIn covers it and starts a timer that
 * uncovers it if nobody else does. WaitingFadeOut and FadeOutThen queue actions for a single
 * routine, which waits until the cover is complete, starts OnFadeOut and runs the queue. The flags
 * tell these paths about each other, so their order matters.
 */
#include "ui/FadeAnimation.h"

#include "engine/Log.h"
#include "engine/controls/Motion.h"
#include "engine/data/NumberText.h"
#include "engine/objects/Object.h"

namespace Trovenna {

namespace {
constexpr double FadeInSeconds = 0.2;
constexpr double FadeOutSeconds = 0.1;
constexpr double LongestCover = 30;
}  // namespace

void FadeAnimation::OnCreated() {
    DSingleton::OnCreated();
    m_textLoading.SetText("Loading");
    EmptyBar();
    Owner().GetPlacement().SetAlpha(0);
    Owner().GetPlacement().SetBlocking(false);
}

void FadeAnimation::OnFadeIn(OnFadeComplete onComplete, ShowIconType showIcon, bool fast) {
    // Set even when the call is dropped below, so that a waiting routine leaves the cover up for
    // the new caller.
    m_coveredAgain = true;
    m_fadeOut.Complete();
    if (doFadingIn) return;
    m_fading = doFadingIn = true;
    Placement& overlay = Owner().GetPlacement();
    // Touches are taken from the first moment of the fade, not from its end.
    overlay.SetBlocking(true);

    const bool circle = showIcon == ShowIconType::CircleRotation || showIcon == ShowIconType::All;
    const bool bar = showIcon == ShowIconType::ProgressBar || showIcon == ShowIconType::All;
    m_iconCircle.SetShown(circle);
    m_textLoading.SetShown(circle);
    m_loadingBar.SetShown(bar);
    m_textPercent.SetShown(bar);

    m_fadeIn = Motion::Fade(overlay, 1, fast ? 0 : FadeInSeconds).Ease(m_fadeLine).OnComplete([=, this] {
        // Cleared before the action, so the progress bar can move from there on; doFadingIn is
        // cleared after it, so a fade-in asked for inside the action is dropped.
        m_fading = false;
        onComplete();
        doFadingIn = false;
    });
    // Each cover that isn't dropped gets its full 30 seconds.
    m_timeOutFadeOut.Stop();
    m_timeOutFadeOut = After(LongestCover, [this] { OnFadeOut(); });
}

void FadeAnimation::OnFadeOut(OnFadeComplete onComplete) {
    m_timeOutFadeOut.Stop();
    m_fadeIn.Complete();
    m_fadeOut.Complete();
    m_fadeOut =
        Motion::Fade(Owner().GetPlacement(), 0, FadeOutSeconds).Ease(m_fadeLine).OnComplete([=, this] {
            // Emptied out of sight, ready for the next load.
            EmptyBar();
            Owner().GetPlacement().SetBlocking(false);
            doFadingOut = m_hasFirstAction = false;
            onComplete();  // last: it may cover the screen again
        });
}

void FadeAnimation::WaitingFadeOut(Callback<> onComplete) {
    m_coveredAgain = false;
    // An action is already waiting, so this one is dropped, though the wish to uncover has been
    // noted above.
    if (doFadingOut && m_hasFirstAction) return;
    m_hasFirstAction = bool(onComplete);
    FadeOutThen(std::move(onComplete));
}

void FadeAnimation::FadeOutThen(Callback<> action) {
    // The screen is being uncovered already, so the action need not wait.
    if (m_fadeOut.IsRunning()) return action();
    m_coveredAgain = false;
    m_afterwards.push_back(std::move(action));
    // One routine serves the whole queue; later calls only add to it.
    if (std::exchange(doFadingOut, true)) return;
    StartRoutine(UncoverWhenCovered());
}

Routine FadeAnimation::UncoverWhenCovered() {
    while (m_fading) {
        co_await Wait::Seconds(0.1);
        Log::Line("WaitingFadeOut");
    }
    co_await Wait::Seconds(0.2);
    // Somebody has covered the screen during the wait: it stays covered, and the flags are freed
    // so that a later call can start a new routine.
    if (m_coveredAgain)
        doFadingOut = m_hasFirstAction = false;
    else
        OnFadeOut();
    // The actions run either way. The queue is emptied first, so an action may add another without
    // disturbing this loop.
    for (const auto& action : std::exchange(m_afterwards, {})) action();
}

void FadeAnimation::EmptyBar() {
    m_imgLoadingBar.SetFill(0);
    m_textPercent.SetText("0 %");
}

void FadeAnimation::OnLoadingBar(double percent, bool showPercent) {
    if (m_fading) return;
    // Ends the bar's earlier movement, so that two don't pull at it at once.
    World::Current().tweens.Kill(&m_imgLoadingBar);
    Motion::Fill(m_imgLoadingBar, percent, 0.1);
    if (showPercent) m_textPercent.SetText(ShortNumberText(percent * 100, 2) + " %");
}

}  // namespace Trovenna
