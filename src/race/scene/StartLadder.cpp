/*
 * Finds how much of the intro still fits by going down a table of times. The first entry that is
 * met wins, so the entries must stand from the longest time to the shortest.
 */
#include "race/scene/StartLadder.h"

#include "kit/GameConstant.h"

namespace Trovenna {

std::optional<IntroRung> RungFor(qint64 millisecondsLeft) {
    static constexpr std::pair<double, IntroRung> ladder[] = {
        {GameConstant::TIME_END_STEP_1, IntroRung::_isSkipStep1},
        {GameConstant::TIME_END_STEP_2, IntroRung::_isSkipStep1_3},
        {GameConstant::TIME_END_STEP_3, IntroRung::_isSkipStep1_2},
        {GameConstant::TIME_END_STEP_4, IntroRung::_isSkipStep1_1plus_2},
        {GameConstant::TIME_END_STEP_5, IntroRung::_isSkipStep1_2_3},
        {GameConstant::TIME_START_COUNT_DOWN, IntroRung::_isSkipStep1_1plus_2_3},
    };
    for (const auto& [seconds, rung] : ladder)
        if (double(millisecondsLeft) >= seconds * 1000) return rung;
    return {};
}

}  // namespace Trovenna
