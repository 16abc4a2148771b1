#pragma once

#include <QList>

#include "server/race/Races.h"

namespace server {

/// A race as it is run, worked out whole from the race's seed and its entries: the same ones give the same
/// race.
class RaceRun {
public:
    static constexpr int StepLength = 100;  // milliseconds

    struct Step {
        float distance = 0;  // from the start line, in metres
        float speed = 0;     // metres a second
        float acceleration = 0;
        float energy = 0;  // what is left, 1 to 0
        bool spurt = false;
    };
    struct Runner {
        Entry entry;  // with place and time
        float topSpeed = 0;
        QList<Step> steps;  // until the last horse has run out behind the finish line
    };

    RaceRun(const Race& race, const QList<Entry>& entries);

    const QList<Runner>& Runners() const { return m_runners; }  // in the order of their gates
    // Milliseconds since the gates opened.
    int LastFinish() const;
    int Duration() const;  // until the last horse has run out

private:
    QList<Runner> m_runners;
};

}  // namespace server
