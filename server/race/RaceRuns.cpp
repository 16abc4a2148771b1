/*
 * Hands out runs by race id and computes one only when the cache lacks it; callers share the
 * result.
 */
#include "server/race/RaceRuns.h"

namespace server {

std::shared_ptr<const RaceRun> RaceRuns::Of(const Race& race) {
    if (const auto* known = m_runs.object(race.id)) return *known;
    auto run = std::make_shared<const RaceRun>(race, m_races.Entries(race.id));
    m_runs.insert(race.id, new std::shared_ptr<const RaceRun>(run));
    return run;
}

}  // namespace server
