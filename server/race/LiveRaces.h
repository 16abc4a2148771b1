#pragma once

#include "api/records/RaceHorseRecords.h"
#include "server/Files.h"
#include "server/push/StompBroker.h"
#include "server/race/RaceRuns.h"

namespace server {

/// Shows running races to those who watch: every two seconds a frame that names the file with its steps.
class LiveRaces {
public:
    static constexpr int FrameLength = 2000;  // milliseconds of a race in one frame

    using Steps = QList<Trovenna::HorseStep>;

    LiveRaces(Races& races, RaceRuns& runs, StompBroker& broker, const Files& files);

    /// Sends the frames that were due since the last call.
    void AdvanceTo(qint64 now);

    /// The frame that ends the race. It leaves a viewer who lags the time to see the last horse finish.
    static int LastFrame(const RaceRun& run);

    /// One horse's steps between two moments of the race.
    static Steps StepsOf(const RaceRun::Runner& runner, int from, int to);

    /// The content of the file that a frame names.
    QByteArray StepFile(const Race& race, int frame);

private:
    int FrameAt(const Race& race, qint64 time);  // -1 before the first
    QByteArray Frame(const Race& race, int frame);

    Races& m_races;
    RaceRuns& m_runs;
    StompBroker& m_broker;
    const Files& m_files;
    qint64 m_now = 0;
};

}  // namespace server
