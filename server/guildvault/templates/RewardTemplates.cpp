/*
 * Stores the guilds' reward templates in one table and reads them back by id or by guild.
 */
#include "server/guildvault/templates/RewardTemplates.h"

#include "server/state/Table.h"

namespace server {

namespace {
// AUTOINCREMENT never gives an id twice, so a higher id means a newer template, and Of can sort by
// it.
const Table<RewardTemplate> TemplateTable{"reward_templates", {"id PRIMARY KEY AUTOINCREMENT"}};
}

int RewardTemplates::Save(const RewardTemplate& kept) {
    return TemplateTable.Replace(m_database, kept);
}

void RewardTemplates::Remove(int id) {
    m_database.Run("DELETE FROM reward_templates WHERE id = ?", {id});
}

std::optional<RewardTemplate> RewardTemplates::Find(int id) {
    return TemplateTable.First(m_database, "WHERE id = ?", {id});
}

QList<RewardTemplate> RewardTemplates::Of(int guildId) {
    return TemplateTable.Select(m_database, "WHERE guild_id = ? ORDER BY id DESC", {guildId});
}

}  // namespace server
