#pragma once

#include "server/account/Accounts.h"
#include "server/push/Pushes.h"
#include "server/race/RaceRun.h"

namespace server {

/// Closes a race that has been run: places, prizes and best times.
class RaceResults {
public:
    RaceResults(Accounts& accounts, Horses& horses, Races& races, Pushes& pushes)
        : m_accounts(accounts), m_horses(horses), m_races(races), m_pushes(pushes) {}

    /// What each place wins, from the first on.
    static QList<double> PrizesOf(const Race& race);

    static constexpr auto FeeCurrency = "ORVA_NEW";
    /// What prizes are paid in.
    static QString CurrencyOf(const Race& race);

    /// The jackpot of a jackpot race's winner.
    static constexpr double Jackpot = 500;
    static constexpr double RecordReward = 100;  // for a new best time, in the same currency
    static constexpr auto JackpotCurrency = "ORVA_NEW";

    /// The horses of a race by their places, with what each has won.
    static QList<Entry> Outcome(const Race& race, const RaceRun& run);

    void Settle(const Race& race, const RaceRun& run);

private:
    void Reward(const Race& race, const Entry& entry);
    void SpendSurplus(int botId);
    void Announce(const Race& race, const Entry& winner);

    Accounts& m_accounts;
    Horses& m_horses;
    Races& m_races;
    Pushes& m_pushes;
};

}  // namespace server
