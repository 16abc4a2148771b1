#pragma once

#include "server/Game.h"

namespace server {

/// Fills the hub for somebody who comes to play: finished races, course records, and races that stay open for
/// hours. It takes its time, so a server has them only where it is asked for them.
class SampleRaces {
public:
    static constexpr int Finished = 100;
    static constexpr int LongOpen = 25;

    explicit SampleRaces(Game& game) : m_game(game), m_now(game.clock.Now()) {}

    /// The past only once; the open races as far as they are missing, now and from now on.
    void Add();

private:
    void AddBotHorses();
    void AddFinishedRace(int turn);
    void AddRecords();
    void KeepOpen();
    void AddOpenRace(qint64 startAt);
    int ABot(int turn);
    Race NewRace(int turn, qint64 openAt, qint64 startAt);

    Game& m_game;
    qint64 m_now;
};

}  // namespace server
