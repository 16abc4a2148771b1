#pragma once

#include "support/SampleHorse.h"
#include "support/SampleRace.h"

namespace Trovenna {

/// Race 4, in Tokyo for a fee of 20, with horses of other players in so many of its twelve gates. The third
/// gate is taken last. In a race that is over they finish from the outside in.
inline RaceDetailData SampleGates(const QString& status, int horses) {
    RaceDetailData race = DetailOf(SampleRaceRow(4, status));
    race.start_type = "DEFAULT";
    race.min_gate = 4;
    race.registered = horses;
    race.total_prize = 240;
    race.race_prizes = {{1, 150}, {2, 60.5}, {3, 29.5}};
    race.weather.name = "CLEAR";
    race.gates.resize(race.max_gate);
    for (int number = 1; number <= horses; ++number) {
        const HorseDetailData sample = SampleHorse(number);
        Gate& gate = race.gates[number < 3 ? number - 1 : number < race.max_gate ? number : 2];
        gate.horse = {.id = 100 + number,
                      .user = {20 + number, "Rival " + QString::number(number), number % 2 ? "HAN" : ""},
                      .name = sample.name,
                      .sub_avatar = sample.sub_avatar,
                      .gender = sample.gender,
                      .region = sample.region,
                      .bloodline = sample.bloodline,
                      .career = sample.career};
        if (status != "RESULT") continue;
        gate.race_position = horses + 1 - number;
        gate.experience_received = 5 * number;
    }
    return race;
}

/// The server's answer with the player's horses from one number to another, out of 25.
inline QByteArray HorsePage(int first, int last, int page = 1) {
    HorseDetailListData list{.limit = 10, .page = page, .total = 25, .total_page = 3};
    for (int number = first; number <= last; ++number) list.records << SampleHorse(number);
    return WriteRecord(HorseDetailListDataResponse{200, list});
}

}  // namespace Trovenna
