#pragma once

#include <QtGlobal>

namespace Trovenna {

/// Which parts of the intro a viewer who comes late has no more time for. Step 1 is the opening at the gates,
/// 2 the presentation of the horses, 3 the way back to the gates, "1plus" the weather. A rung, once set,
/// stays set.
struct IntroRungs {
    bool _isSkipStep1 = false;
    bool _isSkipStep1_3 = false;
    bool _isSkipStep1_2 = false;
    bool _isSkipStep1_1plus_2 = false;
    bool _isSkipStep1_2_3 = false;
    bool _isSkipStep1_1plus_2_3 = false;
};

using IntroRung = bool IntroRungs::*;

/// The rung for a viewer who has so long until the start; none in the last three seconds.
IntroRung RungFor(qint64 millisecondsLeft);

}  // namespace Trovenna
