#pragma once

#include "server/Game.h"

namespace server {

/// Fills the lending market, and makes Ana a lender with a past. All its horses are new ones. A server has
/// them only where it is asked for them.
class SampleLending {
public:
    static constexpr int OnMarket = 120;
    static constexpr int AnasRentals = 25;  // running, and as many that have ended

    explicit SampleLending(Game& game) : m_state(game.state), m_now(game.clock.Now()) {}

    void Add();  ///< only once

private:
    int Bot(int turn) const { return m_bots[turn % m_bots.size()]; }
    int AddHorse(int ownerId);
    LendingOffer AddOffer(int ownerId, int targetId = 0);
    int AddRunningRental(int ownerId, int renterId);
    void AddEndedRental(int horseId, int ownerId, int turn);

    State& m_state;
    qint64 m_now;
    QList<int> m_bots;
    QList<Horse> m_herd;
    int m_turn = 0;
};

}  // namespace server
