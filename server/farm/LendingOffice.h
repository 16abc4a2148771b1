#pragma once

#include "server/Clock.h"
#include "server/Game.h"
#include "server/farm/FarmRules.h"

namespace server {

/// The rules of lending. A horse goes from its owner's wallet (AVAILABLE) into the farm (IN_FARM), onto the
/// market (LENDING) and to a renter (BORROWED); from both it comes back to the farm. Refuses by throwing a
/// Refusal.
class LendingOffice {
public:
    static constexpr auto Farm = "LENDING";

    explicit LendingOffice(Game& game) : m_state(game.state), m_now(game.clock.Now()) {}

    QString StatusOf(const Horse& horse) const;

    /// Between wallet and farm, for a fee in SEKO.
    using Way = FarmRules::Way;
    void CheckTransfer(int accountId, const Horse& horse, Way way) const;
    void Transfer(int accountId, const Horse& horse, Way way);

    void Offer(int accountId, const Horse& horse, LendingOffer offer);
    void Rent(int accountId, const Horse& horse, int days);
    /// `seenStatus` is what the player had before their eyes.
    void BringBack(int accountId, const Horse& horse, const QString& seenStatus);

    void EndDueRentals();
    /// The renters of a race's horses have got the whole prizes, and hand the owners their part.
    void SharePrizes(const Race& race);

private:
    void Share(const Rental& rental, const QString& currency, double prize);
    void ReturnToFarm(int horseId);

    State& m_state;
    qint64 m_now;
};

}  // namespace server
