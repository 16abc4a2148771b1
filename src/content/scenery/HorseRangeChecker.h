#pragma once

#include "engine/objects/Object.h"

namespace Trovenna {
using namespace engine;

/// Shows small scenery only while it is near the horses.
class HorseRangeChecker : public Component {
public:
    struct RangeObject {
        float Range = 0;  ///< metres before the leader and behind the last horse
        std::vector<Ref<Object>> Things;
    };

    std::vector<Ref<Object>> parents;  ///< their children join every group
    std::vector<RangeObject> Things;   ///< the last group of a thing decides

    void OnCreated() override;
    void OnFixedStep() override;
};

}  // namespace Trovenna
