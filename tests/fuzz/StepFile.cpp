#include <cmath>

#include "Fuzz.h"
#include "engine/data/Record.h"
#include "race/playback/StepConversion.h"

using namespace Trovenna;

/// Whatever kind of step file a text is taken for, the horses are sent only to places on a track.
void Feed(const QByteArray& text) {
    const QList<RaceStep> steps = BuildSteps(engine::ReadRecord<RaceResData>(text).horses, 0, 900) +
                                  ConvertLiveSteps(engine::ReadRecord<QList<QList<HorseStep>>>(text), 60000) +
                                  ReadRecording(text);
    for (const RaceStep& step : steps) {
        REQUIRE(step.time >= 0 && step.time < 1e7);
        for (const auto& horse : step.horses) REQUIRE(!horse || std::abs(horse->x) < 1e6);
    }
}
