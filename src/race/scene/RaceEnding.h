#pragma once

#include "race/scene/RacePart.h"

namespace Trovenna {

/// Counts the horses over the line and then ends the race: the finish again in slow motion, the prize table,
/// the winner on its stage, and the end panel.
class RaceEnding : public RacePart {
public:
    using RacePart::RacePart;

    void EndRace(BaseHorseController& horse);  ///< it has crossed the line
    void SetHorseFinish(int horseIndex);       ///< it did before the viewer came
    void ForceEndRace();                       ///< now, and without the slow motion
    void SkipToWinner();

    int NumberFinish() const { return _numberFinish; }
    bool HasBegun() const { return m_phase != Phase::Racing; }
    bool IsShowEnd() const { return m_phase == Phase::Over; }
    BaseHorseController* Winner() const { return _winner; }

private:
    enum class Phase { Racing, Finished, Winner, Over };
    enum class Way { Whole, WithoutReplay, StraightToWinner };

    void Begin(Way way);
    Routine DoShowEndRaceEffect(Way way);
    bool HasSeenFinish() const;
    Routine ReplayFinish();
    void ShowWinner();
    Routine BringWinner();
    void HideHorses();

    Phase m_phase = Phase::Racing;
    int _numberFinish = 0;
    bool m_isWinnerHomeEarlier = false;  ///< before the viewer came
    BaseHorseController* _winner = nullptr;
    RoutineHandle IEDoShowEndRaceEffect;
};

}  // namespace Trovenna
