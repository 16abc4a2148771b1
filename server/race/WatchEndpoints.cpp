#include "server/race/WatchEndpoints.h"

#include "api/records/RaceProcessRecords.h"
#include "server/Cards.h"
#include "server/hub/RaceEndpoints.h"

namespace server {

namespace {

Trovenna::RaceHorseData Runner(Game& game, const RaceRun::Runner& runner) {
    const Cards cards(game);
    const Trovenna::Horse horse = cards.InGate(game.state.horses.Find(runner.entry.horseId).value());
    Trovenna::RaceHorseData data;
    data.id = horse.id;
    data.name = horse.name;
    data.avatar = horse.avatar;
    data.sub_avatar = data.subAvatar = horse.sub_avatar;
    data.runType = QString("rt_%1").arg(runner.entry.runType, 2, 10, QChar('0'));
    data.owner = {horse.user.name, horse.user.id, horse.user.guild_tag};
    data.gender = horse.gender;
    data.bloodLine = data.blood_line = horse.bloodline;
    for (std::size_t i = 0; i < runner.entry.stats.size(); ++i)
        data.horseStats.append({Horse::StatNames[i], runner.entry.stats[i]});
    data.career = {horse.career.win_count, horse.career.lose_count, horse.career.first_count,
                   horse.career.second_count, horse.career.third_count};
    data.gate = NameOfGate(runner.entry.gate);
    data.guild = horse.guild;
    return data;
}

Answer ShowRace(Game& game, const Race& race) {
    const bool isOver = race.status == RaceStatus::Result;
    const auto best = game.state.races.Best(race);
    Trovenna::RaceProcess process{200, {}};
    process.data.id = race.id;
    process.data.name = race.name;
    process.data.status = NameOf(race.status);
    process.data.current_time = game.clock.Now();
    process.data.start_at = process.data.real_start_at = race.startAt;
    process.data.end_at = race.endAt;
    process.data.racing_class_name = NameOfClass(race.racingClass);
    process.data.field_type = race.field;
    process.data.distance = race.distance;
    process.data.course.name = race.region;
    process.data.jackpot = race.jackpot;
    for (const RaceRun::Runner& runner : game.runs.Of(race)->Runners()) {
        Trovenna::RaceHorseData horse = Runner(game, runner);
        if (isOver) horse.race_time = runner.entry.time;  // nobody learns a result before the finish
        horse.is_new_record = isOver && runner.entry.place == 1 && best && best->raceId == race.id;
        process.data.race_data.horses.append(horse);
    }
    if (isOver) process.data.data_url = game.files.AddressOf(QString("races/%1/steps").arg(race.id));
    return Accept(process);
}

Answer ShowPrizes(Game& game, const Race& race) {
    QList<Entry> entries = game.state.races.Entries(race.id);
    std::sort(entries.begin(), entries.end(),
              [](const Entry& a, const Entry& b) { return a.place < b.place; });
    Trovenna::RacePrizeRes response{200, {}};
    for (const Entry& entry : entries)
        response.data.append({entry.place, entry.prize, entry.experience, entry.time, NameOfGate(entry.gate),
                              Cards(game).Detail(game.state.horses.Find(entry.horseId).value())});
    return Accept(response);
}

}  // namespace

void AddWatchEndpoints(Router& api, Router& rest, Game& game) {
    api.Add({
        {"GET", "/races/{0}/live",
         [&game](const Request& request) {
             const Race race = FindRace(game, request.arguments[0]);
             if (race.status != RaceStatus::Waiting && race.status != RaceStatus::Live)
                 throw Refusal{400, "This race isn't live."};
             return ShowRace(game, race);
         }},

        {"GET", "/races/{0}/result",
         [&game](const Request& request) {
             const Race race = FindRace(game, request.arguments[0]);
             if (race.status != RaceStatus::Result) throw Refusal{400, "The result isn't known yet."};
             return ShowRace(game, race);
         }},

        {"GET", "/races/{0}/prize",
         [&game](const Request& request) {
             const Race race = FindRace(game, request.arguments[0]);
             if (race.status != RaceStatus::Result) throw Refusal{400, "The result isn't known yet."};
             return ShowPrizes(game, race);
         }},
    });

    // The step files are fetched without a sign-in; their addresses come with the race.
    rest.Add({
        {"GET", "/files/races/{0}/steps",
         [&game](const Request& request) {
             const Race race = FindRace(game, request.arguments[0]);
             if (race.status != RaceStatus::Result) throw Refusal{404, "Not found"};
             const auto run = game.runs.Of(race);
             Trovenna::RaceResData file;
             for (const RaceRun::Runner& runner : run->Runners()) {
                 file.horses.append(Runner(game, runner));
                 file.horses.last().steps = LiveRaces::StepsOf(runner, 0, run->Duration());
             }
             return Accept(file);
         },
         Access::Anyone},

        {"GET", "/files/races/{0}/steps/{1}",
         [&game](const Request& request) {
             const Race race = FindRace(game, request.arguments[0]);
             const int frame = request.Id(1);
             if (frame < 0 || race.startAt + frame * LiveRaces::FrameLength > game.clock.Now())
                 throw Refusal{404, "Not found"};
             return Answer{200, game.live.StepFile(race, frame)};
         },
         Access::Anyone},
    });
}

}  // namespace server
