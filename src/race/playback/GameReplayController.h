#pragma once

#include <QVector3D>
#include <deque>
#include <optional>
#include <vector>

#include "engine/objects/Component.h"

namespace Trovenna {
using namespace engine;

class BaseHorseController;

/// Where all horses were at one time.
struct HorseRecordData {
    double time = 0;  ///< game time
    std::vector<QVector3D> position;
};

/// Shows the finish once more: it remembers where the horses were from just before the line on, and lets them
/// run from place to place again.
class GameReplayController : public Component {
public:
    /// Takes the first snapshot; later calls do nothing.
    void StartRecord(const std::vector<BaseHorseController*>& field);
    bool IsStart() const { return !horses.empty(); }
    void Forget();  ///< what has been recorded so far

    /// Takes the last snapshot and gives the seconds since the first; none when there was no first.
    std::optional<double> Stop();

    void ReplayRecord() { StartRoutine(DoReplayRecord()); }
    void ForceStop();

    void OnLateUpdate() override;

private:
    void DoStartRecord();
    Routine DoReplayRecord();

    std::vector<BaseHorseController*> horses;
    std::deque<HorseRecordData> datas;
    double time = 0;  ///< of the first snapshot
    bool m_isRecording = false;
};

}  // namespace Trovenna
