#include "server/guildvault/templates/RewardTemplates.h"

#include "engine/data/Record.h"

namespace server {

RewardTemplates::RewardTemplates(Database& database) : m_database(database) {
    database.Run(
        "CREATE TABLE IF NOT EXISTS reward_templates (id INTEGER PRIMARY KEY AUTOINCREMENT, guild_id INTEGER, code TEXT, entries BLOB)");
}

int RewardTemplates::Save(const RewardTemplate& kept) {
    const Trovenna::GuildRewardPackageSettingRecord record{.rewards_package_dto_list = kept.entries};
    return m_database.Insert("INSERT OR REPLACE INTO reward_templates VALUES (NULLIF(?, 0), ?, ?, ?)",
                             {kept.id, kept.guildId, kept.code, engine::WriteRecord(record)});
}

void RewardTemplates::Remove(int id) {
    m_database.Run("DELETE FROM reward_templates WHERE id = ?", {id});
}

std::optional<RewardTemplate> RewardTemplates::Find(int id) {
    const QList<RewardTemplate> found = ListWhere("id = ?", id);
    return found.isEmpty() ? std::nullopt : std::optional(found.first());
}

QList<RewardTemplate> RewardTemplates::Of(int guildId) {
    return ListWhere("guild_id = ? ORDER BY id DESC", guildId);
}

QList<RewardTemplate> RewardTemplates::ListWhere(const QString& condition, int value) {
    QSqlQuery row = m_database.Run("SELECT * FROM reward_templates WHERE " + condition, {value});
    QList<RewardTemplate> found;
    while (row.next())
        found.append(
            {row.value(0).toInt(), row.value(1).toInt(), row.value(2).toString(),
             engine::ReadRecord<Trovenna::GuildRewardPackageSettingRecord>(row.value(3).toByteArray())
                 .rewards_package_dto_list});
    return found;
}

}  // namespace server
