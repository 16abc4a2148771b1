/*
 * Answers requests for the rankings of horses and stables and for the best times on each course.
 * Horses and stables come from Races::Standings, whose order gives the ranks, while course records
 * are read from the best_times table with SQL. Cards turns the ids found there into what a player
 * sees, and Paging numbers and cuts the lists. The rankings are worked out anew for each request,
 * and nothing here changes the game's state.
 */
#include "server/hub/RankingEndpoints.h"

#include <QTimeZone>

#include "api/records/NewRecordRecords.h"
#include "server/Cards.h"
#include "server/Clock.h"
#include "server/http/Paging.h"

namespace server {

namespace {

/// When the counted period of a leaderboard began.
qint64 PeriodStart(Game& game, const Request& request) {
    // Any other period, or none, counts from the epoch and so takes in all time.
    if (request.Query("period") != "YEAR_MONTH") return 0;
    // Both the date and the start of the month are taken in UTC, so the server's own time zone
    // can't shift the period. On 17 May it begins at 00:00 UTC on 1 May.
    const QDate today = QDateTime::fromMSecsSinceEpoch(game.clock.Now(), QTimeZone::utc()).date();
    return QDate(today.year(), today.month(), 1).startOfDay(QTimeZone::utc()).toMSecsSinceEpoch();
}

// Serves two query keys with one table: ids 4 to 6 are distances, 7 and 8 are fields. An empty id
// asks for nothing and lets the horse pass; an id that isn't in the table is looked up as an empty
// code.
bool HasAbility(Game& game, const Horse& horse, const QString& id) {
    static const QHash<int, QString> codes{
        {4, "SHORT"}, {5, "MEDIUM"}, {6, "LONG"}, {7, "TURF"}, {8, "DIRT"}};
    if (id.isEmpty()) return true;
    const auto abilities = Cards::AbilitiesOf(horse, game.state.horses.TrainingOf(horse.id));
    return std::ranges::count(abilities, codes.value(id.toInt()), &Trovenna::HorseAbility::abilities_code) >
           0;
}

// A horse has to meet all the wishes that were sent; an empty one is passed over. Traits are
// compared as text, so a bloodlineId of "07" doesn't match bloodline 7. Characteristics count from
// 1, which makes 1 PATIENCE and 6 OBEDIENT; a number outside that range becomes an empty text and
// fails any wish for a characteristic.
bool IsWanted(Game& game, const Horse& horse, const Request& request) {
    static const QStringList characters{"PATIENCE", "CALM", "EXCITED", "HATE_TO_LOSE", "WHIMP", "OBEDIENT"};
    const std::pair<const char*, QString> traits[] = {
        {"region", horse.region},
        {"bloodlineId", QString::number(horse.bloodline)},
        {"characteristic", characters.value(horse.characteristic - 1)},
        {"runTypeId", QString::number(horse.runType)}};
    for (const auto& [key, trait] : traits)
        if (const QString wish = request.Query(key); !wish.isEmpty() && wish != trait) return false;
    return HasAbility(game, horse, request.Query("distanceId")) &&
           HasAbility(game, horse, request.Query("fieldId"));
}

Answer ShowBestHorses(Game& game, const Request& request) {
    const Cards cards(game);
    const Paging paging(request);
    Trovenna::HorseLeaderBoardResponse response{200, {}};
    auto standings = game.state.races.Standings(Races::Rivals::Horses, PeriodStart(game, request));
    // Filtered before the paging, so that the total and the pages count only the wanted horses.
    // Each standing must belong to a horse that can still be found, as value() throws otherwise.
    standings.removeIf([&](const Races::Standing& standing) {
        return !IsWanted(game, game.state.horses.Find(standing.id).value(), request);
    });
    paging.Number(response.data, int(standings.size()));
    for (const Races::Standing& standing : paging.Cut(standings)) {
        const Horse horse = game.state.horses.Find(standing.id).value();
        const Trovenna::HorseDetailData detail = cards.Detail(horse);
        const Trovenna::Career career = Cards::CareerOf(standing.career);
        Trovenna::HorseLeaderBoard row;
        row.id = horse.id;
        row.horse_avatar = detail.avatar;
        row.sub_avatar = detail.sub_avatar;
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
        row.is_new_record = detail.is_new_record;
        row.vip_pass = detail.msp_details.msp;
        row.ability = detail.list_horse_ability;
        response.data.records.append(row);
    }
    return Accept(response);
}

/// The players in the order of their success.
QList<Trovenna::UserLeaderBoard> RankPlayers(Game& game, const Request& request) {
    // The list is whole, not one page, because one caller cuts a page from it and another searches
    // it for a single player.
    QList<Trovenna::UserLeaderBoard> rows;
    for (const auto& [id, result] :
         game.state.races.Standings(Races::Rivals::Owners, PeriodStart(game, request))) {
        const Account account = game.state.accounts.Find(id).value();
        const Trovenna::Career career = Cards::CareerOf(result);
        Trovenna::UserLeaderBoard row;
        // The row isn't in the list yet, so the first player gets 0 + 1. Ranks are set before any
        // cutting, and a later page keeps its true places.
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

// Fills in the horse and its owner; rank and new_record_info are left to the caller, which knows
// the row.
Trovenna::HorseNewRecordInfo HolderOf(Game& game, int horseId) {
    const Trovenna::HorseDetailData horse = Cards(game).Detail(game.state.horses.Find(horseId).value());
    Trovenna::HorseNewRecordInfo holder;
    holder.id = holder.token_id = horseId;
    holder.ability = horse.list_horse_ability;
    holder.bloodline = horse.bloodline;
    holder.characteristic = horse.characteristic;
    holder.gender = horse.gender;
    holder.guild = horse.guild;
    holder.horse_avatar = horse.avatar;
    holder.sub_avatar = horse.sub_avatar;
    holder.horse_name = horse.name;
    holder.owner = holder.user = horse.user.name;
    holder.owner_id = horse.user.id;
    holder.owner_guild_tag = horse.user.guild_tag;
    holder.region = horse.region;
    holder.run_type = horse.run_type_code;
    holder.vip_pass = horse.msp_details.msp;
    return holder;
}

/// The course records, those that were run fastest first.
Answer ShowRecords(Game& game, const Request& request) {
    // WHERE TRUE lets each filter add itself with AND, whether or not another came before it.
    QString where = " FROM best_times WHERE TRUE";
    QVariantList values;
    // Adds a condition only if the request has a value for the key. The column comes from the
    // fixed names below, while the value is bound to its question mark, so both lists must grow in
    // the same order.
    const auto require = [&](const char* key, const QString& column, const QVariant& value) {
        if (request.Query(key).isEmpty()) return;
        where += " AND " + column + " = ?";
        values << value;
    };
    require("region", "region", request.Query("region"));
    require("fieldType", "field", request.Query("fieldType"));
    require("distance", "distance", request.Query("distance").toInt());
    // CLASS_4 gives 4, and FREE_STYLE gives 0 because its last letter is no number.
    require("raceClass", "racing_class", request.Query("raceClass").right(1).toInt());

    const Paging paging(request);
    // Widened before multiplying, so a high page number can't overflow an int. Page 3 with a limit
    // of 20 skips 40 rows.
    const qint64 skipped = qint64(paging.limit) * (paging.page - 1);
    Trovenna::HorseNewRecordResponse response{200, {}};
    // Counts with the same conditions but without limit and offset, so the total covers all pages.
    paging.Number(response.data, game.state.database.Value("SELECT count(*)" + where, values).toInt());
    // Time per distance makes courses of different lengths comparable: 68,000 over 1200 comes
    // before 57,000 over 1000. The factor 1.0 keeps the fraction; whole-number division would make
    // 57,100 and 57,900 over 1000 equal. Of equal paces, the older record comes first.
    QSqlQuery row =
        game.state.database.Run("SELECT horse_id, distance, field, racing_class, time, set_at" + where +
                                    " ORDER BY 1.0 * time / distance, set_at LIMIT ? OFFSET ?",
                                values + QVariantList{paging.limit, skipped});
    while (row.next()) {
        Trovenna::HorseNewRecordInfo holder = HolderOf(game, row.value(0).toInt());
        // Taken before the row is appended: with 40 skipped, the first row of the page has rank
        // 41.
        holder.rank = int(skipped + response.data.records.size()) + 1;
        // The numbers are positions in the SELECT above, so its columns can't be reordered without
        // changing these.
        holder.new_record_info = {row.value(1).toInt(), row.value(2).toString(),
                                  NameOfClass(row.value(3).toInt()), row.value(4).toFloat(),
                                  UnixSeconds::Of(row.value(5).toLongLong())};
        response.data.records.append(holder);
    }
    return Accept(response);
}

}  // namespace

void AddRankingEndpoints(Router& router, Game& game) {
    router.Add({
        {"GET", "/horse/top-new-record", With(game, ShowRecords)},

        {"GET", "/horse/top-victory-horses", With(game, ShowBestHorses)},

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
             // Searches the whole ranking for the same period, so the rank is right wherever the
             // player stands.
             for (const Trovenna::UserLeaderBoard& row : RankPlayers(game, request))
                 if (row.owner_id == request.account.id) return Accept(Trovenna::UserRankResponse{200, row});
             // A player without a standing still gets an accepted answer, with id, name and avatar
             // but no rank or results filled in.
             Trovenna::UserRankResponse unranked{200, {}};
             unranked.data.owner_id = request.account.id;
             unranked.data.owner_name = request.account.name;
             unranked.data.owner_avatar = game.files.AddressOf(request.account.avatar);
             return Accept(unranked);
         }},
    });
}

}  // namespace server
