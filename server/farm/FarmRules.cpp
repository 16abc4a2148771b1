/*
 * Holds the checks and charges for moving a horse into or out of a farm, the limits on an offer's
 * durations, and the return of a renter's gear. CheckTransfer and ChargeTransfer are separate
 * calls: the first makes sure that the owner has the fee, the second takes it. Each works the fee
 * out anew from the items worn at that moment, so the gear should not change between them.
 */
#include "server/farm/FarmRules.h"

#include "server/economy/Payments.h"
#include "server/http/Answer.h"

namespace server::FarmRules {

namespace {

// A horse without items costs 1; with three items it costs 1 + 0.5 * 3 = 2.5.
double TransferFee(State& state, const Horse& horse) {
    return 1 + 0.5 * double(state.items.WornBy(horse.id).size());
}

}  // namespace

void RequireOwner(int accountId, const Horse& horse) {
    if (horse.ownerId != accountId) throw Refusal{400, "This is not your horse."};
}

void RequireActive(const Horse& horse) {
    if (!horse.isActive) throw Refusal{400, "This horse is not active."};
}

void CheckTransfer(State& state, int accountId, const Horse& horse, Way way, bool waits) {
    RequireOwner(accountId, horse);
    // Only the way in needs an active horse in no farm. The way out relies on `waits`, which the
    // caller works out from its own farm's status.
    if (way == Way::In) RequireActive(horse);
    if (way == Way::In && !horse.farm.isEmpty()) throw Refusal{400, "This horse is in a farm already."};
    if (way == Way::Out && !waits) throw Refusal{400, "This horse is not waiting in the farm."};
    if (state.races.IsEntered(horse.id)) throw Refusal{400, "This horse is in a race."};
    RequireBalance(state.accounts, accountId, "SEKO", TransferFee(state, horse));
}

void ChargeTransfer(State& state, const Horse& horse) {
    Charge(state.accounts, horse.ownerId, "SEKO", TransferFee(state, horse));
}

// The horse must exist, since the result of Find is used unchecked. Gear that belongs to the
// horse's owner stays on.
void ReturnRentersGear(State& state, int horseId) {
    const int ownerId = state.horses.Find(horseId)->ownerId;
    for (const Item& item : state.items.WornBy(horseId))
        if (item.ownerId != ownerId) state.items.Move(item, 0);
    for (const Doping& doping : state.boosters.CarriedBy(horseId))
        if (doping.ownerId != ownerId) state.boosters.Unequip(doping);
}

void CheckDurations(const QList<int>& days) {
    if (days.isEmpty() || days.size() > 5) throw Refusal{400, "An offer has one to five durations."};
    for (int day : days) {
        if (day < 1 || day > 364) throw Refusal{400, "A lending lasts from 1 to 364 days."};
        // A renter names only the days, and must get the terms that they have seen.
        if (days.count(day) > 1) throw Refusal{400, "Each duration can be offered only once."};
    }
}

}  // namespace server::FarmRules
