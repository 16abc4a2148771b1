/*
 * Answers for races: lists, the details of one, entering and withdrawing, and the horses that
 * could run. ReadRaceFilter turns a request into a filter, ListRaces runs it, and RaceSheet writes
 * the races found as the records the game reads. Entering goes through a row of checks that throw
 * a Refusal, and then to the calendar's gates, which keep the entries. ReadRaceFilter, ListRaces
 * and FindRace are shared with other endpoints, which may change a filter between reading and
 * listing.
 */
#include "server/hub/RaceEndpoints.h"

#include "api/records/RaceRecords.h"
#include "server/Cards.h"
#include "server/Clock.h"
#include "server/guildvault/races/GuildRaceOffice.h"
#include "server/http/Fields.h"
#include "server/http/Paging.h"
#include "server/profile/HorsePortraits.h"

namespace server {

namespace {

/// Writes races the way the lists and the race's own window read them.
class RaceSheet {
public:
    // The time is taken once, so that all countdowns in one answer start from the same moment.
    RaceSheet(Game& game, const Request& request)
        : m_game(game), m_viewer(request.account.id), m_now(game.clock.Now()) {}

    // The short form for lists. What it has in common with Detail is written by FillCommon.
    Trovenna::Record Row(const Race& race) const {
        Trovenna::Record row;
        FillCommon(race, row);
        row.racing_class_name = NameOfClass(race.racingClass);
        row.distance = race.distance;
        row.field_type = race.field;
        row.registered = int(m_game.state.races.Entries(race.id).size());
        return row;
    }

    Trovenna::RaceDetailData Detail(const Race& race) const {
        // Read once and used for both the number of entries and the gates, so the two agree.
        const QList<Entry> entries = m_game.state.races.Entries(race.id);
        Trovenna::RaceDetailData detail;
        FillCommon(race, detail);
        detail.racing_class = {race.racingClass, NameOfClass(race.racingClass)};
        detail.distance = {race.distance, race.distance};
        // Any field other than TURF gets the number 2.
        detail.field_type = {race.field == "TURF" ? 1 : 2, race.field};
        detail.racecourse_type = race.course;
        detail.jackpot_detail = Cards::Jackpots(race);
        detail.new_record_detail = RecordRewards(race);
        detail.guild_reward_detail = GuildRaceOffice(m_game).RewardCards(race);
        FillStart(race, detail);
        detail.current_time = m_now;
        detail.registered = int(entries.size());
        detail.current_record_holder = RecordHolder(race);
        FillGates(race, entries, detail);
        const QList<double> prizes = RaceResults::PrizesOf(race);
        // The list is ordered by place: prizes[0] is told as place 1.
        for (int i = 0; i < prizes.size(); ++i) detail.race_prizes.append({i + 1, prizes[i]});
        return detail;
    }

private:
    /// Its course, by night where that looks different.
    QString PictureOf(const Race& race) const {
        // Works on a copy, because replace changes the string it is called on. A course "A B"
        // leads to "pictures/courses/A_B.jpg".
        const QString course = "pictures/courses/" + QString(race.course).replace(' ', '_');
        const QString night = course + "_NIGHT.jpg";
        // Night weather alone isn't enough: without a night picture among the files, the day
        // picture is shown.
        const bool isNight = race.weather.endsWith("_NIGHT") && m_game.files.Has(night);
        return m_game.files.AddressOf(isNight ? night : course + ".jpg");
    }

    template <class Sheet>
    void FillCommon(const Race& race, Sheet& sheet) const {
        sheet.id = race.id;
        sheet.name = race.name;
        sheet.status = NameOf(race.status);
        sheet.image = PictureOf(race);
        // Any region other than TOKYO is told as number 2 in Korea. The third value is the first
        // word of the race's name, so "Spring Cup" gives "Spring".
        sheet.course = {race.region == "TOKYO" ? 1 : 2, race.region, race.name.section(' ', 0, 0),
                        race.region == "TOKYO" ? "Japan" : "Korea"};
        // An entry fee outranks a prize, and the need for a license, checked next, outranks both.
        sheet.race_type = race.entryFee > 0 ? "PAID" : race.prize > 0 ? "FREE_PRIZE" : "FREE";
        if (race.needsLicense) sheet.race_type = "LICENSE";
        sheet.legacy_data = race.isLegacy;
        sheet.weather = {0, race.weather, race.weather};
        sheet.entry_fee = race.entryFee;
        sheet.total_prize = race.prize;
        sheet.min_gate = race.minGate;
        sheet.max_gate = race.maxGate;
        // Tells that there is a password, not which one.
        sheet.protected_race = !race.password.isEmpty();
        sheet.jackpot = race.jackpot;
        sheet.public_at = race.openAt;
        sheet.start_at = race.startAt;
        sheet.real_start_at = race.GatesOpenAt();
        sheet.end_at = sheet.close_at = race.endAt;
        // Stays at 0 once the start has passed, instead of going negative.
        sheet.count_down = qMax(0LL, race.startAt - m_now);
        sheet.race_no = QString::number(NumberOf(race)) + "R";
        sheet.special_race = race.isSpecial;
        sheet.race_conditions = Cards::Conditions(race);
        sheet.author = Cards(m_game).Author(race);
        sheet.guild = Cards(m_game).Host(race);
    }

