#pragma once

#include <functional>

namespace Trovenna {

/// What every window with a list of races can do besides: a race's scene takes all windows with it, and
/// whoever comes back from the race wants their list.
class RaceListWindow {
public:
    virtual ~RaceListWindow() = default;

    /// Opens the list again as it is now, with its page, search and filters.
    virtual std::function<void()> WayBack() const = 0;
};

}  // namespace Trovenna
