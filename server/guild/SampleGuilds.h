#pragma once

#include "server/Clock.h"
#include "server/Game.h"

namespace server {

/// Brings the guilds to life: 23 of them, and in the first one, which Ana belongs to, a master and a manager
/// to sign in as, 23 members, applications, a blacklist and enough for one upgrade. A server has all this
/// only where it is asked for it.
class SampleGuilds {
public:
    static constexpr int FirstGuild = 1;
    static constexpr auto MasterEmail = "gil@trovenna.example";
    static constexpr auto ManagerEmail = "mei@trovenna.example";
    static constexpr auto MemberEmail = "kai@trovenna.example";

    // The names of some others.
    static constexpr auto OpenGuild = "Han River Club";
    static constexpr auto PrivateGuild = "Night Gallop";
    static constexpr auto FullGuild = "Old Harbour";
    static constexpr auto TopGuild = "Seven Furlongs";

    explicit SampleGuilds(Game& game) : m_state(game.state), m_now(game.clock.Now()) {}

    void Add();  ///< only once

private:
    void FillFirstGuild();
    void AddGuilds();
    void GivePast(Guild guild, int level);
    void FillUp(int guildId, int members);
    int AddPlayer(const QString& name, const QString& email);
    int AddPerson();
    Account Person(const QString& name);
    qint64 DaysAgo(int days) const { return m_now - days * Day; }

    State& m_state;
    qint64 m_now;
    QList<Horse> m_herd;
    int m_turn = 0;
};

}  // namespace server
