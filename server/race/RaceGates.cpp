/*
 * Handles who stands in which gate, together with the money that goes with it. Players come in
 * through Enter, which checks everything first, and bots through Fill; both end in Take, which
 * stores the entry, charges the fee and tells the viewers. Withdraw undoes one entry, and Clear
 * ends them all when a race is cancelled.
 */
#include "server/race/RaceGates.h"

#include "server/economy/Payments.h"
#include "server/http/Answer.h"
#include "server/race/RaceResults.h"

namespace server {

namespace {

constexpr auto FeeCurrency = RaceResults::FeeCurrency;
// A fee of 10 is paid only by a bot that could pay 100.
constexpr int Caution = 10;  // a bot stakes no more than this part of its money on one race

// Gates are numbered from 1 and come in rising order.
QList<int> FreeGates(const Race& race, const QList<Entry>& entries) {
    QList<int> free;
    for (int gate = 1; gate <= race.maxGate; ++gate) free << gate;
    for (const Entry& entry : entries) free.removeOne(entry.gate);
    return free;
}

}  // namespace

bool RaceGates::Suits(const Horse& horse, const Race& race) {
    // Class 0 stands for a race open to horses of any class.
    return race.racingClass == 0 || race.racingClass == horse.racingClass;
}

void RaceGates::RequireOpened(const Race& race, qint64 now) {
    // A race without createdAt is never held back here.
    if (race.createdAt && now < race.openAt) throw Refusal{400, "This race is not open yet."};
}

// All checks come before Take, so a refused horse leaves neither an entry nor a payment behind.
void RaceGates::Enter(const Race& race, const Horse& horse, int gate, const QString& password, qint64 now) {
    if (race.status != RaceStatus::Open) throw Refusal{400, "This race takes no more horses."};
    RequireOpened(race, now);
    if (!horse.isActive) throw Refusal{400, "This horse can't race now."};
    if (password != race.password) throw Refusal{400, "The password is wrong."};
    if (!Suits(horse, race)) throw Refusal{400, "This horse belongs to another class."};

    const QList<Entry> entries = m_races.Entries(race.id);
    for (const Entry& entry : entries)
        if (entry.ownerId == horse.KeeperId()) throw Refusal{400, "You already have a horse in this race."};
    // This also refuses a number outside the race, such as 0, or 13 where there are 12 gates.
    if (!FreeGates(race, entries).contains(gate)) throw Refusal{400, "This gate is taken."};
    if (m_races.IsEntered(horse.id)) throw Refusal{400, "This horse is already in a race."};
    RequireBalance(m_accounts, horse.KeeperId(), FeeCurrency, race.entryFee);

    const Entry entry = Take(race, horse, gate, int(entries.size()) + 1, now);
    for (const auto& listener : onEntered) listener(entry);
}

void RaceGates::Withdraw(const Race& race, int accountId, qint64 now) {
    if (race.status != RaceStatus::Open) throw Refusal{400, "It is too late to withdraw."};
    const QList<Entry> entries = m_races.Entries(race.id);
    for (const Entry& entry : entries) {
        if (entry.ownerId != accountId) continue;
        // The lock ends exactly 15,000 ms after entering; at that moment withdrawing works.
        if (now < entry.enteredAt + CancelLock) throw Refusal{400, "Wait a moment before you withdraw."};
        m_races.RemoveEntry(race.id, entry.horseId);
        m_accounts.Pay(accountId, Accounts::Purse::InGame, FeeCurrency, race.entryFee);
        // The entries were read before the removal, hence the one less.
        return m_pushes.GateChanged(race, entry, int(entries.size()) - 1, Pushes::GateChange::Left);
    }
    throw Refusal{400, "You have no horse in this race."};
}

void RaceGates::Fill(const Race& race, int wanted, qint64 now) {
    const QList<Entry> entries = m_races.Entries(race.id);
    // `wanted` counts all taken gates, those of players included. It must not exceed maxGate, or
    // the free gates would run out below.
    if (entries.size() >= wanted) return;
    QList<int> gates = FreeGates(race, entries);
    QList<Horse> horses = m_horses.FreeBots(race.racingClass);
    const auto leaveOut = [&](int ownerId) {  // bots, too, have one horse in a race
        horses.removeIf([=](const Horse& horse) { return horse.ownerId == ownerId; });
    };
    for (const Entry& entry : entries) leaveOut(entry.ownerId);
    for (int registered = int(entries.size()); registered < wanted && !horses.isEmpty();) {
        const Horse horse = horses[m_chance.bounded(horses.size())];
        // Left out before the money is checked, so a bot that can't pay isn't drawn again. Each
        // pass shortens the list, and the loop ends even if nobody can pay.
        leaveOut(horse.ownerId);
        if (!CanPay(m_accounts, horse.ownerId, FeeCurrency, race.entryFee * Caution)) continue;
        Take(race, horse, gates.takeAt(m_chance.bounded(gates.size())), ++registered, now);
    }
}

void RaceGates::Clear(const Race& race, Canceller canceller) {
    // The prize money goes back in any case, the creation fee only if an admin cancels: a payout
    // of 100 and a creation fee of 5 give 105 then, else 100.
    const double refund = race.Payout() + (canceller == Canceller::Admin ? race.creationFee : 0);
    const bool isAuthors = race.guildId == 0;  // else a vault has paid
    if (refund > 0 && isAuthors) m_accounts.Pay(race.authorId, Accounts::Purse::InGame, FeeCurrency, refund);
    for (Entry entry : m_races.Entries(race.id)) {
        // The entry is marked and kept rather than removed, so the field can still be shown.
        entry.place = Entry::SentHome;
        m_races.SaveEntry(entry);
        m_accounts.Pay(entry.ownerId, Accounts::Purse::InGame, FeeCurrency, race.entryFee);
    }
}

// Checks nothing itself: the gate must be free and the keeper able to pay. `registered` is the
// number of taken gates with this one.
Entry RaceGates::Take(const Race& race, const Horse& horse, int gate, int registered, qint64 now) {
    const Entry entry{.raceId = race.id,
                      .horseId = horse.id,
                      .ownerId = horse.KeeperId(),
                      .gate = gate,
                      .runType = horse.runType,
                      .stats = horse.stats,
                      .outfit = horse.outfit,
                      .enteredAt = now};
    m_races.AddEntry(entry);
    // A negative payment takes the fee; Withdraw and Clear pay the same amount back.
    m_accounts.Pay(horse.KeeperId(), Accounts::Purse::InGame, FeeCurrency, -race.entryFee);
    m_pushes.GateChanged(race, entry, registered, Pushes::GateChange::Entered);
    return entry;
}

}  // namespace server
