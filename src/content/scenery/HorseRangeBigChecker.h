#pragma once

#include "engine/objects/Object.h"

namespace Trovenna {
using namespace engine;

/// Shows the large sections of the scenery as the leader comes near, and gives up those that are far behind.
class HorseRangeBigChecker : public Component {
public:
    std::vector<Ref<Object>> BuildingAreas;  ///< in the order of the track
    int maxBuilding = 0;                     ///< how many there were at first

    void OnFixedStep() override;

private:
    bool HasLost(int sections) const { return std::ssize(BuildingAreas) == maxBuilding - sections; }
    bool Show(int index);  ///< false beyond the last one
    void DestroyFirst();
};

}  // namespace Trovenna
