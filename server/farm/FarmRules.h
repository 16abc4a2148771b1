#pragma once

#include "server/state/State.h"

/// What holds in the lending farm and in the guilds' farm alike. Refuses by throwing a Refusal.
namespace server::FarmRules {

/// Between wallet and farm.
enum class Way { In, Out };

void RequireOwner(int accountId, const Horse& horse);
void RequireActive(const Horse& horse);

/// A horse leaves only while it `waits` in the farm: nobody else has it, or may take it.
void CheckTransfer(State& state, int accountId, const Horse& horse, Way way, bool waits);
void ChargeTransfer(State& state, const Horse& horse);  ///< its owner, in SEKO

/// What a renter has put on a horse comes back to them when they give it back.
void ReturnRentersGear(State& state, int horseId);

/// The days for which a horse is offered.
void CheckDurations(const QList<int>& days);

}  // namespace server::FarmRules
