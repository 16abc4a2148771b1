/*
 * Answers questions about horses: their cards, past races, best times and a player's own list. The
 * handlers load rows from the game's state, filter them, and turn them into records, with Cards
 * deciding how a horse is shown to the account that asks. Lists are built whole and then cut to a
 * page, so the count given to Paging is that of the filtered list. Nothing is changed here; the
 * routes that change a horse are added by AddCareEndpoints.
 */
#include "server/profile/HorseEndpoints.h"

#include "api/records/NewRecordRecords.h"
#include "server/Cards.h"
#include "server/Clock.h"
#include "server/Search.h"
#include "server/http/Paging.h"
#include "server/hub/RaceEndpoints.h"
#include "server/profile/CareEndpoints.h"
#include "server/profile/HorsePortraits.h"

namespace server {

namespace {

// Does not ask whose horse it is, so these pages also show the horses of other players.
Horse FindHorse(Game& game, const QString& id) {
    const auto horse = game.state.horses.Find(id.toInt());
    if (!horse) throw Refusal{400, "There is no such horse."};
    return *horse;
}

/// For whom the horse ran in this race.
int PlayerOf(Game& game, const Race& race, const Horse& horse) {
    // The entry is asked first, because the horse may have been sold or rented out since. The
    // present keeper stands in when the horse has no entry in this race.
    for (const Entry& entry : game.state.races.Entries(race.id))
        if (entry.horseId == horse.id) return entry.ownerId;
    return horse.KeeperId();
}

Trovenna::HorseRaceHistoryRecord PastRace(const Race& race, const Entry& entry) {
    Trovenna::HorseRaceHistoryRecord row;
    row.race_id = race.id;
    row.race_name = race.name;
    // Times are kept in milliseconds, and the record takes seconds.
    row.race_date = double(race.startAt / 1000);
    row.race_class = NameOfClass(race.racingClass);
    row.race_course.name = race.region;
    row.field_type = race.field;
    row.distance = race.distance;
    row.race_position = entry.place;
    row.entry_fee = race.entryFee;
    row.prize = entry.prize;
    row.total_prize = race.prize;
    row.jackpot = race.jackpot;
    row.legacy_data = race.isLegacy;
    row.race_conditions = Cards::Conditions(race);
    return row;
}

Answer ShowCareer(Game& game, const Request& request) {
    const Horse horse = FindHorse(game, request.arguments[0]);
    const QString privacy = request.Query("privateRace");
    QList<Trovenna::HorseRaceHistoryRecord> rows;
    for (const Entry& entry : game.state.races.Past(horse.id)) {
        // Relies on the race of an entry being there still: value() throws if it is gone.
        const Race race = game.state.races.Find(entry.raceId).value();
        // Without the parameter all past races are shown. "true" keeps those with a password; any
        // other text keeps those without one.
        if (privacy.isEmpty() || (privacy == "true") != race.password.isEmpty())
            rows << PastRace(race, entry);
    }
    const Paging paging(request);
    Trovenna::HorseRaceHistoryResponse response{200, {}};
    paging.Number(response.data, int(rows.size()));
    response.data.records = paging.Cut(rows);
    return Accept(response);
}

Answer ShowHorse(Game& game, const Request& request, const Horse& horse,
                 const Trovenna::HorseDetailData& card) {
    return Accept(Trovenna::HorseDetailResponse{200, Cards(game).ShownTo(request.account, horse, card)});
}

/// The latest first.
Answer ShowRecords(Game& game, const Request& request) {
    const Horse horse = FindHorse(game, request.arguments[0]);
    // The left join keeps best times that belong to no race. The columns are read by their
    // position below, so the two lists must change together.
    QSqlQuery row = game.state.database.Run(
        "SELECT race_id, name, best.region, best.distance, best.field, best.racing_class, time, set_at FROM best_times AS best LEFT JOIN races ON race_id = id WHERE horse_id = ? ORDER BY set_at DESC",
        {horse.id});
    QList<Trovenna::NewRecordHolderInfo> records;
    while (row.next()) {
        Trovenna::NewRecordHolderInfo& record = records.emplaceBack();
        // A missing race id reads as 0, and that is what marks a time trial on the next line.
        record.race_id = row.value(0).toInt();
        record.race_name = record.race_id ? row.value(1).toString() : "Time Trial";
        record.region = row.value(2).toString();
        record.distance = row.value(3).toInt();
        record.field_type = row.value(4).toString();
        record.racing_class = NameOfClass(row.value(5).toInt());
        record.record_time = row.value(6).toFloat();
        record.record_date = UnixSeconds::Of(row.value(7).toLongLong());
        // The same number goes out under both names.
        record.horse_id = record.token_id = horse.id;
        record.horse_name = horse.name;
        record.horse_avatar = Cards(game).Avatar(horse);
        record.sub_avatar = HorsePortraits::AddressOf(game.files, horse);
        record.user_id = horse.ownerId;
    }
    const Paging paging(request);
    Trovenna::HorseNewRecordHolderResponse response{200, {}};
    paging.Number(response.data, int(records.size()));
    response.data.records = paging.Cut(records);
    return Accept(response);
}

/// Any horse may be in a guild, the player's own or a rented one.
bool HasStatus(Game& game, const Horse& horse, const QString& status) {
    if (status == "IN_GUILD")
        return game.state.guildHorses.Find(horse.id).value_or(GuildHorse()).guildId != 0;
    // An empty status lets every horse pass. IN_GUILD is handled above, apart from the rest,
    // because a horse in a guild has one of the other statuses as well.
    return status.isEmpty() || status == Cards::OwnStatusOf(horse);
}

/// Those of the highest level first.
Answer ListOwnHorses(Game& game, const Request& request) {
    const QString search = request.Query("search"), region = request.Query("region");
    QList<Horse> horses = game.state.horses.OwnedOrRentedBy(request.account.id);
    // A horse has to pass all three filters to stay; an empty region filters nothing.
    horses.removeIf([&](const Horse& horse) {
        return !Holds(horse.name, search) || (!region.isEmpty() && horse.region != region) ||
               !HasStatus(game, horse, request.Query("ownStatus"));
    });
    // The sort is stable and the horses come ordered by id, so those of equal level keep that
    // order and do not jump between pages from one request to the next.
    std::ranges::stable_sort(horses, std::greater(), &Horse::level);

    const Paging paging(request);
    Trovenna::HorseDetailListDataResponse response{200, {}};
    paging.Number(response.data, int(horses.size()));
    for (const Horse& horse : paging.Cut(horses))
        response.data.records << Cards(game).ShownTo(request.account, horse);
    return Accept(response);
}

}  // namespace

void AddHorseEndpoints(Router& router, Game& game) {
    AddCareEndpoints(router, game);
    router.Add({
        {"GET", "/horse/{0}",
         [&game](const Request& request) {
             const Horse horse = FindHorse(game, request.arguments[0]);
             const Cards cards(game);
             // A horse at the course is shown as it runs for its keeper, who may be a renter;
             // otherwise it gets its plain card.
             return ShowHorse(game, request, horse,
                              game.state.races.IsAtCourse(horse.id) ? cards.InRace(horse, horse.KeeperId())
                                                                    : cards.Detail(horse));
         }},
        {"GET", "/horse/{0}/race/{1}",
         [&game](const Request& request) {
             const Horse horse = FindHorse(game, request.arguments[0]);
             const Race race = FindRace(game, request.arguments[1]);
             // Passes the moment one millisecond after the start of this race, and the player from
             // its entry, so that the card belongs to that race and not to the present.
             return ShowHorse(game, request, horse,
                              Cards(game).InRace(horse, PlayerOf(game, race, horse), race.startAt + 1));
         }},
        {"GET", "/horse/{0}/career", With(game, ShowCareer)},
        {"GET", "/horse/{0}/new-records", With(game, ShowRecords)},

        {"GET", "/horse/{0}/is-in-race",
         [&game](const Request& request) {
             // The horse is not looked up first, so an unknown id is not refused here as it is by
             // the routes above.
             return Accept(
                 Trovenna::CheckHorseInRaceRespone{200, {game.state.races.IsEntered(request.Id(0))}});
         }},

        {"GET", "/user/horses", With(game, ListOwnHorses)},
    });
}

}  // namespace server
