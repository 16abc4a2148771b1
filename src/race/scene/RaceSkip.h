#pragma once

#include "race/scene/RacePart.h"

namespace Trovenna {

/// The skip button of a replay. Its presses lead to the start, to the last 300 m, and to the result.
class RaceSkip : public RacePart {
public:
    using RacePart::RacePart;

    void OfferButton();  ///< shows it where there is something to skip, and hides it elsewhere
    void StepSkip();
    void StepSkipToResult();

    // What has come by itself needs no press.
    void OnRaceStarted() { Reach(Next::Last300m); }
    void OnLastStretch() { Reach(Next::Result); }

private:
    enum class Next { Start, Last300m, Result, Nothing };

    void Reach(Next next) { _stepSkip = std::max(_stepSkip, next); }
    void StepSkipTo300m();
    Routine WaitGetHorseWin();

    Next _stepSkip = Next::Start;
};

}  // namespace Trovenna
