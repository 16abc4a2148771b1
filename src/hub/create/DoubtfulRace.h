#pragma once

#include "api/records/RaceRecords.h"
#include "engine/data/ParameterTable.h"
#include "kit/deeds/Truth.h"

/// A race whose creation got no answer. It may stand all the same.
namespace Trovenna::DoubtfulRace {

using List = std::function<void(const ParameterTable&, const CallbackFor<RaceListResponse>&)>;

/// Looks for it in the lists of such races; `stands` runs where it is in one. `since` is the server's time
/// when the player wanted it: an earlier one of the same name is another.
Truth LookFor(Referable* owner, const List& list, const QString& name, qint64 since,
              const std::function<void()>& stands);

/// For a player who is busy with the next one by now.
void TellThatItStands(const QString& name);

}  // namespace Trovenna::DoubtfulRace
