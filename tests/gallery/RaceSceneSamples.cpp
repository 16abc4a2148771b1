// The race scene whole: course, horses and panels together, as a replay brings them there.
#include "core/GameApp.h"
#include "engine/data/Record.h"
#include "gallery/SignIn.h"
#include "race/RaceScene.h"
#include "realtime/WebSocketComponent.h"
#include "support/Player.h"
#include "support/SampleField.h"

using namespace Trovenna;

namespace {

// Short, so that a whole replay with its finish fits into 28 seconds of steps.
constexpr int Distance = 400;

// A horse that runs at one constant speed and passes the finish exactly at its race time. Gates 1
// to 12 get twelve different times: the remainder by 12 is 2 for gate 1, so 24,140 ms, and 0 for
// gate 3, so 24,000 ms, the fastest.
RaceHorseData Runner(int gate) {
    RaceHorseData runner = SampleField::Runner(gate);
    runner.gate = "GATE_" + QString::number(gate);
    runner.race_time = 24'000 + (gate + 9) * 5 % 12 * 70;
    const float speed = Distance * 1000.f / float(runner.race_time);
    // One step each 100 ms up to 27,900, well past the slowest time of 24,770, so all the horses
    // run on beyond the line. `rt` stays 0 until the finish: for gate 1 it is first set in the
    // step at 24,200.
    for (int time = 0; time < 28'000; time += 100)
        runner.steps << HorseStep{.t = float(time),
                                  .rt = time < runner.race_time ? 0 : runner.race_time,
                                  .v = speed,
                                  .mv = 18,
                                  .d = speed * float(time) / 1000};
    return runner;
}

// Answers all that the replay of race 5 asks for. The live address fails with 400 while the result
// address succeeds, which makes this a finished race; the steps come from the address in data_url.
void ServeReplay(TestHttp& http) {
    RaceProcessData process{.id = 5,
                            .name = "Tokyo Cup",
                            .field_type = "TURF",
                            .distance = Distance,
                            .course = {.name = "TOKYO"},
                            .data_url = "https://files.example/steps"};
    RacePrizeRes prizes;
    for (int gate = 1; gate <= 12; ++gate) {
        // The reference points into the list and is good for this round only, as the next
        // emplaceBack may move the elements.
        const RaceHorseData& runner = process.race_data.horses.emplaceBack(Runner(gate));
        // Turns the race time back into the finishing place: gate 3 has 0 / 70 + 1 = 1 and gate 1
        // has 140 / 70 + 1 = 3. The prize below falls with it, from 56 for the first to 12 for the
        // last.
        const int place = int(runner.race_time - 24'000) / 70 + 1;
        HorseDetailData horse = SampleHorse(gate);
        horse.user.id = horse.owner.id = runner.owner.id;
        prizes.data << RaceIngamePrize{place, 0, 60 - 4 * place, int(runner.race_time), runner.gate, horse};
        http.Always(QString("/horse/%1/race/5").arg(runner.id), 200,
                    WriteRecord(HorseDetailResponse{200, horse}));
    }
    // The loop filled the list by gate. The answer about the winner below takes the first entry,
    // so the list must be in finishing order by then.
    std::ranges::sort(prizes.data, {}, &RaceIngamePrize::race_position);
    http.Always("/races/5/live", 400, {});
    http.Always("/races/5/result", 200, WriteRecord(RaceProcess{200, process}));
    http.Always("/steps", 200, WriteRecord(process.race_data));
    http.Always("/races/5/prize", 200, WriteRecord(prizes));
    http.Always("/races/5/reveal-positions", 200,
                WriteRecord(RevealPositionsResponse{200, {.winner = {1, prizes.data.first().horse.id}}}));
}

/// The replay after so many presses of the skip button.
Sample Replay(const QString& name, int skips, double seconds, RaceOptions options = {}) {
    const auto show = [=](TestGame& game) {
        Gallery::SignIn(game);
        ServeReplay(*game.http);
        WebSocketComponent::Instance()->Owner().Destroy();  // one that never connects is never lost
        game.Add<WebSocketComponent>();
        RaceDetailData race{.id = 5,
                            .distance = {1, Distance},
                            .field_type = {1, "TURF"},
                            .racecourse_type = "TOKYO",
                            .weather = {1, "CLEAR", "CLEAR"}};
        race.name = "Tokyo Cup";
        race.course.name = "TOKYO";
        // The scene finds out which race to show from here, so this must be set before Load; the
        // id 5 matches the addresses in ServeReplay.
        GameApp::Instance()->CurrentRaceDetailData = std::make_shared<RaceDetailData>(race);
        RaceOptions::chosen = options;
        game.world.scenes.Load("Game");
        game.Run(0.5);
        // The options are shared by the whole program, so they are put back once the scene has
        // started; otherwise the next sample would inherit them.
        RaceOptions::chosen = {};
        for (int skip = 0; skip < skips; ++skip) {
            Player::Press("btnSkipIntro");
            game.Run(0.5);
        }
    };
    return {"race-" + name, show, seconds};
}

Samples RaceSceneSamples() {
    // One press of the skip button leads to the running race, two to its last stretch and three to
    // the result.
    return {Replay("tools", 1, 4, {.tools = true}), Replay("last-300", 2, 3), Replay("result", 3, 7)};
}

const Gallery::Room raceSceneRoom(RaceSceneSamples);

}  // namespace
