#pragma once

#include <QMap>

#include "api/records/RaceCreationRecords.h"
#include "server/guildvault/stock/Goods.h"
#include "server/state/Database.h"

namespace server {

/// What a guild's race has beyond any other, and what the guild asks of those who enter.
class GuildRaces {
public:
    using Rewards = QMap<int, QList<Goods>>;  // by place, from 1

    explicit GuildRaces(Database& database) : m_database(database) {}

    void Add(int raceId, const QString& feeCurrency, const Rewards& rewards);
    QString FeeCurrencyOf(int raceId);
    Rewards RewardsOf(int raceId);

    Trovenna::GuildCreateRaceConditionInfo ConditionsOf(int guildId);
    void SetConditions(int guildId, const Trovenna::GuildCreateRaceConditionInfo& conditions);

private:
    Database& m_database;
};

}  // namespace server
