#pragma once

#include "server/Clock.h"
#include "server/Game.h"

namespace server {

/// Runs the tournaments by the clock: moves one from stage to stage, draws its races, and announces the next
/// a while after its end.
class TournamentSteward {
public:
    static constexpr qint64 UsualNotice = 10 * Minute;

    explicit TournamentSteward(Game& game)
        : m_game(game), m_tournaments(game.tournaments), m_now(game.clock.Now()) {}

    /// Does everything that is due.
    void Advance();
    /// The next stage begins now. Where no tournament runs, one is announced with so much notice.
    void Hurry(qint64 notice = UsualNotice);
    /// There is none until one is asked for. The horses stay in the old farm.
    void CallOff();

    /// A tournament with the usual times.
    static Tournament Plan(qint64 createdAt, qint64 openAt);
    /// Puts these horses into the gates of one of its races, `number` from 0.
    Race Schedule(const Tournament& tournament, int day, int number, const QList<Horse>& field);

private:
    static qint64 NextStageAt(const Tournament& tournament);
    void Announce(qint64 notice);
    void BeginNextStage(Tournament tournament);
    void RegisterBots(const Tournament& tournament);
    void DrawRaces(const Tournament& tournament);
    QList<Race> RacesOf(const Tournament& tournament);
    void Finish(Race race);

    Game& m_game;
    Tournaments& m_tournaments;
    qint64 m_now;
};

}  // namespace server
