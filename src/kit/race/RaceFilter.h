#pragma once

#include <optional>

#include "api/records/RaceRecords.h"
#include "engine/data/ParameterTable.h"

namespace Trovenna {
using namespace engine;

/// What a list of races is narrowed by. Each filter is a key of the list's query, and a test for the races
/// that pushes bring. What is left out narrows nothing.
struct RaceFilter {
    QString search;                   ///< part of the race's name
    QString raceClass;                ///< as the server names it
    std::optional<bool> freeRace;     ///< true: without an entry fee; false is sent, and lets all through
    QString region;                   ///< "TOKYO" or "SEOUL"
    std::optional<bool> privateRace;  ///< with a password, or without

    static RaceFilter Of(const ParameterTable& query);
    /// The other keys stay.
    void WriteTo(ParameterTable& query) const;
    bool Fits(const RaceDetailData& race) const;
};

}  // namespace Trovenna
