#pragma once

#include "server/profile/Horses.h"
#include "server/state/Database.h"

namespace server {

/// A member's role, as it stands in their account.
namespace Role {
inline const QString Master = "MASTER", Manager = "MANAGER", Member = "MEMBER";
}

struct Guild {
    /// Who gets how much of what a rented horse wins, in percent.
    struct Shares {
        int system = 10, guild = 20, owner = 40, renter = 30;
    };

    int id = 0;
    QString name;
    QString tag;
    QString avatar;
    QString description;
    bool needsApproval = false;
    int racesToJoin = 0;
    int level = 1;
    int experience = 0;
    Career career;
    Shares shares;
    qint64 createdAt = 0;
    bool isActive = true;  // a disbanded one stays, for the races that it has held
};

/// The guilds with their revenue, their members, and those who have applied or are banned.
class Guilds {
public:
    /// A player on one of a guild's lists.
    struct Person {
        int accountId = 0;
        qint64 since = 0;
        QString role;  // of a member
    };
    enum class List { Applications, Blacklist };

    explicit Guilds(Database& database) : m_database(database) {}

    int Add(const Guild& guild);
    void Save(const Guild& guild);
    Guild Find(int id);    // an empty one for a player without guild
    QList<Guild> All();    // that are not disbanded
    void Disband(int id);  // its members become free, and its lists are emptied

    double Revenue(int guildId, const QString& currency);
    void Earn(int guildId, const QString& currency, double amount);  // below 0 takes away

    // These three write the guild and the role into the account: read it anew before you save it.
    void Admit(int guildId, int accountId, const QString& role, qint64 now);  // ends all their applications
    void SetRole(int accountId, const QString& role);
    void Dismiss(int accountId);
    QList<Person> Members(int guildId);  // the oldest first
    int MasterOf(int guildId);

    void Put(List list, int guildId, int accountId, qint64 now);
    void TakeOff(List list, int guildId, int accountId);
    bool IsOn(List list, int guildId, int accountId);
    QList<Person> On(List list, int guildId);  // the latest first

private:
    Database& m_database;
};

}  // namespace server
