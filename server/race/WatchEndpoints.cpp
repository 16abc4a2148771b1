/*
 * Serves a race to those who watch it: its state and horses, the places revealed so far, the
 * prizes and the step files. A run is worked out whole from seed and entries, so the result exists
 * before the gates open. TimeRun(), the status checks and the frame times therefore decide how
 * much of it goes out, and a request that comes too early is refused. Places and prizes come from
 * RaceResults::Outcome(), while ProcessOf() and StepFileOf() both describe the horses through
 * Runner().
 */
#include "server/race/WatchEndpoints.h"

#include "server/Cards.h"
#include "server/economy/ItemCards.h"
#include "server/hub/RaceEndpoints.h"

namespace server {

namespace {

// Sets neither race time, record nor steps, as this card also goes out while the race is live.
// ProcessOf() and StepFileOf() add what may be known.
Trovenna::RaceHorseData Runner(Game& game, const Race& race, const RaceRun::Runner& runner, int viewer) {
    const Cards cards(game);
    const Trovenna::Horse horse = cards.InGate(runner.entry, race.startAt);
    Trovenna::RaceHorseData data;
    data.id = horse.id;
    data.name = horse.name;
    data.avatar = horse.avatar;
    // The same value goes out under both spellings, here and for the bloodline below.
    data.sub_avatar = data.subAvatar = horse.sub_avatar;
    // Padded to two digits: run type 3 becomes "rt_03".
    data.runType = QString("rt_%1").arg(runner.entry.runType, 2, 10, QChar('0'));
    data.owner = {horse.user.name, horse.user.id, horse.user.guild_tag};
    data.gender = horse.gender;
    data.bloodLine = data.blood_line = horse.bloodline;
    // Names and values are matched by index alone, so both must keep the same order.
    for (std::size_t i = 0; i < runner.entry.stats.size(); ++i)
        data.horseStats.append({Horse::StatNames[i], runner.entry.stats[i]});
    data.career = {horse.career.win_count, horse.career.lose_count, horse.career.first_count,
                   horse.career.second_count, horse.career.third_count};
    data.gate = NameOfGate(runner.entry.gate);
    data.guild = horse.guild;
    data.highlight = runner.entry.ownerId == viewer;
    auto& worn = data.horseEquipment.horseWeaponItems;
    for (const QString& model : runner.entry.outfit) {
        // An entry has no item ids, so the pieces are numbered by their position: the list is
        // still empty for the first, which gets 1.
        const auto piece = ItemCards(game).Piece({.token = int(worn.size()) + 1, .model = model});
        worn.append({.id = piece.id,
                     .name = Item{.model = model}.SetName(),  // an entry remembers no more than the model
                     .modelName = model,
                     .itemToken = piece.item_token,
                     .bodyPart = piece.body_part,
                     .active = true,
                     .img = piece.img});
    }
    return data;
}

/// How many milliseconds of a race anybody may know of.
qint64 TimeRun(Game& game, const Race& race) {
    // No finishing time exceeds this, so the callers' comparisons let the whole result through.
    if (race.status == RaceStatus::Result) return std::numeric_limits<qint64>::max();
    // Closed and cancelled races are refused here too, not only those that are yet to start.
    if (race.status != RaceStatus::Live) throw Refusal{400, "The result isn't known yet."};
    // Below zero until the gates open: one second after startAt it is 1000 - 3000 = -2000, and no
    // horse has finished by then.
    return game.clock.Now() - race.GatesOpenAt();
}

bool IsRecord(Game& game, const Race& race, const Entry& winner) {
    // By then Settle() may have stored the winner's own time as the best, and a comparison with it
    // would fail. The mark on the race still tells.
    if (race.status == RaceStatus::Result) return race.recordHorseId != 0;
    const auto best = game.state.races.Best(race);
    return best && winner.time < best->time;  // the first time over a course beats nobody
}

// Places appear one by one as horses cross the line: with times of 140000 and 141200, a request at
// 140500 shows just the first.
Answer RevealPositions(Game& game, const Race& race) {
    const qint64 timeRun = TimeRun(game, race);
    const QList<Entry> outcome = RaceResults::Outcome(race, *game.runs.Of(race));
    Trovenna::RevealPositionsResponse response{200, {}};
    for (const Entry& entry : outcome)
        if (entry.time <= timeRun)
            response.data.race_positions.append({entry.place, entry.horseId, NameOfGate(entry.gate)});
    // Has to come before first() below, which needs a list that isn't empty.
    if (response.data.race_positions.isEmpty()) throw Refusal{400, "The result isn't known yet."};
    // Outcome() sorts by place, so the first one revealed is the winner.
    response.data.winner = response.data.race_positions.first();
    response.data.reward_winner = {race.jackpot, IsRecord(game, race, outcome.first())};
    return Accept(response);
}

Answer ShowPrizes(Game& game, const Request& request) {
    const Race race = FindRace(game, request.arguments[0]);
    // Asked first, so that a race whose result can't be known yet is refused without working out
    // its run.
    const qint64 timeRun = TimeRun(game, race);
    const auto run = game.runs.Of(race);
    // Prizes are shown all at once, so even the last horse must be home.
    if (timeRun < run->LastFinish()) throw Refusal{400, "The result isn't known yet."};
    const Cards cards(game);
    Trovenna::RacePrizeRes response{200, {}};
    for (const Entry& entry : RaceResults::Outcome(race, *run)) {
        const Horse horse = game.state.horses.Find(entry.horseId).value();
        Trovenna::HorseDetailData card =
            cards.ShownTo(request.account, horse, cards.InRace(horse, entry.ownerId));
        // Goes by the owner in the entry, for whom the horse ran.
        card.highlight = entry.ownerId == request.account.id;
        // The place must be checked here: once the result is out, IsRecord() looks only at the
        // race's mark and would say yes for every horse.
        card.is_new_record = entry.place == 1 && IsRecord(game, race, entry);  // set here, not anywhere
        response.data.append(
            {entry.place, entry.prize, entry.experience, entry.time, NameOfGate(entry.gate), card});
    }
    return Accept(response);
}

}  // namespace

Trovenna::RaceProcessData ProcessOf(Game& game, const Race& race, int viewer) {
    const bool isOver = race.status == RaceStatus::Result;
    Trovenna::RaceProcessData process;
    process.id = race.id;
    process.name = race.name;
    process.status = NameOf(race.status);
    process.current_time = game.clock.Now();
    process.start_at = race.startAt;
    // Three seconds after start_at; the times in the run count from this moment.
    process.real_start_at = race.GatesOpenAt();
    process.end_at = race.endAt;
    process.racing_class_name = NameOfClass(race.racingClass);
    process.field_type = race.field;
    process.distance = race.distance;
    process.course.name = race.region;
    process.jackpot = race.jackpot;
    process.jackpot_detail = Cards::Jackpots(race);
    process.race_conditions = Cards::Conditions(race);
    process.author = Cards(game).Author(race);
    process.guild = Cards(game).Host(race);
    const auto run = game.runs.Of(race);
    for (const RaceRun::Runner& runner : run->Runners()) {
        Trovenna::RaceHorseData horse = Runner(game, race, runner, viewer);
        if (isOver) horse.race_time = runner.entry.time;  // nobody learns a result before the finish
        // Without isOver a live race would give away its winner through this flag.
        horse.is_new_record = isOver && runner.entry.place == 1 && IsRecord(game, race, runner.entry);
        process.race_data.horses.append(horse);
    }
    // The file is fetched without a sign-in, so its address says whose horses to mark.
    if (isOver)
        process.data_url = game.files.AddressOf(QString("races/%1/steps?viewer=%2").arg(race.id).arg(viewer));
    return process;
}

Trovenna::RaceResData StepFileOf(Game& game, const Race& race, int viewer) {
    const auto run = game.runs.Of(race);
    Trovenna::RaceResData file;
    for (const RaceRun::Runner& runner : run->Runners()) {
        file.horses.append(Runner(game, race, runner, viewer));
        // All horses get the same span, which ends up to 3000 ms after the last finish, rounded
        // down to a whole step: 141234 gives 144200.
        file.horses.last().steps = LiveRaces::StepsOf(runner, 0, run->Duration());
    }
    return file;
}

// The handlers hold the game by reference, so it has to outlive both routers.
void AddWatchEndpoints(Router& api, Router& rest, Game& game) {
    api.Add({
        {"GET", "/races/{0}/live",
         [&game](const Request& request) {
             const Race race = FindRace(game, request.arguments[0]);
             // A waiting race is let in too, so that viewers can load its horses before the start.
             if (race.status != RaceStatus::Waiting && race.status != RaceStatus::Live)
                 throw Refusal{400, "This race isn't live."};
             return Accept(Trovenna::RaceProcess{200, ProcessOf(game, race, request.account.id)});
         }},

        {"GET", "/races/{0}/result",
         [&game](const Request& request) {
             const Race race = FindRace(game, request.arguments[0]);
             if (race.status != RaceStatus::Result) throw Refusal{400, "The result isn't known yet."};
             return Accept(Trovenna::RaceProcess{200, ProcessOf(game, race, request.account.id)});
         }},

        {"GET", "/races/{0}/reveal-positions",
         [&game](const Request& request) {
             return RevealPositions(game, FindRace(game, request.arguments[0]));
         }},

        {"GET", "/races/{0}/prize", With(game, ShowPrizes)},
    });

    // The step files are fetched without a sign-in; their addresses come with the race.
    rest.Add({
        {"GET", "/files/races/{0}/steps",
         [&game](const Request& request) {
             const Race race = FindRace(game, request.arguments[0]);
             // The same condition under which ProcessOf() gives out the address, checked again
             // because anyone can call this.
             if (race.status != RaceStatus::Result) throw Refusal{404, "Not found"};
             // A viewer that isn't a number reads as 0.
             return Accept(StepFileOf(game, race, request.Query("viewer").toInt()));
         },
         Access::Anyone},

        {"GET", "/files/races/{0}/steps/{1}",
         [&game](const Request& request) {
             const Race race = FindRace(game, request.arguments[0]);
             const int frame = request.Id(1);
             // A frame can be had once its moment has come: frame 0 when the gates open, frame 2
             // two frame lengths later. The product is taken in 64 bits, since the frame number
             // comes from the request and may be huge.
             if (frame < 0 || race.GatesOpenAt() + qint64(frame) * LiveRaces::FrameLength > game.clock.Now())
                 throw Refusal{404, "Not found"};
             // Needs the run itself, so it follows the check of the time, which costs less.
             if (frame > LiveRaces::LastFrame(*game.runs.Of(race))) throw Refusal{404, "Not found"};
             return Answer{200, game.live.StepFile(race, frame)};
         },
         Access::Anyone},
    });
}

}  // namespace server
