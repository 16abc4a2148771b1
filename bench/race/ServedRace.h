/*
 * Builds one race as a list row, a detail and a run in steps, all with the same distance, and
 * registers them as standing answers of the test HTTP double. Each runner keeps one speed
 * throughout, so the finish times alone settle the order. The detail goes back to the caller, who
 * can open the race with it.
 */
#pragma once

#include "api/records/RaceProcessRecords.h"
#include "support/SampleRace.h"
#include "support/StagedRace.h"

namespace Trovenna {

/// Lets the server know one finished race of twelve in the rain, and no other. They stay close enough
/// together to be all in the picture.
inline RaceDetailData ServeRace(TestHttp& http, int distance) {
    // The 5 is written out again in the addresses below; change them together.
    Record row = SampleRaceRow(5, "RESULT");
    row.distance = distance;
    RaceDetailData race = DetailOf(row);
    race.racecourse_type = "TOKYO";
    race.weather.name = "RAINY";

    RaceProcess process;
    process.data.id = race.id;
    process.data.distance = distance;
    process.data.data_url = "https://files.example/steps";
    RaceResData file;
    RacePrizeRes prizes;
    for (int slot = 0; slot < 12; ++slot) {
        RaceHorseData horse{.id = slot + 1, .name = QString("Runner %1").arg(slot + 1)};
        horse.gate = QString("GATE_%1").arg(slot + 1);
        // As 7 and 12 share no divisor, the slots get twelve different delays, from 0 to 660 ms.
        // At 2400, slot 0 wins in 144000 ms and slot 7 follows in 144060, since 49 % 12 is 1. Slot
        // 0 is horse 1, the winner named below.
        horse.race_time = distance * 60 + slot * 7 % 12 * 60;
        process.data.race_data.horses << horse;
        const float speed = float(distance) * 1000 / float(horse.race_time);
        // The extra 3000 ms exceed the longest delay, so every runner has steps after its finish.
        for (int time = 0; time < distance * 60 + 3000; time += 100)
            horse.steps << HorseStep{.p = slot % 4 == 0 ? "SPURT" : "",
                                     .t = float(time),
                                     .rt = time >= horse.race_time ? horse.race_time : 0,
                                     .v = speed,
                                     .mv = slot % 4 == 1 ? speed : 18,
                                     .d = speed * float(time) / 1000};
        file.horses << horse;
        prizes.data.append({slot + 1, 10, 10, int(horse.race_time), horse.gate, StagedHorse(slot)});
        http.Always(QString("/horse/%1/race/5").arg(horse.id), 200,
                    WriteRecord(HorseDetailResponse{200, StagedHorse(slot)}));
    }
    http.Always("/races/5", 200, RaceAnswer(race));
    http.Always("/races/5/live", 400, {});
    http.Always("/races/5/result", 200, WriteRecord(process));
    http.Always("/steps", 200, WriteRecord(file));
    http.Always("/races/5/prize", 200, WriteRecord(prizes));
    http.Always("/races/5/reveal-positions", 200, R"({"data":{"winner":{"horse_id":1}}})");
    http.Always("/races/list", 200, RacePage({row}));
    http.Always("/tournament/current-race", 200, R"({"data":{}})");
    return race;
}

}  // namespace Trovenna
