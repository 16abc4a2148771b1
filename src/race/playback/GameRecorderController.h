#pragma once

#include <QSet>
#include <vector>

#include "engine/Signals.h"
#include "engine/objects/Component.h"
#include "race/playback/RaceData.h"

namespace Trovenna {
using namespace engine;

class BaseHorseController;
class GameController;
struct SocketRaceData;

/// Holds the steps that are still to be run, and leads the horses through them. A replay gives it all steps
/// at once, a live race two seconds at a time.
///
/// Steps are due by the scene's clock, not by frames: what a frame overshoots counts towards the next step,
/// so a race takes as long, and ends in the same order, at any frame rate.
class GameRecorderController : public Component {
public:
    enum class PLaySource { Server, File };

    explicit GameRecorderController(GameController& game) : m_game(game) {}

    PLaySource playSource = PLaySource::Server;  ///< File: what RaceRecording saved
    bool isSkipTo300m = false;                   ///< honoured at the next step
    Signal<> ranDry;                             ///< the last step that was there has been played

    // Filling the queue.
    void RecordUpdateFromServer(const QList<RaceStep>& steps);
    void RecordSocketUpdate(const SocketRaceData& frame);
    static RaceData SplitDataToSkip(const RaceData& data);

    // Playing it.
    void RecordPlay();
    void ClearRaceData() { raceData.steps.clear(); }
    void Stop();  ///< for good: the horses are needed for something else

    // A live race goes on while the game is in the background.
    void Pause(double timeIntroRemain);
    void Resume();

    void OnUpdate() override;

private:
    void FinishEarlierHorses(const QList<int>& positions);
    void Queue(QList<RaceStep> steps);
    void DropStepsBefore(float time);
    void Later(std::function<void()> action);

    Routine IEDoRestartProcess();
    Routine DoReplay();
    double CatchUpInterval(double late) const;
    void MoveHorses(const RaceStep& step, double late);
    void Announce(const RaceStep& next);

    GameController& m_game;
    RaceData raceData;
    QSet<float> _socketCheck;  ///< the moments that live frames have brought
    bool isFirstPack = true;
    bool isStarted = false;  ///< a step has been played
    bool m_mayPlay = false;  ///< from RecordPlay until Stop

    RoutineHandle IEDoReplay;
    double _stepInterval = 0.1;  ///< seconds
    float _time_current = 0;     ///< of the step played last
    double _timeCount = 0;       ///< real seconds that a replay has been playing

    double _time_pause = 0;
    double _time_intro_remain = 0;
    float _time_delay = 0;  ///< steps before it fell due in the background
};

}  // namespace Trovenna
