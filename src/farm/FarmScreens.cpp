#include "farm/FarmScreens.h"

#include "farm/FarmingConfirmPopup.h"
#include "ui/ScreenIds.h"
#include "ui/ScreenTemplates.h"

namespace Trovenna {

Screens FarmScreens() {
    Screens screens;
    screens.popups = {
        Templates::Popup<FarmingConfirmPopup>(ScreenIds::FarmingConfirmPopup, "farm/FarmingConfirmPopup.qml"),
    };
    return screens;
}

}  // namespace Trovenna
