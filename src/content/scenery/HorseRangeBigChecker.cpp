/*
 * Moves a window of visible sections along the track, driven by the leader's distance in each
 * fixed step.
 */
#include "content/scenery/HorseRangeBigChecker.h"

#include "base/Broadcast.h"
#include "content/scenery/FieldOfHorses.h"

namespace Trovenna {

void HorseRangeBigChecker::OnFixedStep() {
    const float leader = FieldOfHorses::Around(Owner()).y();
    const bool keepsAll = Broadcast::IsRunning();

    if (leader >= 190 && HasLost(0) && !Show(1)) return;
    if (leader >= 850 && !keepsAll && HasLost(0)) DestroyFirst();
    // Indices shift when the front section goes: the third is 2 at first, then 1. Once two of four
    // are gone, Show(2) fails and ends the step before another is destroyed.
    if (leader < 1000 || !Show(!keepsAll && HasLost(1) ? 1 : 2)) return;
    if (leader <= 1800) return;
    if (keepsAll)
        BuildingAreas.front()->SetActive(false);
    else
        DestroyFirst();
    Show(!keepsAll && HasLost(2) ? 1 : 3);
}

bool HorseRangeBigChecker::Show(int index) {
    if (index >= std::ssize(BuildingAreas)) return false;
    BuildingAreas[index]->SetActive(true);
    return true;
}

void HorseRangeBigChecker::DestroyFirst() {
    BuildingAreas.front()->Destroy();
    BuildingAreas.erase(BuildingAreas.begin());
}

}  // namespace Trovenna
