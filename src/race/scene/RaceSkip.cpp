/*
 * Keeps the next goal of the skip button and carries out a press. Reach moves the goal only
 * forward, so a press and the race's own progress may both report the same step, in any order,
 * without sending the viewer back.
 */
#include "race/scene/RaceSkip.h"

#include "race/playback/GameRecorderController.h"
#include "race/scene/RaceEnding.h"
#include "race/scene/RaceResult.h"
#include "race/scene/RaceStart.h"
#include "race/ui/UIIngameController.h"

namespace Trovenna {

void RaceSkip::OfferButton() {
    Panels().ShowButtonSkipIntro(!game.IsLive() && !game.isStreaming);
}

void RaceSkip::StepSkip() {
    switch (_stepSkip) {
        case Next::Start:
            Start().StepSkipIntroNoColdown();
            // StartRace may have reached this goal already through OnRaceStarted; reaching it
            // twice changes nothing.
            return Reach(Next::Last300m);
        case Next::Last300m:
            StepSkipTo300m();
            return Reach(Next::Result);
        case Next::Result:
            return StepSkipToResult();
        case Next::Nothing:
            return;
    }
}

void RaceSkip::StepSkipTo300m() {
    Panels().SetReloadRankSkip300m(true);
    Playback().isSkipTo300m = true;
}

void RaceSkip::StepSkipToResult() {
    // Nothing is the highest goal, so a late OnLastStretch can't offer the result again while the
    // routine below waits for the winner.
    Reach(Next::Nothing);
    Panels().ShowButtonSkipIntro(false);
    StartRoutine(WaitGetHorseWin());
}

Routine RaceSkip::WaitGetHorseWin() {
    // Asks nothing if the winner is known, and then the wait below is over at once. Otherwise
    // RaceResult repeats the question itself, and this only watches for an id above 0.
    Result().RevealPositions();
    co_await Wait::Until([this] { return Result().WinnerId() > 0; });
    Ending().SkipToWinner();
}

}  // namespace Trovenna
