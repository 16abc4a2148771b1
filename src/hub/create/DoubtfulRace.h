#pragma once

#include "api/RequestCallback.h"
#include "api/records/RaceRecords.h"
#include "engine/data/ParameterTable.h"
#include "engine/objects/Component.h"

namespace Trovenna {

/// A race whose creation got no answer. It may stand all the same, and created again it would be paid twice.
class DoubtfulRace {
public:
    using List = std::function<void(const ParameterTable&, const CallbackFor<RaceListResponse>&)>;

    /// Looks for it in the list of such races. Where the owner is in sight the screen is covered meanwhile.
    /// `since` is the server's time when the player wanted the race: an earlier one of the same name is
    /// another. `known` isn't told before the list has been read.
    void LookFor(Component* owner, const List& list, const QString& name, qint64 since,
                 const std::function<void(bool stands)>& known);

    /// For who would create a race before that: true, and the list is asked for again.
    bool LookAgain();

private:
    std::function<void()> m_look;  ///< none when there is no doubt
};

}  // namespace Trovenna
