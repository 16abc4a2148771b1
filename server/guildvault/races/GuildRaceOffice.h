#pragma once

#include "api/records/RewardRecords.h"
#include "server/Game.h"

namespace server {

/// Books what a guild's race takes from the vault, pays out and gives back, and keeps its gates. It has
/// nothing to do for any other race.
class GuildRaceOffice {
public:
    static constexpr auto PrizeCurrency = "ORVA_NEW";  // of a race without entry fee

    explicit GuildRaceOffice(Game& game) : m_game(game), m_state(game.state) {}

    /// Takes the fee and the prize pool, and reserves the rewards. Refuses where the vault has too little.
    void Fund(const Race& race, const QString& feeCurrency, const GuildRaces::Rewards& rewards);
    /// What was put up for a place that nobody has taken is the vault's again.
    void Settle(const Race& race);
    void Refund(const Race& race, Canceller canceller);

    /// Refuses a player who doesn't meet the guild's conditions.
    void RequireConditions(const Race& race, int accountId);

    QList<Trovenna::GuildRaceRewardDetail> RewardCards(const Race& race);

private:
    void GiveBack(const Race& race, const QString& currency, double amount);
    void AddCard(const Goods& goods, Trovenna::GuildRaceRewardDetailInfo& cards);

    Game& m_game;
    State& m_state;
};

}  // namespace server
