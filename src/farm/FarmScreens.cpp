/*
 * Gathers the popups of farming into one list: the confirm popup first, then what lending and the
 * special races add to it.
 */
#include "farm/FarmScreens.h"

#include "farm/FarmingConfirmPopup.h"
#include "farm/lending/LendingScreens.h"
#include "farm/special/SpecialRaceScreens.h"
#include "ui/ScreenTemplates.h"

namespace Trovenna {

Screens FarmScreens() {
    Screens screens;
    screens.popups = {
        Templates::Popup<FarmingConfirmPopup>(ScreenIds::FarmingConfirmPopup, "farm/FarmingConfirmPopup.qml"),
    };
    screens += LendingScreens();
    screens += SpecialRaceScreens();
    return screens;
}

}  // namespace Trovenna
