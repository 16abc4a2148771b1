#include "server/profile/HorseEndpoints.h"

#include <QTimeZone>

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

/// When the counted period of a leaderboard began.
qint64 PeriodStart(Game& game, const Request& request) {
    if (request.Query("period") != "YEAR_MONTH") return 0;
    const QDate today = QDateTime::fromMSecsSinceEpoch(game.clock.Now(), QTimeZone::utc()).date();
    return QDate(today.year(), today.month(), 1).startOfDay(QTimeZone::utc()).toMSecsSinceEpoch();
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

Answer ShowBestHorses(Game& game, const Request& request) {
    const Cards cards(game);
    const Paging paging(request);
    Trovenna::HorseLeaderBoardResponse response{200, {}};
    const auto standings = game.state.races.Standings(Races::Rivals::Horses, PeriodStart(game, request));
    paging.Number(response.data, int(standings.size()));
    for (const Races::Standing& standing : paging.Cut(standings)) {
        const Horse horse = game.state.horses.Find(standing.id).value();
        const Trovenna::HorseDetailData detail = cards.Detail(horse);
        const Trovenna::Career career = Cards::CareerOf(standing.career);
        Trovenna::HorseLeaderBoard row;
        row.id = horse.id;
        row.horse_avatar = row.sub_avatar = detail.avatar;
        row.horse_name = horse.name;
        row.owner = detail.user.name;
        row.owner_guild_tag = detail.user.guild_tag;
        row.owner_id = horse.ownerId;
        row.racing_point = horse.points;
        row.first_count = career.first_count;
        row.second_count = career.second_count;
        row.third_count = career.third_count;
        row.win_count = career.win_count;
        row.lose_count = career.lose_count;
        row.guild = detail.guild;
        row.bloodline = detail.bloodline;
        row.characteristic = detail.characteristic;
        row.run_type = detail.run_type_code;
        row.region = horse.region;
        row.gender = horse.gender;
        row.ability = detail.list_horse_ability;
        response.data.records.append(row);
    }
    return Accept(response);
}

/// The players in the order of their success.
QList<Trovenna::UserLeaderBoard> RankPlayers(Game& game, const Request& request) {
    QList<Trovenna::UserLeaderBoard> rows;
    for (const auto& [id, result] :
         game.state.races.Standings(Races::Rivals::Owners, PeriodStart(game, request))) {
        const Account account = game.state.accounts.Find(id).value();
        const Trovenna::Career career = Cards::CareerOf(result);
        Trovenna::UserLeaderBoard row;
        row.user_rank = int(rows.size()) + 1;
        row.owner_avatar = game.files.AddressOf(account.avatar);
        row.owner_id = id;
        row.owner_name = account.name;
        row.first_count = career.first_count;
        row.second_count = career.second_count;
        row.third_count = career.third_count;
        row.win_count = career.win_count;
        row.lose_count = career.lose_count;
        row.guild = Cards(game).GuildOf(account);
        rows.append(row);
    }
    return rows;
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

        {"GET", "/horse/top-victory-horses",
         [&game](const Request& request) { return ShowBestHorses(game, request); }},

        {"GET", "/horse/top-victory-stables",
         [&game](const Request& request) {
             const auto rows = RankPlayers(game, request);
             const Paging paging(request);
             Trovenna::UserLeaderBoardResponse response{200, {}};
             paging.Number(response.data, int(rows.size()));
             response.data.records = paging.Cut(rows);
             return Accept(response);
         }},

        {"GET", "/user/my-top-victory-stables",
         [&game](const Request& request) {
             for (const Trovenna::UserLeaderBoard& row : RankPlayers(game, request))
                 if (row.owner_id == request.account.id) return Accept(Trovenna::UserRankResponse{200, row});
             Trovenna::UserRankResponse unranked{200, {}};
             unranked.data.owner_id = request.account.id;
             unranked.data.owner_name = request.account.name;
             unranked.data.owner_avatar = game.files.AddressOf(request.account.avatar);
             return Accept(unranked);
         }},
    });
}

}  // namespace server
