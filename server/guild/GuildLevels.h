#pragma once

#include <algorithm>
#include <array>

namespace server {

struct GuildLevel {
    // What it allows.
    int managers, members, horses;
    int racesOfRegion;  // only told: the races of a day are limited by region, at every level alike
    // What it brings, in percent.
    double renameDiscount, levelUpDiscount, experienceBonus, attributeBuff;
    // What it takes to reach it.
    int experience, races;
    double winRate, fee;
};

inline constexpr std::array<GuildLevel, 5> GuildLevels{{
    {1, 10, 20, 2, 0, 0, 0, 0, 0, 0, 0, 0},
    {2, 20, 40, 4, 5, 2.5, 2, 0.5, 1000, 50, 5, 200},
    {3, 30, 80, 6, 10, 5, 4, 1, 3000, 150, 8, 500},
    {4, 40, 120, 8, 15, 7.5, 6, 1.5, 8000, 400, 10, 1000},
    {5, 50, 200, 10, 25, 10, 10, 2.5, 20000, 1000, 12.5, 2500},
}};
inline constexpr int TopGuildLevel = int(GuildLevels.size());

/// From 1. The level above the top one is the top one.
constexpr const GuildLevel& GuildLevelOf(int level) {
    return GuildLevels[std::size_t(std::clamp(level, 1, TopGuildLevel) - 1)];
}

}  // namespace server
