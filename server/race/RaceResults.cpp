#include "server/race/RaceResults.h"
#include "engine/data/Decimal.h"

namespace server {

QList<double> RaceResults::PrizesOf(const Race& race) {
    if (race.prize <= 0) return {};
    if (!race.prizes.isEmpty()) return race.prizes;
    QList<double> prizes;
    for (const int percent : {50, 25, 15, 7, 3})
        prizes << (engine::Decimal::FromDouble(race.prize) * percent / 100).ToDouble();
    return prizes;
}

QString RaceResults::CurrencyOf(const Race& race) {
    return race.entryFee > 0 ? "TALIN_NEW" : "ORVA_NEW";
}

QList<Entry> RaceResults::Outcome(const Race& race, const RaceRun& run) {
    QList<Entry> entries(run.Runners().size());
    for (const RaceRun::Runner& runner : run.Runners()) {
        Entry& entry = entries[runner.entry.place - 1] = runner.entry;
        entry.prize = PrizesOf(race).value(entry.place - 1);
        entry.experience = qMax(10, 60 - 5 * entry.place);
    }
    return entries;
}

void RaceResults::Settle(const Race& race, const RaceRun& run) {
    for (const Entry& entry : Outcome(race, run)) {
        Reward(race, entry);
        m_races.SaveEntry(entry);
        if (entry.place == 1) Announce(race, entry);
    }
    // What a player has put up for places that no horse took is theirs again.
    if (race.Payout() == 0 || race.guildId != 0) return;
    for (const double prize : race.prizes.mid(run.Runners().size()))
        m_accounts.Pay(race.authorId, Accounts::Purse::InGame, CurrencyOf(race), prize);
}

void RaceResults::Reward(const Race& race, const Entry& entry) {
    const bool isBots = m_accounts.Find(entry.ownerId)->isBot;
    // Bots change what they win at once into the coin that fees are paid in.
    const QString currency = isBots ? FeeCurrency : CurrencyOf(race);
    if (race.jackpot && entry.place == 1)
        m_accounts.Pay(entry.ownerId, Accounts::Purse::InGame, JackpotCurrency, Jackpot);
    m_accounts.Pay(entry.ownerId, Accounts::Purse::InGame, currency, entry.prize);
    if (isBots) SpendSurplus(entry.ownerId);

    Horse horse = m_horses.Find(entry.horseId).value();
    horse.experience += entry.experience;
    horse.points += qMax(0, 12 - 2 * entry.place);
    m_horses.Save(horse);
}

/// As players do, bots spend on their horses what they have won: else all would be rich some day.
void RaceResults::SpendSurplus(int botId) {
    constexpr double most = 5000;
    const double surplus = m_accounts.Balance(botId, Accounts::Purse::InGame, FeeCurrency) - most;
    if (surplus > 0) m_accounts.Pay(botId, Accounts::Purse::InGame, FeeCurrency, -surplus);
}

void RaceResults::Announce(const Race& race, const Entry& winner) {
    const Pushes::Winner names{m_horses.Find(winner.horseId)->name, m_accounts.Find(winner.ownerId)->name};
    if (race.jackpot) m_pushes.JackpotWon(race, names);

    const auto best = m_races.Best(race);
    if (best && best->time <= winner.time) return;
    m_races.SaveBest(race, {winner.horseId, race.id, winner.time, race.endAt});
    if (!best) return;  // the first time over a course beats nobody
    m_races.MarkRecord(race.id, winner.horseId);
    m_accounts.Pay(winner.ownerId, Accounts::Purse::InGame, JackpotCurrency, RecordReward);
    m_pushes.RecordSet(race, names, winner.time);
}

}  // namespace server
