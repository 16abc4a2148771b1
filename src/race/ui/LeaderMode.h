#pragma once

namespace Trovenna {

/// What the leaderboard of a race shows.
enum class LeaderMode {
    RACING,  ///< all horses, as they stand now
    TARGET,  ///< those that have finished, in their order
};

}  // namespace Trovenna
