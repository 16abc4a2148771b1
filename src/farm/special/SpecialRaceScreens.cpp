/*
 * Builds the entries for the three tournament windows, tying each window class to its screen id
 * and the QML file of its layout.
 */
#include "farm/special/SpecialRaceScreens.h"

#include "farm/special/SpecialRaceHorseDetailWindow.h"
#include "farm/special/SpecialRaceSelectHorseWindow.h"
#include "farm/special/SpecialRaceWindow.h"
#include "ui/ScreenTemplates.h"

namespace Trovenna {

Screens SpecialRaceScreens() {
    Screens screens;
    // Closing goes by these ids, as in SpecialRaceHorseDetailWindow::OnClickBack, so an id changed
    // here has to change there too.
    screens.menuScreens = {
        Templates::Window<SpecialRaceWindow>(ScreenIds::SpecialRaceWindow,
                                             "farm/special/SpecialRaceWindow.qml"),
        Templates::Window<SpecialRaceHorseDetailWindow>(ScreenIds::SpecialRaceHorseDetailWindow,
                                                        "farm/special/SpecialRaceHorseDetailWindow.qml"),
        Templates::Window<SpecialRaceSelectHorseWindow>(ScreenIds::SpecialRaceSelectHorseWindow,
                                                        "farm/special/SpecialRaceSelectHorseWindow.qml"),
    };
    return screens;
}

}  // namespace Trovenna
