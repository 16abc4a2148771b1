/*
 * Keeps one Reading for each race id, so that fetches of different races run side by side, while a
 * repeated fetch of a race goes through the Reading it already has.
 */
#include "kit/race/RaceFetches.h"

#include "api/MainMenuApiHelper.h"

namespace Trovenna {

void RaceFetches::Fetch(int raceId, std::function<void(RaceDetailData&)> got) {
    // Finished entries go first, or the map would grow with each new race. Erasing from a std::map
    // leaves the running ones in place.
    std::erase_if(m_readings, [](const auto& entry) { return !entry.second.IsRunning(); });
    Reading& reading = m_readings.try_emplace(raceId, m_owner).first->second;
    MainMenuApiHelper::GetRaceById(raceId, reading.Into(Reading::Silent, std::move(got)));
}

void RaceFetches::Drop(int raceId) {
    if (const auto entry = m_readings.find(raceId); entry != m_readings.end()) entry->second.Drop();
}

void RaceFetches::DropAll() {
    for (auto& [raceId, reading] : m_readings) reading.Drop();
}

}  // namespace Trovenna
