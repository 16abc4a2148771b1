#pragma once

#include <QSet>
#include <optional>
#include <vector>

#include "engine/Signals.h"
#include "engine/objects/Component.h"
#include "race/playback/RaceData.h"

namespace Trovenna {
using namespace engine;

class BaseHorseController;
struct SocketRaceData;

/// Holds the steps that are still to be run, and leads the horses through them. A replay gives it all steps
/// at once, a live race two seconds at a time.
///
/// Steps are due by the scene's clock, not by frames: what a frame overshoots counts towards the next step,
/// so a race takes as long, and ends in the same order, at any frame rate.
///
/// It knows only the horses. What the steps and frames mean for the race it reports, and the scene decides.
class GameRecorderController : public Component {
public:
    enum class PLaySource { Server, File };

    explicit GameRecorderController(const std::vector<BaseHorseController*>& horses) : m_horses(horses) {}

    PLaySource playSource = PLaySource::Server;  ///< File: what RaceRecording saved
    bool isSkipTo300m = false;                   ///< honoured at the next step

    // What a live frame tells.
    Signal<> raceRuns;            ///< a frame has come although no step was played yet
    Signal<int> finishedEarlier;  ///< the horse in this slot was over the line before the viewer came
    Signal<> finishHasBegun;
    Signal<> lastFrameCame;  ///< no more steps will come, but some may still be played

    // What has been played.
    Signal<float> stepPlayed;  ///< with the race's time in milliseconds
    Signal<> ranDry;           ///< the last step that was there

    // Filling the queue.
    void RecordUpdateFromServer(const QList<RaceStep>& steps);
    /// Steps beyond `raceTime` (ms) by more than the frame is long aren't of this race.
    void RecordSocketUpdate(const SocketRaceData& frame, double raceTime);
    static RaceData SplitDataToSkip(const RaceData& data);

    // Playing it.
    void RecordPlay(bool isReplay);  ///< a replay keeps up with the clock on the wall
    void ClearRaceData() { raceData.steps.clear(); }
    void Stop();  ///< for good: the horses are needed for something else
    bool HasPlayed() const { return isStarted; }
    bool HasSteps() const { return IEDoReplay.IsRunning() || !raceData.steps.isEmpty(); }

    // A live race goes on while the game is in the background.
    void Pause(double timeIntroRemain);
    void Resume();  ///< without a pause before it, does nothing: the race was loaded in the background

    void OnUpdate() override;

private:
    void FinishEarlierHorses(const QList<int>& positions);
    void Queue(QList<RaceStep> steps);
    void DropStepsBefore(float time);
    void Later(std::function<void()> action);

    Routine IEDoRestartProcess();
    Routine DoReplay();
    double CatchUpInterval(double late) const;
    bool IsFinishNear() const;
    void MoveHorses(const RaceStep& step, double late);
    void Announce(const RaceStep& next);

    const std::vector<BaseHorseController*>& m_horses;  ///< one for each slot
    RaceData raceData;
    QSet<float> _socketCheck;  ///< the moments that live frames have brought
    bool isFirstPack = true;
    bool isStarted = false;  ///< a step has been played
    bool m_mayPlay = false;  ///< from RecordPlay until Stop
    bool m_isReplay = false;

    RoutineHandle IEDoReplay;
    double _stepInterval = 0.1;  ///< seconds
    float _time_current = 0;     ///< of the step played last
    double _timeCount = 0;       ///< real seconds that a replay has been playing

    std::optional<double> _time_pause;  ///< none after the return
    double _time_intro_remain = 0;
    float _time_delay = 0;  ///< steps before it fell due in the background
};

}  // namespace Trovenna
