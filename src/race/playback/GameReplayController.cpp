#include "race/playback/GameReplayController.h"

#include "content/decoration/VFX_Controller.h"
#include "race/horse/BaseHorseController.h"

namespace Trovenna {

void GameReplayController::StartRecord(const std::vector<BaseHorseController*>& field) {
    if (IsStart()) return;
    horses = field;
    time = Clock().Now();
    DoStartRecord();
}

std::optional<double> GameReplayController::Stop() {
    if (!IsStart()) return {};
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

    for (; datas.size() > 1; datas.pop_front()) {
        const double seconds = datas[1].time - datas[0].time;
        for (std::size_t i = 0; i < horses.size(); ++i) {
            const QVector3D to = datas[1].position[i];
            horses[i]->SetPosition(datas[0].position[i]);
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
