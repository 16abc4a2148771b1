/*
 * Fills a server with sample guilds, players, horses, revenue and past races, all within one
 * transaction. Add first gives a past to the guilds that are there already, then sets up the first
 * guild with its named players and lists, then adds new guilds, and last runs old races with the
 * horses gathered in m_herd. Each invented person moves m_turn on by one, and names, coats and
 * regions are picked by it, so the same order of calls brings the same people.
 */
#include "server/guild/SampleGuilds.h"

#include <QCryptographicHash>

#include "server/guild/GuildLevels.h"
#include "server/race/OldRaces.h"
#include "server/state/SampleData.h"

namespace server {

void SampleGuilds::Add() {
    Database::Transaction whole(m_state.database);
    // The master's account is the sign that the samples are in already, so a second call adds
    // nothing.
    if (m_state.accounts.FindByEmail(MasterEmail)) return;
    for (Guild guild : m_state.guilds.All()) {
        guild.needsApproval = guild.name == PrivateGuild;
        // Filled to the member count of level 1, and given level 1 just below, so that the guild
        // has no room left.
        if (guild.name == FullGuild) FillUp(guild.id, GuildLevelOf(1).members);
        GivePast(guild, guild.name == FullGuild  ? 1
                        : guild.name == TopGuild ? TopGuildLevel
                        : guild.id == FirstGuild ? 3
                                                 : 2);
    }
    // Must follow the loop, because it replaces the experience and career that GivePast has just
    // given to the first guild.
    FillFirstGuild();
    // Must follow the loop too: All would otherwise return the new guilds, and they would get a
    // second past.
    AddGuilds();
    RunOldRaces(m_state, m_herd, m_now);
    whole.Keep();
}

void SampleGuilds::FillFirstGuild() {
    Guilds& guilds = m_state.guilds;
    // The present master steps down before Gil takes the role, as MasterOf expects a single
    // master.
    guilds.SetRole(guilds.MasterOf(FirstGuild), Role::Manager);
    guilds.Admit(FirstGuild, AddPlayer("Gil", MasterEmail), Role::Master, DaysAgo(900));
    guilds.Admit(FirstGuild, AddPlayer("Mei", ManagerEmail), Role::Manager, DaysAgo(640));
    guilds.Admit(FirstGuild, AddPlayer("Kai", MemberEmail), Role::Member, DaysAgo(75));
    // Counts everybody who is in the guild by now, the three above included.
    FillUp(FirstGuild, 23);
    // Each round takes two new people. The applications are 1 to 12 days old, the bans 3 to 124.
    for (int i = 0; i < 12; ++i) {
        guilds.Put(Guilds::List::Applications, FirstGuild, AddPerson(), DaysAgo(1 + i));
        guilds.Put(Guilds::List::Blacklist, FirstGuild, AddPerson(), DaysAgo(3 + i * 11));
    }

    // Read back from the database, so that saving it keeps the level from GivePast.
    Guild guild = guilds.Find(FirstGuild);
    guild.needsApproval = true;
    guild.experience = 8640;
    guild.career = {486, 79, 66, 58};
    guilds.Save(guild);
    guilds.Earn(FirstGuild, "ORVA_NEW", 1500);
    guilds.Earn(FirstGuild, "TALIN", 310);
    guilds.Earn(FirstGuild, "ZOMI", 42.5);
}

void SampleGuilds::AddGuilds() {
    static constexpr std::pair<const char*, const char*> names[] = {
        {"Cherry Blossom Cup", "CBC"}, {"Iron Stirrups", "IRN"},   {"Photo Finish", "PHF"},
        {"Mud Larks", "MUD"},          {"Golden Bridle", "GLD"},   {"Last Corner", "LST"},
        {"Harbour Lights", "HBL"},     {"Dark Horses", "DRK"},     {"Paddock Poets", "POE"},
        {"Thunder Hooves", "THD"},     {"Silk and Saddle", "SLK"}, {"Winter Canter", "WNT"},
        {"Apple Thieves", "APL"},      {"Long Shots", "LNG"},      {"Rail Runners", "RAI"},
        {"Velvet Noses", "VLV"},       {"First Timers", "1ST"}};
    for (int turn = 0; const auto& [name, tag] : names) {
        // The turn varies the guilds: turn 0 gets picture 7 and is 340 days old, turn 5 needs
        // approval no more than turn 0 but asks for 25 races, and turn 16 is 20 days old.
        Guild guild{.name = name,
                    .tag = tag,
                    .avatar = QString("pictures/guilds/guild_%1.png").arg(1 + (turn + 6) % 8),
                    .description = QString("%1 is a club of owners who lend each other their best horses.\\n"
                                           "Everybody who races fairly is welcome.")
                                       .arg(name),
                    .needsApproval = turn % 3 == 1,
                    .racesToJoin = turn % 4 == 1 ? 5 * turn : 0,
                    .createdAt = DaysAgo(340 - 20 * turn)};
        guild.id = m_state.guilds.Add(guild);
        m_state.guilds.Admit(guild.id, AddPerson(), Role::Master, guild.createdAt);
        // The master counts as well, so a target of 1 adds nobody.
        FillUp(guild.id, 1 + turn % 3);
        // The turn goes up inside the condition, so the level comes from the next turn: the first
        // name gets level 2. After the last name, 17 < 17 fails.
        if (++turn < std::ssize(names)) GivePast(guild, 1 + turn % 3);  // the youngest has yet to race
    }
}

/// Races and revenue that suit the level.
void SampleGuilds::GivePast(Guild guild, int level) {
    // The id spreads guilds of one level apart: id 10 gives 70 % 40 = 30, so 38 races above the
    // level's own.
    const int races = GuildLevelOf(level).races + 8 + guild.id * 7 % 40;
    guild.level = level;
    guild.experience = GuildLevelOf(level).experience + 90 + guild.id * 130 % 800;
    // The divisors keep the three places together below the number of races: 100 races with id 10
    // give 16, 14 and 11.
    guild.career = {races, races / (4 + guild.id % 4), races / 7, races / 9};
    m_state.guilds.Save(guild);
    m_state.guilds.Earn(guild.id, "ORVA_NEW", races * 2.25);
    m_state.guilds.Earn(guild.id, "TALIN_NEW", races * 12.5);
}

void SampleGuilds::FillUp(int guildId, int members) {
    // A guild that has enough members gets none. The new ones joined 2 to 19 days ago, which is
    // later than the founding of the youngest guild in AddGuilds.
    for (qsizetype count = m_state.guilds.Members(guildId).size(); count < members; ++count)
        m_state.guilds.Admit(guildId, AddPerson(), Role::Member, DaysAgo(2 + m_turn * 13 % 18));
}

int SampleGuilds::AddPlayer(const QString& name, const QString& email) {
    Account player = Person(name);
    player.email = email;
    player.vrxId = name.toLower();
    const int id = m_state.accounts.Add(player, SampleData::Password);
    m_state.wallets.Add(player.address);
    m_state.accounts.Pay(id, Accounts::Purse::InGame, "ORVA_NEW", 1500);
    m_state.accounts.Pay(id, Accounts::Purse::InGame, "TALIN_NEW", 820.5);
    m_state.accounts.Pay(id, Accounts::Purse::Wallet, "SEKO", 240);
    return id;
}

/// Somebody who never signs in, with one horse.
int SampleGuilds::AddPerson() {
    static const QStringList given{"Akira", "Seo-yeon", "Hana",  "Jun",  "Miko", "Woo-jin",
                                   "Saki",  "Taro",     "Ye-ji", "Noor", "Isamu"};
    static const QStringList family{"Kim", "Sato", "Park", "Mori", "Choi", "Ueda", "Lim", "Kato", "Han"};
    static const QStringList coats{"Chestnut", "Dapple", "Sable",  "Ivory", "Russet", "Smoky",
                                   "Tawny",    "Pearl",  "Cinder", "Honey", "Slate"};
    static const QStringList ranks{"Duke", "Belle", "Scout", "Baron", "Muse", "Rebel", "Sage", "Ace", "Star"};
    // Kept apart because Person moves m_turn on before the horse is made.
    const int turn = m_turn;
    // Lists of 11 and 9 share no divisor, so a full name comes back only after 99 turns. The
    // horses' names work the same way.
    const int id = m_state.accounts.Add(Person(given[turn % 11] + ' ' + family[turn % 9]));
    Horse horse{.ownerId = id,
                .name = coats[turn % 11] + ' ' + ranks[turn % 9],
                .gender = turn % 2 ? "MALE" : "FEMALE",
                .region = turn % 3 ? "TOKYO" : "SEOUL",
                .bloodline = 1 + turn % 12,
                .stats = {42, 38, 45, 51, 36, 47}};
    // The id is set before the copy goes into m_herd, so that RunOldRaces gets horses with their
    // ids.
    horse.id = m_state.horses.Add(horse);
    m_herd << horse;
    return id;
}

Account SampleGuilds::Person(const QString& name) {
    // The address is made from the name: the first 20 bytes of the hash give 40 hex digits, and
    // the same name gives the same address.
    const QByteArray hash = QCryptographicHash::hash(name.toUtf8(), QCryptographicHash::Sha256);
    return {.name = name,
            .address = "0x" + QString::fromLatin1(hash.left(20).toHex()),
            .avatar = QString("pictures/users/user_%1.png").arg(1 + m_turn++ % 8),
            .joinedAt = DaysAgo(1000)};
}

}  // namespace server
