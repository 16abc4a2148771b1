/*
 * Writes a guild's history of finished races, each taken through storing, funding, the run and the
 * payout in one go. The turn number decides nearly everything about a race, while its seed comes
 * from the game's chance. The vault is first given what the race will cost, so that its earlier
 * stock isn't drawn on.
 */
#include "server/guildvault/races/SampleGuildRaces.h"

#include "server/Clock.h"
#include "server/guild/SampleGuilds.h"
#include "server/guildvault/races/GuildRaceOffice.h"
#include "server/race/Weather.h"

namespace server {

namespace {
constexpr int Host = SampleGuilds::FirstGuild;
}

void SampleGuildRaces::Add() {
    // One race of this guild in the records is enough to skip the whole history.
    if (m_state.races.List({.guildId = Host}).total > 0) return;
    Database::Transaction whole(m_state.database);
    for (int turn = 0; turn < Finished; ++turn) AddFinishedRace(turn);
    whole.Keep();
}

Race SampleGuildRaces::NewRace(int turn) {
    static const QStringList occasions{"Founders", "Harvest", "Stablehands", "New Moon",
                                       "Farriers", "Spring",  "Masters"};
    static const QStringList titles{"Cup", "Sprint", "Plate", "Derby"};

    Race race;
    race.guildId = Host;
    race.authorId = m_state.guilds.MasterOf(Host);
    // Seven occasions and four titles share no factor, so a name would repeat only after 28 turns,
    // more than the 23 made here.
    race.name = occasions[turn % occasions.size()] + ' ' + titles[turn % titles.size()];
    race.region = race.course = turn % 5 < 3 ? "TOKYO" : "SEOUL";
    race.racingClass = turn % 8;
    race.distance = 1000 + 200 * (turn % 6);
    race.field = turn % 3 == 1 ? "DIRT" : "TURF";
    race.minGate = race.maxGate = 4 + turn % 3;
    // Turns go in threes: the first is free and has no prizes, the second is free with prizes, and
    // the third asks 25 and has them too.
    race.entryFee = turn % 3 == 2 ? 25 : 0;
    if (turn % 3 != 0) race.prizes = {60, 30, 10};
    race.prize = race.prizes.isEmpty() ? 0 : 100;
    race.creationFee = 20;
    race.seed = m_game.chance.generate();
    // Turn 0 started 23 * 41 = 943 hours ago and turn 22 started 41 hours ago. This comes before
    // the other times and the weather, which are worked out from startAt.
    race.schedulingAt = race.waitingAt = race.startAt = m_game.clock.Now() - (Finished - turn) * 41 * Hour;
    race.createdAt = race.openAt = race.startAt - Hour;
    race.endAt = race.GatesOpenAt() + race.distance * 1000 / 15;
    race.weather = WeatherAt(race.startAt);
    return race;
}

GuildRaces::Rewards SampleGuildRaces::NewRewards(int turn) {
    GuildRaces::Rewards rewards{{1, {Goods::OfCoins("TALIN_NEW", 12.5)}}};
    for (const Goods::Kind kind : {Goods::Piece, Goods::Booster, Goods::Tickets}) {
        const QList<Holding> held = m_state.vaults.HoldingsOf(Host, kind);
        if (held.isEmpty()) continue;
        const int id = held[turn % held.size()].goods.id;
        if (kind == Goods::Piece) {
            const Item like = m_state.items.Find(id).value();
            // A new piece like the one held is promised, for a token stands for a single piece and
            // the vault's own has to stay.
            rewards[1] << Goods::OfPiece(
                m_state.items.Add({.model = like.model, .grade = like.grade, .stat = like.stat}));
        } else {
            rewards[1].append({kind, id, 2});
            rewards[2].append({kind, id, 1});
        }
    }
    return rewards;
}

void SampleGuildRaces::AddFinishedRace(int turn) {
    Race race = NewRace(turn);
    race.id = m_state.races.Add(race);

    const GuildRaces::Rewards rewards = NewRewards(turn);
    m_state.vaults.Give(Host,
                        Goods::OfCoins(GuildRaceOffice::PrizeCurrency, race.creationFee + race.Payout()));
    for (const QList<Goods>& all : rewards)
        for (const Goods& goods : all) m_state.vaults.Give(Host, goods);
    GuildRaceOffice office(m_game);
    office.Fund(race, GuildRaceOffice::PrizeCurrency, rewards);

    m_game.calendar.Gates().Fill(race, race.maxGate, race.openAt);
    RaceResults(m_state.accounts, m_state.horses, m_state.races, m_game.pushes)
        .Settle(race, *m_game.runs.Of(race));
    // The records show the result before the office settles the rewards.
    race.status = RaceStatus::Result;
    m_state.races.Save(race);
    office.Settle(race);
}

}  // namespace server
