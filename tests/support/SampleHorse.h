/*
 * Builds horse records from nothing but a number, so the same number gives the same horse in every
 * test. Name, picture, bloodline, gender, region and class repeat in cycles of different lengths,
 * while the other plain fields stay fixed.
 */
#pragma once

#include "api/records/HorseRecords.h"

namespace Trovenna {

/// Where the gallery serves the pictures of assets/pictures.
inline QString PictureAddress(const QString& path) {
    return "https://pictures.example/" + path;
}

/// A horse of player 7 with something in every field. Each number gives another one.
inline HorseDetailData SampleHorse(int number = 1) {
    // Numbers start at 1, since 0 would ask for index -1. The six names repeat, so horse 7 is a
    // Blue Comet like horse 1, but with picture 7.
    static const QStringList names{"Blue Comet", "Sakura Dancer",  "Thunder Over The Long Valley",
                                   "한라산",     "Midnight Ember", "Paper Moon"};
    HorseDetailData horse;
    horse.id = horse.token_id = number;
    horse.active = true;
    horse.name = names[(number - 1) % names.size()];
    horse.avatar = horse.sub_avatar =
        PictureAddress(QString("horses/horse_%1.png").arg((number - 1) % 8 + 1));
    horse.bloodline = {.id = (number - 1) % 12 + 1,
                       .name = "Hoshi",
                       .type = "Genesis",
                       .color_code = "#8A4B22",
                       .color = "Bay"};
    // The counts agree: 3 + 2 + 1 places make the 6 wins, and 6 wins with 6 losses make 12 races.
    horse.career = {.total_number_of_races = 12,
                    .win_count = 6,
                    .lose_count = 6,
                    .first_count = 3,
                    .second_count = 2,
                    .third_count = 1};
    horse.last_races_position = {1, 4, 2, 3, 7};
    horse.level = {.level = 7, .max_level = 30};
    horse.current_energy = 3;
    horse.max_energy = 5;
    horse.characteristic = horse.characteristic_display = "char_01";
    horse.run_type = horse.run_type_code = "rt_01";
    horse.gender = number % 2 ? "MALE" : "FEMALE";
    horse.region = number % 3 ? "TOKYO" : "SEOUL";
    horse.racing_class = QString("Class %1").arg((number + 1) % 7 + 1);
    horse.own_status = "OWNER";
    horse.user = {.id = 7, .name = "Ana"};
    // Runs on through both loops, so abilities take 1 to 5 and stats 6 to 11. IQ gets 8, hence the
    // value 64 and the letters at index 0, "B+".
    int id = 0;
    for (const char* ability : {"SHORT", "MEDIUM", "LONG", "DIRT", "TURF"}) {
        ++id;
        horse.list_horse_ability.append({.id = id, .level = id % 4, .name_en = ability});
    }
    for (const char* stat : {"SPEED", "STAMINA", "IQ", "SPIRIT", "MUSCLE", "AGILITY"}) {
        ++id;
        horse.list_horse_stats.append({stat, 30, id * 8, QStringList{"B+", "S", "A", "C"}[id % 4]});
    }
    return horse;
}

}  // namespace Trovenna
