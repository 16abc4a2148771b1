/*
 * Keeps the guilds, their revenue in each currency, their members and their two lists in SQL
 * tables. Membership has no table of its own: guild and role stand in the account's row, and just
 * the time of admission lies apart in guild_admissions. Methods that change membership therefore
 * write to accounts directly.
 */
#include "server/guild/Guilds.h"

#include "server/account/Accounts.h"
#include "server/state/Table.h"

namespace server {

namespace {

const Table<Guild> GuildTable{"guilds", {"id PRIMARY KEY"}};

struct Revenue {
    int guildId = 0;
    QString currency;
    double amount = 0;
};
// One row for each guild and currency. Earn relies on this key to run into a conflict and add to
// the row that is there.
const Table<Revenue> RevenueTable{"guild_revenue",
                                  {"guild_id REFERENCES guilds", "PRIMARY KEY (guild_id, currency)"}};

struct Admission {
    int accountId = 0;
    qint64 since = 0;
};
const Table<Admission> AdmissionTable{"guild_admissions", {"account_id PRIMARY KEY REFERENCES accounts"}};

struct Listed {
    Guilds::List list{};
    int guildId = 0;
    int accountId = 0;
    qint64 since = 0;
};
// The list is part of the key, so an account can stand on both lists of a guild, but once on each.
const Table<Listed> ListTable{"guild_lists",
                              {"guild_id REFERENCES guilds", "account_id REFERENCES accounts",
                               "PRIMARY KEY (list, guild_id, account_id)"}};

}  // namespace

// Guilds

int Guilds::Add(const Guild& guild) {
    return GuildTable.Insert(m_database, guild);
}

void Guilds::Save(const Guild& guild) {
    GuildTable.Update(m_database, guild);
}

Guild Guilds::Find(int id) {
    // The empty Guild has id 0, which callers test to see that nothing was found.
    return GuildTable.First(m_database, "WHERE id = ?", {id}).value_or(Guild());
}

QList<Guild> Guilds::All() {
    return GuildTable.Select(m_database, "WHERE is_active ORDER BY id");
}

void Guilds::Disband(int id) {
    // The row stays, so Find still gives the guild, while All passes over it.
    m_database.Run("UPDATE guilds SET is_active = 0 WHERE id = ?", {id});
    m_database.Run("UPDATE accounts SET guild_id = 0, guild_role = '' WHERE guild_id = ?", {id});
    m_database.Run("DELETE FROM guild_lists WHERE guild_id = ?", {id});
}

// Revenue

double Guilds::Revenue(int guildId, const QString& currency) {
    // Without a row the value is invalid and reads as 0, so a currency not yet earned needs no
    // row.
    return m_database
        .Value("SELECT amount FROM guild_revenue WHERE guild_id = ? AND currency = ?", {guildId, currency})
        .toDouble();
}

void Guilds::Earn(int guildId, const QString& currency, double amount) {
    // The first earning inserts the row, and later ones add to it: 1500 followed by -200 leaves
    // 1300. Rounding to 8 places keeps the small errors of floating point from piling up over many
    // sums.
    RevenueTable.Insert(m_database, {guildId, currency, CoinsOf(amount)},
                        "ON CONFLICT DO UPDATE SET amount = round(amount + excluded.amount, 8)");
}

// Members

void Guilds::Admit(int guildId, int accountId, const QString& role, qint64 now) {
    m_database.Run("UPDATE accounts SET guild_id = ?, guild_role = ? WHERE id = ?",
                   {guildId, role, accountId});
    AdmissionTable.Replace(m_database, {accountId, now});
    // No guild is named here, so applications to other guilds go too. Blacklist entries stay.
    m_database.Run("DELETE FROM guild_lists WHERE list = ? AND account_id = ?",
                   {int(List::Applications), accountId});
}

void Guilds::SetRole(int accountId, const QString& role) {
    m_database.Run("UPDATE accounts SET guild_role = ? WHERE id = ?", {role, accountId});
}

void Guilds::Dismiss(int accountId) {
    // The row in guild_admissions stays behind, which does no harm to Members, since it starts
    // from accounts.
    m_database.Run("UPDATE accounts SET guild_id = 0, guild_role = '' WHERE id = ?", {accountId});
}

QList<Guilds::Person> Guilds::Members(int guildId) {
    // The LEFT JOIN keeps members who have no admission row, and for them joined_at stands in.
    // ORDER BY 2 means that combined time, and the id settles ties.
    QSqlQuery row = m_database.Run(
        "SELECT id, coalesce(since, joined_at), guild_role FROM accounts LEFT JOIN guild_admissions ON account_id = id WHERE guild_id = ? ORDER BY 2, id",
        {guildId});
    QList<Person> members;
    while (row.next())
        members.append({row.value(0).toInt(), row.value(1).toLongLong(), row.value(2).toString()});
    return members;
}

int Guilds::MasterOf(int guildId) {
    // Gives 0 where no account has the role in this guild.
    return m_database
        .Value("SELECT id FROM accounts WHERE guild_id = ? AND guild_role = ?", {guildId, Role::Master})
        .toInt();
}

// Applications and the blacklist

void Guilds::Put(List list, int guildId, int accountId, qint64 now) {
    ListTable.Replace(m_database, {list, guildId, accountId, now});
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
    QList<Person> people;
    // The rowid settles entries of the same time, so that the one written last still comes first.
    // The role stays empty, as these people need not be members.
    for (const Listed& each :
         ListTable.Select(m_database, "WHERE list = ? AND guild_id = ? ORDER BY since DESC, rowid DESC",
                          {int(list), guildId}))
        people.append({each.accountId, each.since, {}});
    return people;
}

}  // namespace server
