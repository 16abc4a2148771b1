#pragma once

#include "race/horse/BaseHorseController.h"

namespace Trovenna {

/// Shows one horse galloping in slow motion.
class HomeController : public Component {
public:
    Ref<BaseHorseController> Horse;
    QList<HorseData> HorseDatas;

    void NextScene();

    void OnStarted() override;
};

}  // namespace Trovenna
