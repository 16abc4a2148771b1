#include "server/guild/Guilds.h"

namespace server {

Guilds::Guilds(Database& database) : m_database(database) {
    database.Run(
        "CREATE TABLE IF NOT EXISTS guilds (id INTEGER PRIMARY KEY, name TEXT, tag TEXT, avatar TEXT)");
}

int Guilds::Add(const Guild& guild) {
    return m_database.Insert("INSERT INTO guilds (name, tag, avatar) VALUES (?, ?, ?)",
                             {guild.name, guild.tag, guild.avatar});
}

Guild Guilds::Find(int id) {
    QSqlQuery row = m_database.Run("SELECT id, name, tag, avatar FROM guilds WHERE id = ?", {id});
    if (!row.next()) return {};
    return {row.value(0).toInt(), row.value(1).toString(), row.value(2).toString(), row.value(3).toString()};
}

}  // namespace server
