#include "server/farm/SpecialRaceEndpoints.h"

#include "api/records/TournamentRecords.h"
#include "server/hub/RaceEndpoints.h"

namespace server {

namespace {

Answer ShowDay(Game& game, const Race& race) {
    const QList<Race> races = game.state.races.SpecialRacesOfDay(race.startAt);
    if (!race.isSpecial) throw Refusal{400, "This is no special race."};
    Trovenna::TournamentStatusResponse response{200, {}};
    response.data.time_open = {{races.first().startAt, int(races.size()), "DAY_1"}};
    return Accept(response);
}

}  // namespace

void AddSpecialRaceEndpoints(Router& router, Game& game) {
    router.Add({
        {"GET", "/tournament/current-race",
         [&game](const Request& request) {
             Races::Filter filter = ReadRaceFilter(request);
             filter.onlySpecial = true;
             filter.newestFirst = false;  // a day's races are listed as they are run
             return ListRaces(game, request, filter);
         }},

        {"GET", "/tournament/old-farm/{0}/tournament-event-day-info",
         [&game](const Request& request) { return ShowDay(game, FindRace(game, request.arguments[0])); }},
    });
}

}  // namespace server
