#pragma once

#include "server/Game.h"

namespace server {

/// Fills the first guild's vault by the gifts of all its members, gives its master twelve reward templates,
/// and gives Kai much to donate. It brings the sample guilds with it. A server has this only where it is
/// asked for it.
class SampleVault {
public:
    static constexpr auto GreedyTemplate = "Grand Prize";    // asks for more ORVA than the vault holds
    static constexpr auto ModestTemplate = "Weekly Winner";  // one reward of each kind

    explicit SampleVault(Game& game) : m_game(game), m_state(game.state) {}

    void Add();  ///< only once

private:
    void AddGifts();
    void Donate(const Goods& gift);
    void AddTemplates();
    void FillBag(int accountId);

    Game& m_game;
    State& m_state;
    QList<Guilds::Person> m_donors;
    int m_turn = 0;
};

}  // namespace server
