#pragma once

#include "server/Game.h"

namespace server {

/// Gives the first sample guild a history of races, whose rewards are of the kinds that its vault holds. What
/// the vault holds stays as it is. A server has them only where it is asked for them.
class SampleGuildRaces {
public:
    static constexpr int Finished = 23;

    explicit SampleGuildRaces(Game& game) : m_game(game), m_state(game.state) {}

    void Add();  ///< only once

private:
    Race NewRace(int turn);
    GuildRaces::Rewards NewRewards(int turn);
    void AddFinishedRace(int turn);

    Game& m_game;
    State& m_state;
};

}  // namespace server
