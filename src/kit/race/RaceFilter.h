#pragma once

#include "api/records/RaceRecords.h"
#include "engine/data/ParameterTable.h"

namespace Trovenna {
using namespace engine;

/// What lists of races are narrowed by. Each is named as its key in the list's query.
enum class RaceFilter { search, raceClass, freeRace, region, privateRace };

/// Whether a race that a push brings belongs into the list with this query.
bool Fits(const RaceDetailData& race, const ParameterTable& query);

}  // namespace Trovenna
