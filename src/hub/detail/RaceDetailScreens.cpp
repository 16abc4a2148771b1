/*
 * Builds the table of screens for a race's window and what opens from it, pairing each screen id
 * with a controller class and a QML file. The race window is entered twice under one id, as a menu
 * screen and as a popup.
 */
#include "hub/detail/RaceDetailScreens.h"

#include "hub/detail/HorseDetailElement.h"
#include "hub/detail/MainMenuRaceDetailWindow.h"
#include "hub/detail/MainMenuSelectHorseWindow.h"
#include "hub/detail/RacePassword.h"
#include "hub/detail/RaceRewardInfoPopup.h"
#include "ui/ScreenTemplates.h"

namespace Trovenna {
namespace {

// Shared by both entries of the race window, so they can't drift apart in looks.
constexpr char DetailLooks[] = "hub/detail/MainMenuRaceDetailWindow.qml";

}  // namespace

Screens RaceDetailScreens() {
    Screens screens;
    screens.menuScreens = {
        Templates::Window<MainMenuRaceDetailWindow>(ScreenIds::MainMenuRaceDetailWindow, DetailLooks),
        Templates::Window<MainMenuSelectHorseWindow>(ScreenIds::MainMenuSelectHorseWindow,
                                                     "hub/detail/MainMenuSelectHorseWindow.qml"),
    };
    // The popup entry differs from the menu one by its setup function, which marks the window as
    // insistent.
    screens.popups = {
        Templates::Window<MainMenuRaceDetailWindow>(
            ScreenIds::MainMenuRaceDetailWindow, DetailLooks,
            [](MainMenuRaceDetailWindow& window) { window.isInsistent = true; }),
        Templates::InsistentPopup<HorseDetailElement>(ScreenIds::HorseViewPopUp,
                                                      "hub/detail/HorseViewPopUp.qml"),
        Templates::InsistentPopup<RaceRewardInfoPopup>(ScreenIds::RaceRewardInfoPopup,
                                                       "hub/detail/RaceRewardInfoPopup.qml"),
        Templates::Popup<RacePassword>(ScreenIds::RacePassword, "hub/detail/RacePassword.qml"),
    };
    return screens;
}

}  // namespace Trovenna
