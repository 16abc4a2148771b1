/*
 * Builds a history of weekly tournaments and one whose farm is open now, in a single transaction.
 * Two herds are made: the veterans fill the past events, and a fresh herd goes into the open farm.
 * Past events go through the steward and the race results as real ones do, but without the
 * player's horses. The counter m_horses runs on through both herds and the player's spare horses,
 * and sets most of what a horse is.
 */
#include "server/farm/SampleTournaments.h"

#include "server/Clock.h"
#include "server/farm/TournamentSteward.h"
#include "server/race/OldRaces.h"
#include "server/state/SampleData.h"

namespace server {

void SampleTournaments::Add() {
    State& state = m_game.state;
    Database::Transaction whole(state.database);
    // A single tournament of whatever kind is enough to leave the state as it is.
    if (m_game.tournaments.Latest()) return;
    m_playerId = state.accounts.FindByEmail(SampleData::Email)->id;

    const QList<Horse> veterans = AddHerd(12);
    for (int turn = 0; turn < PastEvents; ++turn) AddPastEvent(turn, veterans);

    constexpr qint64 OpenSince = Hour;
    // Planned two hours back and opened one hour ago, so the registrations below have a past hour
    // to be spread over.
    Tournament current = TournamentSteward::Plan(m_now - 2 * OpenSince, m_now - OpenSince);
    current.stage = Tournament::PoolOpen;
    current.id = m_game.tournaments.Add(current);
    const QList<Horse> herd = AddHerd(PlayersShare);
    RunOldRaces(state, herd, m_now);
    Register(current, herd, m_now);

    const auto isFree = [](const Horse& horse) { return horse.farm.isEmpty(); };
    // Tops up the player's horses outside a farm to PlayersShare: with 10 free ones, 15 are added.
    // Those of the herd were moved into the farm and don't count.
    for (auto free = std::ranges::count_if(state.horses.OwnedBy(m_playerId), isFree); free < PlayersShare;
         ++free)
        AddHorse(m_playerId);
    whole.Keep();
}

Horse SampleTournaments::AddHorse(int ownerId) {
    static const QStringList first{"Grand",  "Gallant", "Radiant", "Proud",   "Eternal", "Daring",
                                   "Stormy", "Regal",   "Fabled",  "Dashing", "Lunar",   "Sapphire",
                                   "Mighty", "Secret",  "Blazing", "Frosty",  "Jade"};
    static const QStringList last{"Laurel",  "Knight",  "Aurora", "Fanfare", "Meteor", "Tempest",
                                  "Jubilee", "Phoenix", "Ribbon", "Baron",   "Mirage", "Anthem",
                                  "Zephyr",  "Duchess", "Summit", "Pennant"};
    // Lists of 17 and 16 words repeat a pair only after 272 horses. Two herds of 120 and at most
    // 25 spare horses stay below that.
    const int turn = m_horses++;
    Horse horse{.ownerId = ownerId,
                .name = first[turn % first.size()] + ' ' + last[turn % last.size()],
                .gender = turn % 2 ? "FEMALE" : "MALE",
                .region = turn % 3 ? "TOKYO" : "SEOUL",
                .racingClass = 1 + turn % 7,
                .level = 14 - turn % 7 * 2,
                .bloodline = 1 + turn * 5 % 12,
                .characteristic = 1 + turn % 6,
                .runType = 1 + turn % 4,
                .pattern = 1 + turn / 3 % 4};
    for (int& stat : horse.stats) stat = 55 + m_game.chance.bounded(25);
    horse.id = m_game.state.horses.Add(horse);
    return horse;
}

/// The player's horses stand here and there among those of the bots.
QList<Horse> SampleTournaments::AddHerd(int playersHorses) {
    const QList<Horse> bots = m_game.state.horses.FreeBots(0);
    QList<Horse> herd;
    for (int i = 0; i < FarmSize; ++i) {
        // Spreads exactly playersHorses over the farm. With 12 of 120 the remainder is below 12 at
        // places 0, 10, 20 and so on; with 25 it is so at 0, 5, 10, 15, 20, 24 and so on.
        const bool isPlayers = i * playersHorses % FarmSize < playersHorses;
        herd << AddHorse(isPlayers ? m_playerId : bots[i * 11 % bots.size()].ownerId);
        m_game.state.horses.Move(herd.last().id, Tournaments::Farm);
    }
    return herd;
}

void SampleTournaments::Register(const Tournament& tournament, const QList<Horse>& horses, qint64 until) {
    // Entry times are spread evenly from the opening to just before `until`: 120 horses over one
    // hour enter 30 seconds apart.
    for (int i = 0; i < horses.size(); ++i)
        m_game.tournaments.Register({tournament.id, horses[i].id,
                                     tournament.openAt + (until - tournament.openAt) * i / horses.size()});
}

/// One a week. The last one had the whole herd, and the one before it no race on its first day.
void SampleTournaments::AddPastEvent(int turn, const QList<Horse>& herd) {
    constexpr qint64 Week = 7 * Day;
    constexpr int FieldSize = 6;
    // Turn 0 opened 45 weeks ago, and the last turn one week ago.
    const qint64 openAt = m_now - (PastEvents - turn) * Week;
    Tournament event = TournamentSteward::Plan(openAt - TournamentSteward::UsualNotice, openAt);
    event.stage = Tournament::End;
    event.id = m_game.tournaments.Add(event);

    // Other events take a window of the herd: turn 5 takes 29 horses from place 35. The furthest
    // start is 79 and the largest window 39, so the window stays within the 120.
    QList<Horse> horses = turn == PastEvents - 1 ? herd : herd.mid(turn * 7 % 80, 24 + turn % 4 * 5);
    Register(event, horses, event.lockAt);
    // Comes after Register(), so the player's horses are in the event's farm but start in no race.
    horses.removeIf([this](const Horse& horse) { return horse.ownerId == m_playerId; });  // the balances stay

    State& state = m_game.state;
    for (int day = turn == PastEvents - 2 ? 1 : 0; day < Tournament::Days; ++day) {
        // The last two events have two races a day, the earlier ones one.
        for (int number = 0; number < (turn >= PastEvents - 2 ? 2 : 1); ++number) {
            Race race = TournamentSteward(m_game).Schedule(event, day, number, horses.first(FieldSize));
            // Takes the starters out, so a horse runs at most once in an event. The list has to
            // hold six more for each race still to come.
            horses.remove(0, FieldSize);
            RaceResults(state.accounts, state.horses, state.races, m_game.pushes)
                .Settle(race, *m_game.runs.Of(race));
            // The status is set and saved after Settle(), which gets the race as it was scheduled.
            race.status = RaceStatus::Result;
            state.races.Save(race);
        }
    }
}

}  // namespace server
