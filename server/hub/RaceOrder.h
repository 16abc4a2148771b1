#pragma once

#include "api/records/RaceCreationRecords.h"
#include "server/race/Races.h"

namespace server {

/// A race as a player or a guild wants it.
struct RaceOrder {
    Race race;
    qint64 closesAt = 0;  // when it takes no more horses
};

/// Refuses what the game's form would refuse, and what it would never send.
RaceOrder ReadRaceOrder(const Trovenna::CreateRaceSettings& wish, int authorId, qint64 now);

}  // namespace server
