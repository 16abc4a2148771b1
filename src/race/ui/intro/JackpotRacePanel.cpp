/*
 * Plays the jackpot announcement as one routine, which waits, grows the icon, flies it to its
 * corner, hides it and then calls back. Setup first stops an announcement that is still running.
 */
#include "race/ui/intro/JackpotRacePanel.h"

namespace Trovenna {

namespace {
constexpr double StartDelay = 2;
constexpr double GrowSeconds = 2;
constexpr double FlySeconds = 1;
constexpr double EndDelay = 2;
}  // namespace

void JackpotRacePanel::Setup(const Callback<>& completedCallback) {
    KillTweenAnimations();
    StartRoutine(Intro(completedCallback));
}

Routine JackpotRacePanel::Intro(Callback<> completedCallback) {
    co_await Wait::Seconds(StartDelay);
    _icon.Grow(1, GrowSeconds);
    co_await Wait::Seconds(GrowSeconds);
    _icon.Fly(FlySeconds);
    co_await Wait::Seconds(FlySeconds + EndDelay);
    SetEnableJackpotIcon(false);
    completedCallback();
}

void JackpotRacePanel::KillTweenAnimations() {
    StopAllRoutines();
    // Passes on the current visibility, so that stopping neither reveals nor hides the icon.
    _icon.PlaceInCorner(_icon.icon.IsShown());
}

}  // namespace Trovenna
