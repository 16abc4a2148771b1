/*
 * Answers questions about tournaments and their special races, and takes the orders that start or
 * call off a tournament. Status answers are put together from a tournament's times and its races
 * per day; race lists are made by narrowing a race filter to certain ids and handing it to the
 * common ListRaces(). Past events are looked up through PastEvent(), which refuses those that have
 * not ended. Days count from 0 inside and from DAY_1 outside.
 */
#include "server/farm/SpecialRaceEndpoints.h"

#include <QJsonDocument>
#include <QJsonObject>

#include "api/records/TournamentRecords.h"
#include "server/Clock.h"
#include "server/farm/SpecialFarmEndpoints.h"
#include "server/farm/TournamentSteward.h"
#include "server/http/Paging.h"
#include "server/hub/RaceEndpoints.h"

namespace server {

namespace {

// Day 0 is "DAY_1". ListRaceDays() compares a request with this same text, so a change here
// changes what can be asked for.
QString DayOrderOf(int day) {
    return QString("DAY_%1").arg(day + 1);
}

Tournament PastEvent(Game& game, const Request& request) {
    const auto event = game.tournaments.Find(request.Id(0));
    // An event that exists but has not reached its end gets the same refusal as an unknown one.
    if (!event || event->stage != Tournament::End) throw Refusal{400, "There is no such event."};
    return *event;
}

Answer ShowTournament(Game& game, const std::optional<Tournament>& tournament) {
    // A tournament that was called off counts as none.
    if (!tournament || tournament->stage == Tournament::CalledOff)
        throw Refusal{400, "There is no tournament."};
    Trovenna::TournamentStatusData status{.event_end_time = tournament->endAt,
                                          .id = tournament->id,
                                          .lock_farm_time = tournament->lockAt,
                                          .event_open_time = tournament->openAt,
                                          .race_start_time = tournament->DayBeginsAt(0),
                                          .public_event_time = tournament->publicAt,
                                          .create_time = tournament->createdAt,
                                          .race_time_waiting = Tournament::RaceInterval,
                                          .tournament_status = tournament->StageName()};
    // Each day gets an entry, also one without races, whose count is then 0.
    for (int day = 0; day < Tournament::Days; ++day)
        status.time_open.append({tournament->DayBeginsAt(day),
                                 int(game.tournaments.RacesOf(status.id, day).size()), DayOrderOf(day)});
    return Accept(Trovenna::TournamentStatusResponse{200, status});
}

// Starts from a race and finds its day: the special races of that day give the count, and the
// first of them the starting time. Just time_open is filled; the other fields keep their defaults.
Answer ShowDay(Game& game, const Race& race) {
    if (!race.isSpecial) throw Refusal{400, "This is no special race."};
    const QList<Race> races = game.state.races.SpecialRacesOfDay(race.startAt);
    Trovenna::TournamentStatusResponse response{200, {}};
    response.data.time_open = {
        {races.first().startAt, int(races.size()), DayOrderOf(game.tournaments.DayOf(race.id))}};
    return Accept(response);
}

/// Of the day that is asked for, or of both. `more` count for the first day.
Answer ListRaceDays(Game& game, const Request& request, int tournamentId, const QList<int>& more = {}) {
    // Upper case lets "day_2" match "DAY_2".
    const QString asked = request.Query("dayOrder").toUpper();
    Races::Filter filter = ReadRaceFilter(request);
    filter.newestFirst = false;  // a day's races are listed as they are run
    // Makes the optional hold an empty list, which the loop needs before it can add to it. A
    // dayOrder that fits no day leaves it empty but set.
    filter.ids.emplace();
    // Without a dayOrder each day is added. `more` joins day 0, so a request for DAY_2 doesn't get
    // those races.
    for (int day = 0; day < Tournament::Days; ++day)
        if (asked.isEmpty() || asked == DayOrderOf(day))
            *filter.ids += game.tournaments.RacesOf(tournamentId, day) + (day == 0 ? more : QList<int>());
    return ListRaces(game, request, filter);
}

Answer ListCurrentRaces(Game& game, const Request& request) {
    const auto latest = game.tournaments.Latest();
    // With no tournament, or one that is over, the id is 0 and the loose races are still passed
    // on. They count as first-day races.
    return ListRaceDays(game, request, latest && !latest->IsOver() ? latest->id : 0,
                        game.tournaments.LooseRaces());
}

Answer ListRaceHistory(Game& game, const Request& request) {
    Races::Filter filter = ReadRaceFilter(request);
    // Narrows the filter to past races; whatever else the request filtered by still applies.
    filter.ids = game.tournaments.PastRaces();
    filter.newestFirst = true;
    return ListRaces(game, request, filter);
}

/// This record counts in seconds.
Trovenna::SpecialRaceEventHistoryRecord EventRow(Game& game, const Tournament& event) {
    // The contenders are read once and counted twice: as a whole, and less those whose raceId is
    // 0, who got no race. With 30 horses of which 18 have none, 12 were in a race.
    const QList<Contender> horses = game.tournaments.Of(event.id);
    Trovenna::SpecialRaceEventHistoryRecord row{
        .create_time = event.createdAt / 1000,
        .event_end_time = UnixSeconds::Of(event.endAt),
        .event_open_time = UnixSeconds::Of(event.openAt),
        .id = event.id,
        .lock_farm_time = event.lockAt / 1000,
        .public_event_time = event.publicAt / 1000,
        .race_start_time = event.DayBeginsAt(0) / 1000,
        .scheduled = true,
        .total_horse = int(horses.size()),
        .total_horse_in_race = int(horses.size() - std::ranges::count(horses, 0, &Contender::raceId))};
    // Adds up the days, since races are kept per day.
    for (int day = 0; day < Tournament::Days; ++day)
        row.total_race += int(game.tournaments.RacesOf(event.id, day).size());
    return row;
}

Answer ListEvents(Game& game, const Request& request) {
    QList<Tournament> events = game.tournaments.Past();
    // Reversed unless "id-asc" is asked for, so a request without a sort gets the reverse of the
    // order of Past().
    if (request.Query("sort") != "id-asc") std::ranges::reverse(events);
    Trovenna::SpecialRaceEventHistoryResponse response{200, {}};
    const Paging paging(request);
    paging.Number(response.data, int(events.size()));
    // Rows are made for the cut page alone, as each one reads the contenders and races of its
    // event.
    for (const Tournament& event : paging.Cut(events)) response.data.records << EventRow(game, event);
    return Accept(response);
}

void AddTournamentOrders(Router& rest, Game& game) {
    const auto next = [&game](const Request& request) {
        const QJsonValue seconds = QJsonDocument::fromJson(request.body).object().value("opensIn");
        // `opensIn` is in seconds and may have a fraction. If it is missing or no number, the
        // usual notice is used, turned from milliseconds into seconds to match.
        const double notice = seconds.toDouble(TournamentSteward::UsualNotice / 1000.);
        // Clamping before the conversion keeps the product well within qint64: 2.5 becomes 2500
        // ms, -5 becomes 0, and more than a million seconds becomes a million.
        TournamentSteward(game).Hurry(qint64(std::clamp(notice, 0., 1e6) * 1000));
        return Answer{200, "{}"};
    };
    const auto none = [&game](const Request&) {
        TournamentSteward(game).CallOff();
        return Answer{200, "{}"};
    };
    rest.Add({{"POST", "/control/tournament/next", next, Access::Anyone},
              {"POST", "/control/tournament/none", none, Access::Anyone}});
}

}  // namespace

// Fills two routers: the questions and the farms' endpoints go to `api`, the two control orders to
// `rest`. Handlers hold the game by reference, so it must outlive both.
void AddSpecialRaceEndpoints(Router& api, Router& rest, Game& game) {
    // In these paths {0} is an event's id, except in tournament-event-day-info, where it is a
    // race.
    api.Add({
        {"GET", "/tournament/current-farm/tournament-status",
         [&game](const Request&) { return ShowTournament(game, game.tournaments.Latest()); }},
        {"GET", "/tournament/old-farm/{0}/tournament-status",
         [&game](const Request& request) { return ShowTournament(game, PastEvent(game, request)); }},
        {"GET", "/tournament/old-farm/{0}/tournament-event-day-info",
         [&game](const Request& request) { return ShowDay(game, FindRace(game, request.arguments[0])); }},
        {"GET", "/tournament/current-race", With(game, ListCurrentRaces)},
        {"GET", "/tournament/race-history", With(game, ListRaceHistory)},
        {"GET", "/tournament/old-farm/{0}/races-in-event",
         [&game](const Request& request) {
             // PastEvent() runs first, so the races of an event still under way are refused here;
             // current-race lists those.
             return ListRaceDays(game, request, PastEvent(game, request).id);
         }},
        {"GET", "/tournament/old-farm/event-history", With(game, ListEvents)},
    });
    AddSpecialFarmEndpoints(api, game);
    AddTournamentOrders(rest, game);
}

}  // namespace server
