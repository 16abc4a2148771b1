/*
 * Derives a horse from the turn number alone, so the same turn gives the same horse; level and
 * stats follow from its class.
 */
#include "server/profile/VariedHorse.h"

namespace server {

Horse VariedHorse(int turn) {
    Horse horse{.gender = turn % 5 < 2 ? "FEMALE" : "MALE",
                .region = turn % 7 < 4 ? "TOKYO" : "SEOUL",
                .racingClass = 1 + turn * 3 % 7,
                .bloodline = 1 + (turn * 5 + turn / 12) % 12,
                .characteristic = 1 + turn % 6,
                .runType = 1 + turn % 4,
                .pattern = 1 + turn / 4 % 4};
    horse.level = 1 + (7 - horse.racingClass) * 2;
    // Turn 1 has class 4 and level 7, and its first stat is 32 + 15 + 7 = 54.
    for (std::size_t i = 0; i < horse.stats.size(); ++i)
        horse.stats[i] = 32 + (7 - horse.racingClass) * 5 + (turn * 7 + int(i) * 11) % 27;
    return horse;
}

}  // namespace server
