/*
 * Shows a running horse and lights one child of vfxTarget at a time. OnStarted collects the
 * effects, prepares the horse and starts MoveHorse; OnUpdate turns keys into ChangeEffect, which
 * moves the shared index and lets ActiveEffect apply it.
 */
#include "devscenes/trials/TestVFXController.h"

#include "api/records/HorseRecords.h"
#include "engine/World.h"
#include "engine/data/Record.h"

namespace Trovenna {

void TestVFXController::OnStarted() {
    effects = vfxTarget->Children();
    if (IsLoadModel)
        Horse->LoadData(ReadRecord<HorseDetailData>(horseDetailTxt), true);
    else
        Horse->HorseView().SetActive(true);
    Horse->PlayRun();
    ActiveEffect();
    StartRoutine(MoveHorse());
}

void TestVFXController::OnUpdate() {
    const Input& input = World::Current().input;
    if (input.IsKeyPressed(Qt::Key_A)) ChangeEffect(1);
    if (input.IsKeyPressed(Qt::Key_D)) ChangeEffect(-1);
}

void TestVFXController::ActiveEffect() {
    if (effects.empty()) return;
    for (Object* effect : effects) effect->SetActive(effect == effects[_index_Efffect]);
    txtCurrentEffect.SetText(effects[_index_Efffect]->Name());
}

void TestVFXController::ChangeEffect(int step) {
    const int count = int(effects.size()), wanted = _index_Efffect + step;
    // With four effects, a step on from 3 gives 4 and wraps to 0.
    _index_Efffect = wanted <= 0 ? count - 1 : wanted >= count ? 0 : wanted;
    ActiveEffect();
}

Routine TestVFXController::MoveHorse() {
    co_await Wait::Seconds(3);
    // Checked again after each wait, so the routine ends once the reference is empty. The step is
    // per frame, not per second.
    while (HorseObject) {
        HorseObject->SetWorldPosition(HorseObject->WorldPosition() + QVector3D(0, 0, 0.1f));
        co_await Wait::Frame();
    }
}

}  // namespace Trovenna
