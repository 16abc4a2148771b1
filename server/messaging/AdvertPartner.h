#pragma once

#include "server/Game.h"
#include "server/http/Faults.h"
#include "server/http/Router.h"

namespace server {

/// Plays the advert partner below /advert-partner: its player script, its adverts and its counts. It knows a
/// visitor by a cookie, and takes a new one for the player who last asked the game server about adverts.
class AdvertPartner {
public:
    AdvertPartner(Game& game, Faults& faults) : m_game(game), m_faults(faults) {}

    void AddEndpoints(Router& rest);
    void NoticePlayer(int accountId) { m_lastPlayer = accountId; }

    /// What becomes of the next advert: "fail", "hang", "reject" or "pending".
    void Doom(const QString& fate);

private:
    int PlayerOf(const Request& request) const;  // 0: a stranger
    Answer Visit(const Request& request);
    Answer Counts(const Request& request);
    bool HasNoneLeft(int player) const;
    Answer NextAdvert(const Request& request);

    Game& m_game;
    Faults& m_faults;
    QHash<QString, int> m_visitors;
    int m_lastPlayer = 0;
    int m_played = 0;
    QString m_fate;
};

}  // namespace server
