#pragma once

#include "engine/data/NumberText.h"

namespace Trovenna {

/// "02:05", as the clocks of a race show it. Whole hours are dropped.
inline QString MinutesAndSeconds(qint64 seconds) {
    seconds = std::max<qint64>(seconds, 0);
    return engine::TwoDigits(seconds / 60 % 60) + ':' + engine::TwoDigits(seconds % 60);
}

}  // namespace Trovenna
