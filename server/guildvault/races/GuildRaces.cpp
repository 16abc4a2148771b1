#include "server/guildvault/races/GuildRaces.h"

#include "server/state/Table.h"

namespace server {

namespace {

struct GuildRace {
    int raceId = 0;
    QString feeCurrency;
};
const Table<GuildRace> RaceTable{"guild_races", {"race_id PRIMARY KEY REFERENCES races"}};

struct PromisedReward {
    int raceId = 0;
    int place = 0;
    Goods::Kind kind{};
    int id = 0;
    qint64 units = 0;
};
const Table<PromisedReward> RewardTable{"guild_race_rewards", {"race_id REFERENCES races"}};

struct GuildConditions {
    int guildId = 0;
    Trovenna::GuildCreateRaceConditionInfo conditions;
};
const Table<GuildConditions> ConditionTable{"guild_race_conditions",
                                            {"guild_id PRIMARY KEY REFERENCES guilds"}};

}  // namespace

void GuildRaces::Add(int raceId, const QString& feeCurrency, const Rewards& rewards) {
    RaceTable.Insert(m_database, {raceId, feeCurrency});
    for (const auto& [place, all] : rewards.asKeyValueRange())
        for (const Goods& goods : all)
            RewardTable.Insert(m_database, {raceId, place, goods.kind, goods.id, goods.Units()});
}

QString GuildRaces::FeeCurrencyOf(int raceId) {
    return RaceTable.First(m_database, "WHERE race_id = ?", {raceId}).value_or(GuildRace()).feeCurrency;
}

GuildRaces::Rewards GuildRaces::RewardsOf(int raceId) {
    Rewards rewards;
    for (const PromisedReward& reward :
         RewardTable.Select(m_database, "WHERE race_id = ? ORDER BY rowid", {raceId}))
        rewards[reward.place].append({reward.kind, reward.id, Goods::FromUnits(reward.units)});
    return rewards;
}

Trovenna::GuildCreateRaceConditionInfo GuildRaces::ConditionsOf(int guildId) {
    return ConditionTable.First(m_database, "WHERE guild_id = ?", {guildId})
        .value_or(GuildConditions())
        .conditions;
}

void GuildRaces::SetConditions(int guildId, const Trovenna::GuildCreateRaceConditionInfo& conditions) {
    ConditionTable.Replace(m_database, {guildId, conditions});
}

}  // namespace server
