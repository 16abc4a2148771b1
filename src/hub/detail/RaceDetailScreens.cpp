#include "hub/detail/RaceDetailScreens.h"

#include "hub/detail/HorseDetailElement.h"
#include "hub/detail/MainMenuRaceDetailWindow.h"
#include "hub/detail/MainMenuSelectHorseWindow.h"
#include "hub/detail/RacePassword.h"
#include "hub/detail/RaceRewardInfoPopup.h"
#include "ui/ScreenTemplates.h"

namespace Trovenna {
namespace {

constexpr char DetailLooks[] = "hub/detail/MainMenuRaceDetailWindow.qml";

/// A popup that stays open under the messages and popups that it leads to.
template <class T>
Template Staying(const QString& id, const QString& looks) {
    return Templates::Popup<T>(id, looks, [](T& popup) { popup.isInsistent = true; });
}

}  // namespace

Screens RaceDetailScreens() {
    Screens screens;
    screens.menuScreens = {
        Templates::Window<MainMenuRaceDetailWindow>(ScreenIds::MainMenuRaceDetailWindow, DetailLooks),
        Templates::Window<MainMenuSelectHorseWindow>(ScreenIds::MainMenuSelectHorseWindow,
                                                     "hub/detail/MainMenuSelectHorseWindow.qml"),
    };
    screens.popups = {
        Templates::Window<MainMenuRaceDetailWindow>(
            ScreenIds::MainMenuRaceDetailWindow, DetailLooks,
            [](MainMenuRaceDetailWindow& window) { window.isInsistent = true; }),
        Staying<HorseDetailElement>(ScreenIds::HorseViewPopUp, "hub/detail/HorseViewPopUp.qml"),
        Staying<RaceRewardInfoPopup>(ScreenIds::RaceRewardInfoPopup, "hub/detail/RaceRewardInfoPopup.qml"),
        Templates::Popup<RacePassword>(ScreenIds::RacePassword, "hub/detail/RacePassword.qml"),
    };
    return screens;
}

}  // namespace Trovenna
