#include "server/guild/Guilds.h"

namespace server {

namespace {

QList<Guilds::Person> PeopleIn(QSqlQuery row) {
    QList<Guilds::Person> people;
    while (row.next())
        people.append({row.value(0).toInt(), row.value(1).toLongLong(), row.value(2).toString()});
    return people;
}

}  // namespace

Guilds::Guilds(Database& database) : m_database(database) {
    database.Run(
        "CREATE TABLE IF NOT EXISTS guilds (id INTEGER PRIMARY KEY, name TEXT, tag TEXT, avatar TEXT, description TEXT, needs_approval INTEGER, races_to_join INTEGER, level INTEGER, experience INTEGER, races INTEGER, first INTEGER, second INTEGER, third INTEGER, system_share INTEGER, guild_share INTEGER, owner_share INTEGER, renter_share INTEGER, created_at INTEGER, active INTEGER)");
    database.Run(
        "CREATE TABLE IF NOT EXISTS guild_revenue (guild_id INTEGER REFERENCES guilds, currency TEXT, amount REAL, PRIMARY KEY (guild_id, currency))");
    database.Run(
        "CREATE TABLE IF NOT EXISTS guild_admissions (account_id INTEGER PRIMARY KEY REFERENCES accounts, since INTEGER)");
    database.Run(
        "CREATE TABLE IF NOT EXISTS guild_lists (list INTEGER, guild_id INTEGER REFERENCES guilds, account_id INTEGER REFERENCES accounts, since INTEGER, PRIMARY KEY (list, guild_id, account_id))");
}

// Guilds

int Guilds::Add(const Guild& guild) {
    Guild added = guild;
    added.id = m_database.Insert("INSERT INTO guilds DEFAULT VALUES");
    Save(added);
    return added.id;
}

void Guilds::Save(const Guild& guild) {
    m_database.Run(
        "UPDATE guilds SET name = ?, tag = ?, avatar = ?, description = ?, needs_approval = ?, races_to_join = ?, level = ?, experience = ?, races = ?, first = ?, second = ?, third = ?, system_share = ?, guild_share = ?, owner_share = ?, renter_share = ?, created_at = ?, active = ? WHERE id = ?",
        {guild.name, guild.tag, guild.avatar, guild.description, guild.needsApproval, guild.racesToJoin,
         guild.level, guild.experience, guild.career.races, guild.career.first, guild.career.second,
         guild.career.third, guild.shares.system, guild.shares.guild, guild.shares.owner, guild.shares.renter,
         guild.createdAt, guild.isActive, guild.id});
}

Guild Guilds::Find(int id) {
    return id ? ListWhere("id = ?", {id}).value(0) : Guild();
}

QList<Guild> Guilds::All() {
    return ListWhere("active");
}

void Guilds::Disband(int id) {
    m_database.Run("UPDATE guilds SET active = 0 WHERE id = ?", {id});
    m_database.Run("UPDATE accounts SET guild_id = 0, guild_role = '' WHERE guild_id = ?", {id});
    m_database.Run("DELETE FROM guild_lists WHERE guild_id = ?", {id});
}

QList<Guild> Guilds::ListWhere(const QString& condition, const QVariantList& values) {
    QSqlQuery row = m_database.Run("SELECT * FROM guilds WHERE " + condition + " ORDER BY id", values);
    QList<Guild> guilds;
    while (row.next()) {
        int column = 0;
        const auto text = [&] { return row.value(column++).toString(); };
        const auto number = [&] { return row.value(column++).toInt(); };
        guilds.append({.id = number(),
                       .name = text(),
                       .tag = text(),
                       .avatar = text(),
                       .description = text(),
                       .needsApproval = number() != 0,
                       .racesToJoin = number(),
                       .level = number(),
                       .experience = number(),
                       .career = {number(), number(), number(), number()},
                       .shares = {number(), number(), number(), number()},
                       .createdAt = row.value(column++).toLongLong(),
                       .isActive = number() != 0});
    }
    return guilds;
}

// Revenue

double Guilds::Revenue(int guildId, const QString& currency) {
    return m_database
        .Value("SELECT amount FROM guild_revenue WHERE guild_id = ? AND currency = ?", {guildId, currency})
        .toDouble();
}

void Guilds::Earn(int guildId, const QString& currency, double amount) {
    m_database.Run(
        "INSERT INTO guild_revenue VALUES (?, ?, ?) ON CONFLICT DO UPDATE SET amount = round(amount + excluded.amount, 8)",
        {guildId, currency, amount});
}

// Members

void Guilds::Admit(int guildId, int accountId, const QString& role, qint64 now) {
    m_database.Run("UPDATE accounts SET guild_id = ?, guild_role = ? WHERE id = ?",
                   {guildId, role, accountId});
    m_database.Run("REPLACE INTO guild_admissions VALUES (?, ?)", {accountId, now});
    m_database.Run("DELETE FROM guild_lists WHERE list = ? AND account_id = ?",
                   {int(List::Applications), accountId});
}

void Guilds::SetRole(int accountId, const QString& role) {
    m_database.Run("UPDATE accounts SET guild_role = ? WHERE id = ?", {role, accountId});
}

void Guilds::Dismiss(int accountId) {
    m_database.Run("UPDATE accounts SET guild_id = 0, guild_role = '' WHERE id = ?", {accountId});
}

QList<Guilds::Person> Guilds::Members(int guildId) {
    return PeopleIn(m_database.Run(
        "SELECT id, coalesce(since, joined_at), guild_role FROM accounts LEFT JOIN guild_admissions ON account_id = id WHERE guild_id = ? ORDER BY 2, id",
        {guildId}));
}

int Guilds::MasterOf(int guildId) {
    return m_database
        .Value("SELECT id FROM accounts WHERE guild_id = ? AND guild_role = ?", {guildId, Role::Master})
        .toInt();
}

// Applications and the blacklist

void Guilds::Put(List list, int guildId, int accountId, qint64 now) {
    m_database.Run("REPLACE INTO guild_lists VALUES (?, ?, ?, ?)", {int(list), guildId, accountId, now});
}

void Guilds::TakeOff(List list, int guildId, int accountId) {
    m_database.Run("DELETE FROM guild_lists WHERE list = ? AND guild_id = ? AND account_id = ?",
                   {int(list), guildId, accountId});
}

bool Guilds::IsOn(List list, int guildId, int accountId) {
    return m_database
        .Value("SELECT 1 FROM guild_lists WHERE list = ? AND guild_id = ? AND account_id = ?",
               {int(list), guildId, accountId})
        .isValid();
}

QList<Guilds::Person> Guilds::On(List list, int guildId) {
    return PeopleIn(m_database.Run(
        "SELECT account_id, since, '' FROM guild_lists WHERE list = ? AND guild_id = ? ORDER BY since DESC, rowid DESC",
        {int(list), guildId}));
}

}  // namespace server
