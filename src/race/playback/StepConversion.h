#pragma once

#include "race/playback/RaceData.h"

// The server tells a race horse by horse; it is played moment by moment. Steps that no race can have are left
// out on the way.
namespace Trovenna {

/// Every moment of a race from `fromTime` (ms) on. Those with a horse beyond `skipDistance` are marked.
QList<RaceStep> BuildSteps(const QList<RaceHorseData>& horses, qint64 fromTime, float skipDistance);

/// The moments of a live frame that comes at `raceTime` (ms), from the steps that it has for each slot.
QList<RaceStep> ConvertLiveSteps(const QList<QList<HorseStep>>& horseSteps, double raceTime);

/// The moments of a recording; none when the text isn't one.
QList<RaceStep> ReadRecording(const QByteArray& text);

}  // namespace Trovenna
