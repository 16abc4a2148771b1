#pragma once

#include "server/Game.h"

namespace server {

/// Makes Ana a breeder of 55 horses, with one for everything that can be done in a profile. It runs races for
/// that, so a server has them only where it is asked for them.
class SampleStable {
public:
    static constexpr int Size = 55;
    static constexpr char Champion[] = "Morning Glory";  // 25 races, 23 records, points to spend
    static constexpr char Learner[] = "Bold Venture";    // has the experience for its next level
    static constexpr char Master[] = "Evening Star";     // at the top level

    explicit SampleStable(Game& game) : m_game(game), m_now(game.clock.Now()) {}

    void Add();  ///< only once

private:
    Horse AddHorse(int turn, const QString& name, int level);
    void AddRace(const Horse& champion, int turn);
    void AddRecords(const Horse& champion);

    Game& m_game;
    qint64 m_now;
    int m_ownerId = 0;
};

}  // namespace server
