/*
 * Fills the lending market in one transaction: offers first, then rentals, and last the old races
 * of the new horses. The counter m_turn goes up with each horse and decides its name, terms and
 * times, so variety comes from arithmetic and not from chance. The bots have to be read before
 * Bot() is first called, as it takes its turn modulo their number. Each new horse also goes into
 * m_herd, which RunOldRaces() gets at the end.
 */
#include "server/farm/SampleLending.h"

#include "server/Clock.h"
#include "server/farm/LendingOffice.h"
#include "server/profile/VariedHorse.h"
#include "server/race/OldRaces.h"
#include "server/state/SampleData.h"

namespace server {

void SampleLending::Add() {
    Database::Transaction whole(m_state.database);
    const int ana = m_state.accounts.FindByEmail(SampleData::Email)->id;
    // Ana's ended rentals serve as the mark that the samples are there, since AddEndedRental()
    // below gives her some.
    if (!m_state.lendings.RentalsOf(ana, false).isEmpty()) return;
    for (QSqlQuery bot = m_state.database.Run("SELECT id FROM accounts WHERE is_bot"); bot.next();)
        m_bots << bot.value(0).toInt();

    // This offer is for Ana alone and counts as the first of OnMarket; the loop starts at 1 and
    // adds the other 119. Turns 3 and 4 are her own offers.
    AddOffer(Bot(0), ana);
    for (int turn = 1; turn < OnMarket; ++turn) AddOffer(turn == 3 || turn == 4 ? ana : Bot(turn));
    AddRunningRental(Bot(5), ana);
    // These two stand in her farm without an offer.
    AddHorse(ana);
    AddHorse(ana);
    // Each horse gets a running rental and a past one. The running one began at most 2 days ago
    // and the past one ended at least 4 days ago, so they don't overlap.
    for (int turn = 0; turn < AnasRentals; ++turn)
        AddEndedRental(AddRunningRental(ana, Bot(turn)), ana, turn);
    RunOldRaces(m_state, m_herd, m_now);
    whole.Keep();
}

int SampleLending::AddHorse(int ownerId) {
    static const QStringList firstWords{"Desert", "Ocean", "Frosty", "Dusky",  "Proud",  "Nimble", "Radiant",
                                        "Stormy", "Jade",  "Copper", "Lively", "Mellow", "Daring"};
    static const QStringList lastWords{"Pilgrim", "Mirage", "Ballad",  "Courier", "Jewel",  "Rhythm",
                                       "Skylark", "Summit", "Fortune", "Nomad",   "Riddle", "Spark"};
    // The word lists have 13 and 12 entries, which share no factor, so a pair comes back only
    // after 156 horses. Add() makes 148, so no two share a name.
    const int turn = m_turn++;
    Horse horse = VariedHorse(turn);
    horse.ownerId = ownerId;
    horse.name = firstWords[turn % firstWords.size()] + ' ' + lastWords[turn % lastWords.size()];
    horse.farm = LendingOffice::Farm;
    horse.id = m_state.horses.Add(horse);
    m_herd << horse;
    return horse.id;
}

LendingOffer SampleLending::AddOffer(int ownerId, int targetId) {
    // Read before AddHorse() raises the counter, so horse and offer are made from the same turn.
    const int turn = m_turn;
    LendingOffer offer{AddHorse(ownerId), turn % 3 == 1, {}, targetId, m_now - (turn + 1) * Day / 40};
    // Takes two to four terms, fewer where the list ends. Turn 4 shares prizes and offers 3, 7 and
    // 14 days at 44, 42 and 38 percent; turn 5 asks a price of 5 a day, so 35, 70 and 150 for 7,
    // 14 and 30 days.
    for (int days : QList{3, 7, 14, 30}.mid(turn % 2, 2 + turn % 3))
        offer.prices.append(
            {days, offer.sharesPrizes ? 45 + turn % 4 * 5 - days / 2 : days * (2 + turn * 5 % 11)});
    m_state.lendings.AddOffer(offer);
    return offer;
}

/// Gives the horse.
int SampleLending::AddRunningRental(int ownerId, int renterId) {
    const LendingOffer offer = AddOffer(ownerId);
    // The last term is the longest, and it is at least 7 days. With a start at most 2 days back,
    // no running rental is due yet.
    const auto [days, fee] = offer.prices.last();
    const qint64 start = m_now - (1 + m_turn % 40) * Day / 20;
    const int id = m_state.lendings.AddRental({.horseId = offer.horseId,
                                               .ownerId = ownerId,
                                               .renterId = renterId,
                                               .sharesPrizes = offer.sharesPrizes,
                                               .days = days,
                                               .fee = fee,
                                               .startAt = start,
                                               .endAt = start + days * Day});
    m_state.horses.Move(offer.horseId, LendingOffice::Farm, renterId);
    // Here the fee is the owner's percentage, so 38 splits 150 into 57 for the owner and 93 for
    // the renter.
    if (offer.sharesPrizes && m_turn % 2)
        m_state.lendings.AddPrize(id, "TALIN_NEW", fee * 1.5, (100 - fee) * 1.5);
    return offer.horseId;
}

/// The older ones are of the time of the earlier currencies.
void SampleLending::AddEndedRental(int horseId, int ownerId, int turn) {
    const bool isOld = turn >= 12, sharesPrizes = turn % 2;
    // Turn 0 ended 4 days ago and turn 24 ended 220 days ago. The earlier currencies begin with
    // turn 12, at 112 days.
    const qint64 end = m_now - (4 + turn * 9) * Day;
    const int id = m_state.lendings.AddRental({.horseId = horseId,
                                               .ownerId = ownerId,
                                               .renterId = Bot(turn * 7 + 3),
                                               .sharesPrizes = sharesPrizes,
                                               .days = 7,
                                               .fee = sharesPrizes ? 50 : 14 + turn,
                                               .currency = isOld ? "ZOMI" : "ORVA_NEW",
                                               .startAt = end - 7 * Day,
                                               .endAt = end,
                                               .isRunning = false});
    if (!sharesPrizes) return;
    // The fee of 50 percent makes both parts equal: turn 5 gives 62.5 to each side here and 15 to
    // each in the next line.
    m_state.lendings.AddPrize(id, isOld ? "TALIN" : "TALIN_NEW", turn * 12.5, turn * 12.5);
    m_state.lendings.AddPrize(id, isOld ? "ZOMI" : "ORVA_NEW", turn * 3, turn * 3);
}

}  // namespace server