    static void FillStart(const Race& race, Trovenna::RaceDetailData& detail) {
        // Indexed by the value of StartType, so the names must stay in the order of that enum.
        static constexpr const char* names[] = {"START_AT", "START_AFTER_OPEN", "DEFAULT"};
        detail.start_type = names[int(race.startType)];
        // Just the field that belongs to the start type is filled. Times are in milliseconds and
        // finished_after in whole minutes: a gap of 1,800,000 gives 30.
        if (race.startType == StartType::At) detail.finished_at = race.schedulingAt;
        if (race.startType == StartType::AfterOpen)
            detail.finished_after = int((race.schedulingAt - race.openAt) / 60'000);
    }

    static QList<Trovenna::NewRecordInfo> RecordRewards(const Race& race) {
        // Without a record horse the list stays empty; with one it holds a single entry with the
        // fixed reward.
        if (!race.recordHorseId) return {};
        const Trovenna::NewRecordRewardSumInfo coins{
            .amount = RaceResults::RecordReward, .id = 1, .item_type = RaceResults::JackpotCurrency};
        return {{race.recordHorseId, {2, "NEW_RECORD"}, {coins}}};
    }

    int NumberOf(const Race& race) const {
        // Numbers run from 1 to 12 and begin again: id 12 gives 12, id 13 gives 1.
        if (!race.isSpecial) return (race.id - 1) % 12 + 1;  // twelve make a meeting
        // Special races are numbered by their position among those of the same day, so the third
        // one gets 3.
        const QList<Race> day = m_game.state.races.SpecialRacesOfDay(race.startAt);
        return int(std::ranges::find(day, race.id, &Race::id) - day.begin()) + 1;
    }

    // Writes a gate for each number from 1 to maxGate, empty ones included, while race_horses gets
    // only those that are taken. Entries are matched by their gate number, so their order doesn't
    // matter.
    void FillGates(const Race& race, const QList<Entry>& entries, Trovenna::RaceDetailData& detail) const {
        const Cards cards(m_game);
        for (int i = 1; i <= race.maxGate; ++i) {
            Trovenna::Gate gate;
            gate.gate = NameOfGate(i);
            for (const Entry& entry : entries) {
                // An entry whose gate lies outside 1 to maxGate matches nowhere: it counts in
                // registered but isn't shown.
                if (entry.gate != i) continue;
                gate.horse = cards.InGate(entry);
                gate.horse.highlight = entry.ownerId == m_viewer;
                gate.horse.is_new_record = entry.horseId == race.recordHorseId;
                // A place below 1 is told as 0, and received stays false for it.
                gate.race_position = qMax(0, entry.place);
                gate.experience_received = entry.experience;
                gate.received = entry.place > 0;
                detail.race_horses.append({gate.race_position, gate.gate, gate.received, gate.horse});
                // What follows concerns the viewer's own horses. If several have entered, the
                // countdown of the last one handled stays.
                if (entry.ownerId != m_viewer) continue;
                detail.had_joined = true;
                // What is left of CancelLock, counted from the moment of entering; 0 once it is
                // over.
                detail.count_down_cancel = qMax(0LL, entry.enteredAt + RaceGates::CancelLock - m_now);
            }
            detail.gates.append(gate);
        }
    }

    Trovenna::NewRecordHolderInfo RecordHolder(const Race& race) const {
        const auto best = m_game.state.races.Best(race);
        // There may be no best time yet, or its horse may no longer be found. Both leave horse
        // empty, and a horse found implies a best time, which is why best is read below without
        // another check.
        const auto horse = best ? m_game.state.horses.Find(best->horseId) : std::nullopt;
        if (!horse) return {};
        Trovenna::NewRecordHolderInfo holder;
        // Distance, field, region and class are taken from the race that was asked about, since
        // its best time was looked up by them.
        holder.distance = race.distance;
        holder.field_type = race.field;
        holder.region = race.region;
        holder.horse_id = holder.token_id = horse->id;
        holder.horse_name = horse->name;
        holder.horse_avatar = Cards(m_game).Avatar(*horse);
        holder.sub_avatar = HorsePortraits::AddressOf(m_game.files, *horse);
        // The owner as the horse has it now, who need not be the one who owned it when the record
        // was set.
        holder.user_id = horse->ownerId;
        holder.race_id = best->raceId;
        holder.racing_class = NameOfClass(race.racingClass);
        holder.record_time = float(best->time);
        holder.record_date = UnixSeconds::Of(best->setAt);
        return holder;
    }

    Game& m_game;
    int m_viewer;
    qint64 m_now;
};

QList<RaceStatus> StatusesOf(const QString& filter) {
    // "Next races" stay in their list until their result is known.
    if (filter == "OPEN") return {RaceStatus::Open};
    // One word from the game can cover several statuses, as a race passes through more steps than
    // the lists tell apart.
    if (filter == "SCHEDULING") return {RaceStatus::Scheduling, RaceStatus::Waiting, RaceStatus::Live};
    if (filter == "RESULT") return {RaceStatus::Result, RaceStatus::Closed};
    // A missing or unknown word names no statuses.
    return {};
}

/// A horse can neither leave its farm nor be rented while it is entered, so renters bind it no longer than a
/// day beyond their time.
bool IsBackInTime(State& state, const Horse& horse, const Race& race) {
    // A player's rental counts before a guild's. With neither, the race's own schedulingAt stands
    // in, which makes the comparison below true. A rental that ends on Monday at noon allows races
    // with a schedulingAt up to Tuesday at noon.
    const auto lending = state.lendings.RunningRental(horse.id);
    const auto guild = state.guildHorses.RunningRental(horse.id);
    const qint64 rentedUntil = lending ? lending->endAt : guild ? guild->endAt : race.schedulingAt;
    return race.schedulingAt <= rentedUntil + Day;
}

}  // namespace

// Reads the filter that the race lists share. Callers may overwrite parts of it, but should leave
// limit and page alone, because ListRaces numbers the page from the request again.
Races::Filter ReadRaceFilter(const Request& request) {
    const Paging paging(request);
    Races::Filter filter{.statuses = StatusesOf(request.Query("status")),
                         .region = request.Query("region"),
                         .name = request.Query("search"),
                         .limit = paging.limit,
                         .page = paging.page};
    // Takes the last character alone: "CLASS_3" gives 3, and a name that doesn't end in a digit
    // gives 0.
    if (const QString name = request.Query("raceClass"); !name.isEmpty())
        filter.racingClass = name.right(1).toInt();
    // Three cases: without the parameter isPrivate stays unset, "true" asks for private races, and
    // any other text for those that aren't.
    if (const QString wish = request.Query("privateRace"); !wish.isEmpty()) filter.isPrivate = wish == "true";
    filter.onlyFree = request.Query("freeRace") == "true";
    if (request.Query("myHorse") == "true") filter.ownerId = request.account.id;
    // Moves the player's races to the front without leaving out the others, unlike ownerId above.
    if (request.Query("sort") == "your_race_status-asc") filter.ownersFirst = request.account.id;
    // Looks at the ending alone, so any sort that ends in "-desc" has this effect, whatever it
    // sorts by.
    filter.newestFirst = request.Query("sort").endsWith("-desc");
    return filter;
}

Answer ListRaces(Game& game, const Request& request, const Races::Filter& filter) {
    const Races::Page page = game.state.races.List(filter);
    Trovenna::RaceListResponse response{200, {}};
    const RaceSheet sheet(game, request);
    for (const Race& race : page.races) response.data.records.append(sheet.Row(race));
    // Built from the same request as the filter, so that the numbers belong to the rows above.
    Paging(request).Number(response.data, page.total);
    return Accept(response);
}

// Text that isn't a number is looked up as id 0. Callers get a race or a thrown 400, never an
// empty result.
Race FindRace(Game& game, const QString& id) {
    const auto race = game.state.races.Find(id.toInt());
    if (!race) throw Refusal{400, "There is no such race."};
    return *race;
}

void AddRaceEndpoints(Router& router, Game& game) {
    // Serves both "/races/list" and "/races/next-race"; the status in the query tells them apart.
    const auto list = [&game](const Request& request) {
        Races::Filter filter = ReadRaceFilter(request);
        // The filter has an owner only if the request says myHorse=true. Such a list keeps the
        // special races and puts finished ones last.
        const bool isPlayersOwn = filter.ownerId != 0;
        filter.withoutSpecial = !isPlayersOwn;  // they have lists and pushes of their own
        filter.finishedLast = isPlayersOwn;
        return ListRaces(game, request, filter);
    };

    // The plain paths under "/races/" win over "/races/{0}" because the router prefers fewer
    // placeholders, not because they stand first.
    router.Add({
        {"GET", "/races/list", list},
        {"GET", "/races/next-race", list},

        {"GET", "/races/{0}",
         [&game](const Request& request) {
             const Race race = FindRace(game, request.arguments[0]);
             return Accept(Trovenna::RaceDetailResponse{200, RaceSheet(game, request).Detail(race)});
         }},

        {"POST", "/races/{0}/enter",
         [&game](const Request& request) {
             // All checks come before Enter, the step that makes the entry, so a refusal thrown by
             // one of them leaves nothing to undo.
             game.state.adverts.RequireDaily(request.account.id, game.clock.Now());
             const auto fields = ReadFields(request.body);
             const auto horse = game.state.horses.Find(fields["horse_id"].toInt());
             // A missing horse_id is looked up as 0. An unknown horse and one kept by somebody
             // else get the same message. The keeper is asked for, not the owner.
             if (!horse || horse->KeeperId() != request.account.id)
                 throw Refusal{400, "This is not your horse."};
             if (!horse->CanBeEnteredBy(request.account.id)) throw Refusal{400, "This horse is in a farm."};
             const Race race = FindRace(game, request.arguments[0]);
             // Judged again here although the list of available horses leaves such horses out, as
             // a request can name any horse.
             if (!IsBackInTime(game.state, *horse, race))
                 throw Refusal{400, "This race closes long after your rental has ended."};
             GuildRaceOffice(game).RequireConditions(race, request.account.id);
             // A gate that is missing or isn't a number arrives as 0, and a missing password as an
             // empty text.
             game.calendar.Gates().Enter(race, *horse, fields["gate"].toInt(), fields["password"],
                                         game.clock.Now());
             return Done();
         }},

        {"POST", "/races/{0}/check-password",
         [&game](const Request& request) {
             // For a race without a password, a request that sends none matches, as both texts are
             // empty.
             if (ReadFields(request.body)["password"] != FindRace(game, request.arguments[0]).password)
                 throw Refusal{400, "The password is wrong."};
             return Done();
         }},

        {"DELETE", "/races/{0}/cancel",
         [&game](const Request& request) {
             // The player is passed instead of a horse, so what is withdrawn is found by race and
             // account.
             game.calendar.Gates().Withdraw(FindRace(game, request.arguments[0]), request.account.id,
                                            game.clock.Now());
             return Done();
         }},

        {"GET", "/master-data/race-type",
         [](const Request&) {
             // The last text of each row is one that FillCommon writes into race_type. The two
             // flags tell whether entry costs something and whether there is a prize.
             return Accept(Trovenna::RaceTypeInfoResponse{
                 200,
                 {{"Free entry, nothing to win but experience.", false, false, "FREE"},
                  {"Free entry, and a prize for the first five.", false, true, "FREE_PRIZE"},
                  {"The entry fees make the prize.", true, true, "PAID"}}});
         }},

        {"GET", "/user/available-horses",
         [&game](const Request& request) {
             const Race race = FindRace(game, request.Query("raceId"));
             // Comes before the horses are read, so a race that fails this check gives a refusal
             // and not a list.
             RaceGates::RequireOpened(race, game.clock.Now());
             QList<Horse> horses = game.state.horses.OwnedOrRentedBy(request.account.id);
             const QString region = request.Query("region");
             // Leaves out horses that can't run in this race, by tests that entering uses as well:
             // CanBeEnteredBy and IsBackInTime. IsEntered comes last, so it is asked only for
             // horses that passed the others.
             horses.removeIf([&](const Horse& horse) {
                 if (!horse.CanBeEnteredBy(request.account.id)) return true;
                 if (!region.isEmpty() && horse.region != region) return true;
                 if (!RaceGates::Suits(horse, race) || !IsBackInTime(game.state, horse, race)) return true;
                 return game.state.races.IsEntered(horse.id);
             });
             Trovenna::HorseDetailListDataResponse response{200, {}};
             const Paging paging(request);
             // Counted after the filter, so total and pages cover only horses that can be chosen.
             paging.Number(response.data, int(horses.size()));
             for (const Horse& horse : paging.Cut(horses))
                 response.data.records << Cards(game).ShownTo(request.account, horse);
             return Accept(response);
         }},
    });
}

}  // namespace server
