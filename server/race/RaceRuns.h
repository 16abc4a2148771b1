#pragma once

#include <QCache>
#include <memory>

#include "server/race/RaceRun.h"

namespace server {

/// Keeps the races that somebody looks at worked out.
class RaceRuns {
public:
    explicit RaceRuns(Races& races) : m_races(races) {}

    std::shared_ptr<const RaceRun> Of(const Race& race);
    void Forget() { m_runs.clear(); }  // when races that it knows weren't kept

private:
    Races& m_races;
    QCache<int, std::shared_ptr<const RaceRun>> m_runs{16};
};

}  // namespace server
