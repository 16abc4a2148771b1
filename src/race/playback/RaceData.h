#pragma once

#include <QList>
#include <optional>

#include "api/records/RaceHorseRecords.h"

// A race as it is played back: moment by moment, each with the places that the horses run to.
namespace Trovenna {

enum class EffectType { MAX_SPEED, FINISH };

/// One horse at one moment.
struct HorseRaceStep {
    QString phase;
    float x = 0;  // metres down the track
    float speed = 0;
    float a = 0;
    HorseStep stepData;       // as the server sent it
    QList<int> activeEffect;  // numbers of EffectType, in recordings only
    QList<int> disactiveEffect;
};

/// One moment, 100 ms after the one before it.
struct RaceStep {
    static constexpr int Length = 100;  // ms

    float time = 0;                              // ms since the gates opened
    bool isSkip = false;                         // the skip button may jump here
    QList<std::optional<HorseRaceStep>> horses;  // by slot; none for a horse that has no step now
};

struct RaceData {
    QList<RaceStep> steps;  // the next one first
};

}  // namespace Trovenna
