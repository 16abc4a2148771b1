#pragma once

#include "server/Game.h"

namespace server {

/// What a new state file knows of tournaments: the past events with their old farm, and one whose farm is
/// open. They have horses of their own. Tests have them only where they ask.
class SampleTournaments {
public:
    static constexpr int PastEvents = 45;
    static constexpr int FarmSize = 120;
    static constexpr int PlayersShare = 25;  // of the open farm; as many more can be registered

    explicit SampleTournaments(Game& game) : m_game(game), m_now(game.clock.Now()) {}

    void Add();

private:
    Horse AddHorse(int ownerId);
    QList<Horse> AddHerd(int playersHorses);
    void Register(const Tournament& tournament, const QList<Horse>& horses, qint64 until);
    void AddPastEvent(int turn, const QList<Horse>& herd);

    Game& m_game;
    qint64 m_now;
    int m_playerId = 0;
    int m_horses = 0;
};

}  // namespace server
