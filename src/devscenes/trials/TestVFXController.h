#pragma once

#include "engine/controls/Text.h"
#include "race/horse/BaseHorseController.h"

namespace Trovenna {

/// Runs one horse with one effect at a time; A and D change the effect.
class TestVFXController : public Component {
public:
    bool IsLoadModel = false;   ///< otherwise the horse keeps the look that the scene gave it
    QByteArray horseDetailTxt;  ///< a HorseDetailData
    Ref<Transform> HorseObject;
    Ref<BaseHorseController> Horse;
    Ref<Object> vfxTarget;  ///< its children are the effects

    void ActiveEffect();
    void ChangeEffect(int step);  ///< on the way back it passes over the first one
    void ChangeAnim() { Horse->PlayRun(); }

    void OnStarted() override;
    void OnUpdate() override;

private:
    Routine MoveHorse();

    Text txtCurrentEffect{this, "txtCurrentEffect"};
    std::vector<Object*> effects;
    int _index_Efffect = 0;
};

}  // namespace Trovenna
