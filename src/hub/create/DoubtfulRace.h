#pragma once

#include "api/records/RaceCreationRecords.h"
#include "api/records/RaceRecords.h"
#include "engine/data/ParameterTable.h"
#include "kit/deeds/Truth.h"

/// A race whose creation got no answer. It may stand all the same.
namespace Trovenna::DoubtfulRace {

using List = std::function<void(const ParameterTable&, const CallbackFor<RaceListResponse>&)>;

/// For a race that the player wants now. It looks for it in the lists of such races; `stands` runs where it
/// is in one. One of the same name that opens earlier or later than this one would is another.
Truth LookFor(Referable* owner, const List& list, const CreateRaceSettings& race,
              const std::function<void()>& stands);

/// For a player who is busy with the next one by now.
void TellThatItStands(const QString& name);

}  // namespace Trovenna::DoubtfulRace
