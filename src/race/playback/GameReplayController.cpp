/*
 * Keeps timed snapshots of the field's positions in a queue and later moves the horses through
 * them again at the recorded pace. StartRecord takes the first snapshot, OnLateUpdate adds more
 * and Stop takes the last. A replay uses the queue up from the front, so a recording can be shown
 * once. A filled horse list counts as started; Forget empties it, and StartRecord works again.
 */
#include "race/playback/GameReplayController.h"

#include "content/decoration/VFX_Controller.h"
#include "race/horse/BaseHorseController.h"

namespace Trovenna {

void GameReplayController::StartRecord(const std::vector<BaseHorseController*>& field) {
    if (IsStart()) return;
    horses = field;
    time = Clock().Now();
    m_isRecording = true;
    DoStartRecord();
}

void GameReplayController::Forget() {
    m_isRecording = false;
    horses.clear();
    datas.clear();
}

/// On one straight way from the first place to the last, horses would cross the line in another order.
void GameReplayController::OnLateUpdate() {
    constexpr double Pause = 0.1;  // seconds
    // StartRecord raises the flag and takes a snapshot in one call, so back() has an element here.
    if (m_isRecording && Clock().Now() >= datas.back().time + Pause) DoStartRecord();
}

std::optional<double> GameReplayController::Stop() {
    if (!IsStart()) return {};
    m_isRecording = false;
    DoStartRecord();
    return Clock().Now() - time;
}

void GameReplayController::DoStartRecord() {
    HorseRecordData& snapshot = datas.emplace_back();
    snapshot.time = Clock().Now();
    for (const BaseHorseController* horse : horses) snapshot.position.push_back(horse->Position());
}

Routine GameReplayController::DoReplayRecord() {
    if (!IsStart()) co_return;
    for (BaseHorseController* horse : horses) {
        horse->StopAll();
        horse->Run();
    }
    Signals::Get<VFXControlSignal>().Dispatch(false);  // no trail may follow the jump back

    for (std::size_t i = 0; i < horses.size(); ++i) horses[i]->SetPosition(datas[0].position[i]);
    // The delay turns recorded times into present ones: with a first snapshot at 50 s and a replay
    // from 60 s, the place of 50.1 s is due at 60.1 s. A late wake-up shortens the next leg, so
    // lateness doesn't add up.
    for (const double delay = Clock().Now() - datas[0].time; datas.size() > 1; datas.pop_front()) {
        const double seconds = datas[1].time + delay - Clock().Now();
        for (std::size_t i = 0; i < horses.size(); ++i) {
            const QVector3D to = datas[1].position[i];
            horses[i]->ManualMove(to.x(), to.y(), to.z(), seconds);
        }
        Signals::Get<VFXControlSignal>().Dispatch(true);
        co_await Wait::Seconds(seconds);
    }
}

void GameReplayController::ForceStop() {
    StopAllRoutines();
    for (BaseHorseController* horse : horses) {
        horse->SetAnimSpeed(0);
        horse->Idle(false, 0);
    }
}

}  // namespace Trovenna
