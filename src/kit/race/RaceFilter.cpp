/*
 * Tests a race against a list's query on the client. Each entry of the query is matched to a
 * filter by its key, and the race must pass all of them, so an empty query accepts any race.
 */
#include "kit/race/RaceFilter.h"

namespace Trovenna {

namespace {

bool Fits(const RaceDetailData& race, RaceFilter filter, const ParameterValue& chosen) {
    switch (filter) {
        case RaceFilter::search:
            return race.name.contains(chosen.ToText(), Qt::CaseInsensitive);
        case RaceFilter::raceClass:
            return race.racing_class.name == chosen.ToText();
        case RaceFilter::freeRace:  // false is sent, and lets all through
            return !chosen.ToBool() || race.entry_fee == 0;
        case RaceFilter::region:
            return race.course.name == chosen.ToText();
        case RaceFilter::privateRace:
            return race.protected_race == chosen.ToBool();
    }
    return true;
}

}  // namespace

bool Fits(const RaceDetailData& race, const ParameterTable& query) {
    return std::ranges::all_of(query, [&](const ParameterTable::Entry& entry) {
        const auto filter = EnumFromName<RaceFilter>(entry.first);
        // Keys that name no filter are passed over, recognised by the enum value not turning back
        // into the key. So is a filter with an empty value: region "" excludes nothing.
        const bool isFilter = EnumName(filter) == entry.first && !entry.second.ToText().isEmpty();
        return !isFilter || Fits(race, filter, entry.second);
    });
}

}  // namespace Trovenna
