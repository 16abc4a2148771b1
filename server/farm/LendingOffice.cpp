/*
 * Carries out the lending of horses, from the farm to the market, to a renter and back. A horse's
 * status is not stored but worked out by StatusOf from its farm, renter and offer, so each step
 * changes those and the status follows. The methods check everything they can before they move
 * money or horses. Rentals end through BringBack or, when their time is up, through EndDueRentals;
 * both finish in ReturnToFarm. SharePrizes runs apart from this, race by race, and passes the
 * owner's part on from the renter.
 */
#include "server/farm/LendingOffice.h"

#include "engine/data/Decimal.h"
#include "server/economy/Payments.h"
#include "server/http/Answer.h"

namespace server {

namespace {

// The value means two things: with shared prizes it is the owner's part in percent, from 0 to 100
// inclusive, otherwise a fee of at least 1. So 0 is fine for a share and refused as a fee.
void CheckLendingPrices(const LendingOffer& offer) {
    QList<int> days;
    for (const auto& [day, value] : offer.prices) {
        if (offer.sharesPrizes ? value < 0 || value > 100 : value < 1)
            throw Refusal{400, "This price is not possible."};
        days << day;
    }
    FarmRules::CheckDurations(days);
}

}  // namespace

// The order of the tests matters: a rented horse can still have its offer, and must count as
// BORROWED, not as LENDING. A horse in another farm gives AVAILABLE here, just as one in no farm
// does.
QString LendingOffice::StatusOf(const Horse& horse) const {
    if (horse.farm != Farm) return "AVAILABLE";
    if (horse.renterId) return "BORROWED";
    return m_state.lendings.OfferOf(horse.id) ? "LENDING" : "IN_FARM";
}

// The farm

void LendingOffice::CheckTransfer(int accountId, const Horse& horse, Way way) const {
    FarmRules::CheckTransfer(m_state, accountId, horse, way, StatusOf(horse) == "IN_FARM");
}

// The check is repeated here, since the caller may have made its own some time before. It must
// come ahead of the charge, so that a refused move costs nothing.
void LendingOffice::Transfer(int accountId, const Horse& horse, Way way) {
    CheckTransfer(accountId, horse, way);
    FarmRules::ChargeTransfer(m_state, horse);
    m_state.horses.Move(horse.id, way == Way::In ? Farm : "");
}

// The market

void LendingOffice::Offer(int accountId, const Horse& horse, LendingOffer offer) {
    FarmRules::RequireOwner(accountId, horse);
    FarmRules::RequireActive(horse);
    if (StatusOf(horse) != "IN_FARM") throw Refusal{400, "This horse is not waiting in the farm."};
    if (offer.targetId == accountId) throw Refusal{400, "You can't lend a horse to yourself."};
    CheckLendingPrices(offer);
    // The horse and the time are set here, whatever the caller has put in the offer.
    offer.horseId = horse.id;
    offer.listedAt = m_now;
    m_state.lendings.AddOffer(offer);
}

void LendingOffice::Rent(int accountId, const Horse& horse, int days) {
    FarmRules::RequireActive(horse);
    if (StatusOf(horse) != "LENDING") throw Refusal{400, "This horse is not on the market."};
    if (horse.ownerId == accountId) throw Refusal{400, "This horse is yours already."};
    if (m_state.races.IsEntered(horse.id))
        throw Refusal{400, "This offer is not active yet. The horse is still in a race."};
    if (m_state.lendings.KnowsOldTerms(horse.id, accountId))
        throw Refusal{400, "This offer is not active any more. The horse has been listed anew."};
    // The status LENDING, tested above, means that an offer exists, so value() can't fail here.
    const LendingOffer offer = m_state.lendings.OfferOf(horse.id).value();
    if (offer.targetId && offer.targetId != accountId) throw Refusal{400, "This offer is for somebody else."};
    const auto price = std::ranges::find(offer.prices, days, &Trovenna::PriceConfig::day);
    if (price == offer.prices.end()) throw Refusal{400, "This duration is not on offer."};

    const Rental rental{.horseId = horse.id,
                        .ownerId = horse.ownerId,
                        .renterId = accountId,
                        .sharesPrizes = offer.sharesPrizes,
                        .days = days,
                        .fee = price->value,
                        .startAt = m_now,
                        .endAt = m_now + days * Day};
    // With shared prizes, `fee` is a percentage and no money moves now; SharePrizes uses it later.
    // Otherwise the renter pays the owner the whole fee in advance.
    if (!rental.sharesPrizes) {
        Charge(m_state.accounts, accountId, rental.currency, rental.fee);
        m_state.accounts.Pay(horse.ownerId, Accounts::Purse::InGame, rental.currency, rental.fee);
    }
    m_state.lendings.AddRental(rental);
    m_state.horses.Move(horse.id, Farm, accountId);
}

void LendingOffice::BringBack(int accountId, const Horse& horse, const QString& seenStatus) {
    const QString status = StatusOf(horse);
    if (status != "LENDING" && status != "BORROWED")
        throw Refusal{400, "Only horse at market or Share Revenue can go back to the farm."};
    if (status != seenStatus) throw Refusal{400, "The status of this horse has changed.", "E2001"};
    // Both the renter and the owner may end a rental; for a horse on the market, with no renter,
    // this leaves the owner.
    if (horse.renterId != accountId) FarmRules::RequireOwner(accountId, horse);
    FarmRules::RequireActive(horse);

    if (const std::optional<Rental> rental = m_state.lendings.RunningRental(horse.id)) {
        // An owner who ends a rental early pays back the whole fee, however many days have passed:
        // a fee of 30 for 7 days costs 30 on the sixth day too. A renter who gives the horse back
        // early gets nothing, and with shared prizes there is no fee to return.
        if (accountId == rental->ownerId && !rental->sharesPrizes) {
            Charge(m_state.accounts, accountId, rental->currency, rental->fee);
            m_state.accounts.Pay(rental->renterId, Accounts::Purse::InGame, rental->currency, rental->fee);
            m_state.lendings.RefundRental(rental->id);
        }
        m_state.lendings.EndRental(rental->id, m_now);
    }
    ReturnToFarm(horse.id);
}

/// Bots keep their offers: else the market would run out of horses, and newcomers have none of their own.
void LendingOffice::ReturnToFarm(int horseId) {
    const int ownerId = m_state.horses.Find(horseId)->ownerId;
    // Where the offer stays, the horse is on the market again as soon as it has no renter.
    if (!m_state.accounts.Find(ownerId)->isBot) m_state.lendings.RemoveOffer(horseId);
    m_state.horses.Move(horseId, Farm);
    FarmRules::ReturnRentersGear(m_state, horseId);
}

// By the clock

void LendingOffice::EndDueRentals() {
    for (const Rental& rental : m_state.lendings.RentalsDue(m_now)) {
        // The rental ends at its agreed time, not at the moment when this happens to run, so a
        // late run does not lengthen it.
        m_state.lendings.EndRental(rental.id, rental.endAt);
        ReturnToFarm(rental.horseId);
    }
}

/// The contract counts under which the horse was entered, also when it has ended since.
void LendingOffice::SharePrizes(const Race& race) {
    for (const Entry& entry : m_state.races.Entries(race.id)) {
        // The lookup takes the time of entry and the account in the entry, so a rental that began
        // after the horse was entered has no part in the prize.
        const std::optional<Rental> rental =
            m_state.lendings.RentalAt(entry.horseId, entry.ownerId, entry.enteredAt);
        if (!rental || !rental->sharesPrizes) continue;
        if (entry.prize > 0) Share(*rental, RaceResults::CurrencyOf(race), entry.prize);
        if (race.jackpot && entry.place == 1)
            Share(*rental, RaceResults::JackpotCurrency, RaceResults::Jackpot);
    }
}

void LendingOffice::Share(const Rental& rental, const QString& currency, double prize) {
    // A prize of 12.3457 at 33 percent gives 4.074081, cut to 4.0740 for the owner; the renter
    // keeps 8.2717. Rounding down leaves the remainder with the renter.
    const double owners = (engine::Decimal::FromDouble(prize) * rental.fee / 100).Floor(4).ToDouble();
    // The owner's part is taken out of the renter's purse, which assumes that the whole prize has
    // been paid in there before. Both payments use the same rounded number, so no money appears or
    // is lost.
    m_state.accounts.Pay(rental.renterId, Accounts::Purse::InGame, currency, -owners);
    m_state.accounts.Pay(rental.ownerId, Accounts::Purse::InGame, currency, owners);
    m_state.lendings.AddPrize(rental.id, currency, owners, prize - owners);
}

}  // namespace server
