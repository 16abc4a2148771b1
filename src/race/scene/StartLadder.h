#pragma once

#include <QtGlobal>
#include <optional>

namespace Trovenna {

/// Which steps of the intro a viewer who comes late has no more time for. Step 1 is the opening at the gates,
/// 2 the presentation of the horses, 3 the way back to the gates, "1plus" the weather.
enum class IntroRung {
    None,  ///< there is time for all of it
    _isSkipStep1,
    _isSkipStep1_3,
    _isSkipStep1_2,
    _isSkipStep1_1plus_2,
    _isSkipStep1_2_3,
    _isSkipStep1_1plus_2_3,
};

/// The rung for a viewer who has so long until the start; nothing in the last three seconds.
std::optional<IntroRung> RungFor(qint64 millisecondsLeft);

}  // namespace Trovenna
