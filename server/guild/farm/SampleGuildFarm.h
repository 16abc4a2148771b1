#pragma once

#include "server/Game.h"

namespace server {

/// Horses for the sample guilds: 60 in the first one, which are free, on its market or rented, 12 on its
/// blacklist, and a few in some others. Kai gets 25 to register and 12 that wait in the farm. A server has
/// them only where it is asked for them.
class SampleGuildFarm {
public:
    static constexpr int InFirstGuild = 60, Banned = 12, ToRegister = 25, Waiting = 12;

    explicit SampleGuildFarm(Game& game) : m_state(game.state), m_now(game.clock.Now()) {}

    void Add();  ///< only once, and after the SampleGuilds

private:
    void Fill(int guildId, int horses);
    Horse AddHorse(int ownerId, const QString& farm);

    State& m_state;
    qint64 m_now;
    int m_turn = 0;
};

}  // namespace server
