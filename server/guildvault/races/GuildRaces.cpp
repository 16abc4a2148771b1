#include "server/guildvault/races/GuildRaces.h"

namespace server {

GuildRaces::GuildRaces(Database& database) : m_database(database) {
    database.Run(
        "CREATE TABLE IF NOT EXISTS guild_races (race_id INTEGER PRIMARY KEY REFERENCES races, fee_currency TEXT)");
    database.Run(
        "CREATE TABLE IF NOT EXISTS guild_race_rewards (race_id INTEGER REFERENCES races, place INTEGER, kind INTEGER, id INTEGER, units INTEGER)");
    database.Run(
        "CREATE TABLE IF NOT EXISTS guild_race_conditions (guild_id INTEGER PRIMARY KEY, horses INTEGER, races INTEGER)");
}

void GuildRaces::Add(int raceId, const QString& feeCurrency, const Rewards& rewards) {
    m_database.Run("INSERT INTO guild_races VALUES (?, ?)", {raceId, feeCurrency});
    for (const auto& [place, all] : rewards.asKeyValueRange())
        for (const Goods& goods : all)
            m_database.Run("INSERT INTO guild_race_rewards VALUES (?, ?, ?, ?, ?)",
                           {raceId, place, int(goods.kind), goods.id, goods.Units()});
}

QString GuildRaces::FeeCurrencyOf(int raceId) {
    return m_database.Value("SELECT fee_currency FROM guild_races WHERE race_id = ?", {raceId}).toString();
}

GuildRaces::Rewards GuildRaces::RewardsOf(int raceId) {
    QSqlQuery row = m_database.Run(
        "SELECT place, kind, id, units FROM guild_race_rewards WHERE race_id = ? ORDER BY rowid", {raceId});
    Rewards rewards;
    while (row.next())
        rewards[row.value(0).toInt()].append({Goods::Kind(row.value(1).toInt()), row.value(2).toInt(),
                                              Goods::FromUnits(row.value(3).toLongLong())});
    return rewards;
}

Trovenna::GuildCreateRaceConditionInfo GuildRaces::ConditionsOf(int guildId) {
    QSqlQuery row =
        m_database.Run("SELECT horses, races FROM guild_race_conditions WHERE guild_id = ?", {guildId});
    if (!row.next()) return {};
    return {row.value(0).toInt(), row.value(1).toInt()};
}

void GuildRaces::SetConditions(int guildId, const Trovenna::GuildCreateRaceConditionInfo& conditions) {
    m_database.Run("INSERT OR REPLACE INTO guild_race_conditions VALUES (?, ?, ?)",
                   {guildId, conditions.horses_in_guild, conditions.total_race});
}

}  // namespace server
