#pragma once

#include "api/records/RaceHorseRecords.h"

namespace Trovenna {

/// What the server tells every few seconds of a race that is running.
struct SocketRaceData {
    int frame = -1;  ///< counts up; below 0 it is no live frame
    int currentTime = -1;
    QList<QList<HorseStep>> horseSteps;  ///< for each horse; they come in a file of their own
    QList<int> positions;                ///< for each horse: its finishing place, below 0 until then
    bool lastFrame = false;
    QString horseStepsUrl;
};

}  // namespace Trovenna
