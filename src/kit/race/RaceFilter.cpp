#include "kit/race/RaceFilter.h"

namespace Trovenna {

namespace {

std::optional<bool> SwitchIn(const ParameterTable& query, const QString& key) {
    if (!query.Contains(key)) return {};
    return query.Value(key).ToBool();
}

void Write(ParameterTable& query, const QString& key, const ParameterValue& value) {
    if (value.ToText().isEmpty())
        query.Remove(key);
    else
        query[key] = value;
}

ParameterValue ValueOf(const std::optional<bool>& choice) {
    return choice ? ParameterValue(*choice) : ParameterValue();
}

}  // namespace

RaceFilter RaceFilter::Of(const ParameterTable& query) {
    return {.search = query.Value("search").ToText(),
            .raceClass = query.Value("raceClass").ToText(),
            .freeRace = SwitchIn(query, "freeRace"),
            .region = query.Value("region").ToText(),
            .privateRace = SwitchIn(query, "privateRace")};
}

void RaceFilter::WriteTo(ParameterTable& query) const {
    Write(query, "search", search);
    Write(query, "raceClass", raceClass);
    Write(query, "freeRace", ValueOf(freeRace));
    Write(query, "region", region);
    Write(query, "privateRace", ValueOf(privateRace));
}

bool RaceFilter::Fits(const RaceDetailData& race) const {
    return race.name.contains(search, Qt::CaseInsensitive) &&
           (raceClass.isEmpty() || raceClass == race.racing_class.name) &&
           (!freeRace.value_or(false) || race.entry_fee == 0) &&
           (region.isEmpty() || region == race.course.name) &&
           privateRace.value_or(race.protected_race) == race.protected_race;
}

}  // namespace Trovenna
