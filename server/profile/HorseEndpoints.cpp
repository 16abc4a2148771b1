#include "server/profile/HorseEndpoints.h"

#include "api/records/NewRecordRecords.h"
#include "server/Cards.h"
#include "server/http/Paging.h"
#include "server/hub/RaceEndpoints.h"

namespace server {

namespace {

Horse FindHorse(Game& game, const QString& id) {
    const auto horse = game.state.horses.Find(id.toInt());
    if (!horse) throw Refusal{400, "There is no such horse."};
    return *horse;
}

Answer ShowCareer(Game& game, const Request& request) {
    const Horse horse = FindHorse(game, request.arguments[0]);
    const Paging paging(request);
    Trovenna::HorseRaceHistoryResponse response{200, {}};
    paging.Number(response.data, horse.career.races);
    for (const Entry& entry : game.state.races.Past(horse.id, paging.limit, paging.page)) {
        const Race race = game.state.races.Find(entry.raceId).value();
        Trovenna::HorseRaceHistoryRecord row;
        row.race_id = race.id;
        row.race_name = race.name;
        row.race_date = double(race.startAt);
        row.race_class = NameOfClass(race.racingClass);
        row.race_course.name = race.region;
        row.field_type = race.field;
        row.distance = race.distance;
        row.race_position = entry.place;
        row.entry_fee = race.entryFee;
        row.prize = entry.prize;
        row.total_prize = race.prize;
        row.jackpot = race.jackpot;
        response.data.records.append(row);
    }
    return Accept(response);
}

}  // namespace

void AddHorseEndpoints(Router& router, Game& game) {
    router.Add({
        {"GET", "/horse/{0}",
         [&game](const Request& request) {
             const Horse horse = FindHorse(game, request.arguments[0]);
             return Accept(Trovenna::HorseDetailResponse{200, Cards(game).Detail(horse)});
         }},
        {"GET", "/horse/{0}/race/{1}",
         [&game](const Request& request) {
             const Horse horse = Cards(game).Before(FindRace(game, request.arguments[1]),
                                                    FindHorse(game, request.arguments[0]));
             return Accept(Trovenna::HorseDetailResponse{200, Cards(game).Detail(horse)});
         }},
        {"GET", "/horse/{0}/career", [&game](const Request& request) { return ShowCareer(game, request); }},

        {"GET", "/horse/{0}/is-in-race",
         [&game](const Request& request) {
             return Accept(
                 Trovenna::CheckHorseInRaceRespone{200, {game.state.races.IsEntered(request.Id(0))}});
         }},

        {"GET", "/user/horses",
         [&game](const Request& request) {
             const QList<Horse> horses = game.state.horses.OwnedBy(request.account.id);
             const Paging paging(request);
             Trovenna::HorseDetailListDataResponse response{200, {}};
             paging.Number(response.data, int(horses.size()));
             for (const Horse& horse : paging.Cut(horses))
                 response.data.records.append(Cards(game).Detail(horse));
             return Accept(response);
         }},
    });
}

}  // namespace server
