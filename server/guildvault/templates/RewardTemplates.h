#pragma once

#include <optional>

#include "api/records/RewardPackageRecords.h"
#include "server/state/Database.h"

namespace server {

/// A list of rewards that a guild's master keeps at hand. It promises nothing, and so may ask for more than
/// the vault holds.
struct RewardTemplate {
    int id = 0;
    int guildId = 0;
    QString code;
    QList<Trovenna::GuildRewardPackageDetail> entries;
};

class RewardTemplates {
public:
    static constexpr int MostInGuild = 24;
    static constexpr int MostEntries = 12;

    explicit RewardTemplates(Database& database) : m_database(database) {}

    int Save(const RewardTemplate& kept);  // a new one where it has no id; gives the id
    void Remove(int id);

    std::optional<RewardTemplate> Find(int id);
    QList<RewardTemplate> Of(int guildId);  // the latest first

private:
    Database& m_database;
};

}  // namespace server
