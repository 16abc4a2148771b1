#pragma once

#include "api/RequestCallback.h"
#include "api/records/RaceRecords.h"
#include "engine/data/ParameterTable.h"
#include "engine/objects/Component.h"

namespace Trovenna {

/// After a creation whose answer was lost: tells whether the race stands all the same, by the list of such
/// races. Where the owner is in sight the screen is covered meanwhile. `since` is the server's time when the
/// player wanted the race: an earlier one of the same name is another.
void FindCreatedRace(
    Component* owner,
    const std::function<void(const ParameterTable&, const CallbackFor<RaceListResponse>&)>& list,
    const QString& name, qint64 since, const std::function<void(bool stands)>& known);

}  // namespace Trovenna
