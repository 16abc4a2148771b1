#pragma once

#include "engine/objects/Component.h"

namespace Trovenna {
using namespace engine;

/// Asks the server again until it has answered, each time after a longer pause. Without a connection it waits
/// for the next one, and while the player can't sign in, owes an advert or reads of maintenance, for the end
/// of that.
class PatientRetry {
public:
    explicit PatientRetry(Component& owner) : m_owner(owner) {}

    void Again(std::function<void()> action);
    void Reset();  ///< it worked, or isn't wanted any more

private:
    static constexpr double ShortestPause = 1, LongestPause = 30;  // seconds

    Component& m_owner;
    RoutineHandle m_next;
    double m_pause = ShortestPause;
};

}  // namespace Trovenna
