/*
 * Lists the profile windows and popups as templates and builds the Profile scene. BuildProfile is
 * handed over as a function beside the scene's name. In that scene the paddock supplies the horse
 * and the window supplies the panels, and ProfileController is given both.
 */
#include "profile/ProfileScreens.h"

#include "economy/items/ItemController.h"
#include "engine/View.h"
#include "profile/care/ChangeHorseNamePopUp.h"
#include "profile/care/ExpPopup.h"
#include "profile/care/ResetHorseStatsPointPopup.h"
#include "profile/history/RaceHistoryWindow.h"
#include "profile/history/RaceNewRecordsInfoPopup.h"
#include "profile/horse/MainMenuUserProfileWindow.h"
#include "profile/horse/MyHorseInfoWindow.h"
#include "profile/horse/ProfileController.h"
#include "profile/player/YourProfileWindow.h"
#include "race/horse/Paddock.h"
#include "ui/ScreenIds.h"
#include "ui/ScreenTemplates.h"

namespace Trovenna {

namespace {

/// The camera stands still and the horse turns, between the window's panels.
void FrameHorse(Paddock& paddock) {
    paddock.orbit._distanceFromTarget = 6.9f;
    paddock.orbit.aimAbove = ProfileController::Middle;
    // The distance and the aim are set before this call, and the orbit is disabled only after it,
    // so the camera keeps this view.
    paddock.orbit.KeepUp();
    paddock.orbit.SetEnabled(false);
}

void BuildProfile(Scene& scene, const Screens&) {
    Paddock& paddock = Paddock::Build(scene.Add("Scenery"));
    FrameHorse(paddock);
    scene.Add("ItemController").Add<ItemController>();
    Object& window = scene.Add(ScreenIds::MainMenuUserProfileWindow, [](Object& object) {
        // Inactive before the view and the window join it, so neither starts on an active object.
        object.SetActive(false);
        object.Add<View>("profile/horse/MainMenuUserProfileWindow.qml");
        object.Add<MainMenuUserProfileWindow>();
    });
    // Comes last because it takes the window and the paddock's horse, which must exist by now.
    scene.Add("ProfileController")
        .Add<ProfileController>(*window.Get<MainMenuUserProfileWindow>(), paddock.horse);
}

}  // namespace

Screens ProfileScreens() {
    using namespace Templates;
    // Made once because both lists below hold it: the race history is offered among the popups and
    // among the menu screens.
    const Template history =
        Window<RaceHistoryWindow>(ScreenIds::RaceHistoryWindow, "profile/history/RaceHistoryWindow.qml");
    Screens screens;
    screens.popups = {
        history,
        Popup<RaceNewRecordsInfoPopup>(ScreenIds::RaceNewRecordsInfoPopup,
                                       "profile/history/RaceNewRecordsInfoPopup.qml"),
        Popup<ExpPopup>(ScreenIds::ExpPopup, "profile/care/ExpPopup.qml"),
        Popup<ChangeHorseNamePopUp>(ScreenIds::ChangeHorseNamePopUp, "profile/care/ChangeHorseNamePopUp.qml"),
        Popup<ResetHorseStatsPointPopup>(ScreenIds::ResetHorseStatsPointPopup,
                                         "profile/care/ResetHorseStatsPointPopup.qml"),
    };
    screens.menuScreens = {
        history,
        Window<YourProfileWindow>(ScreenIds::YourProfileWindow, "profile/player/YourProfileWindow.qml"),
        Window<MyHorseInfoWindow>(ScreenIds::MyHorseInfoWindow, "profile/horse/MyHorseInfoWindow.qml"),
    };
    screens.scenes = {{"Profile", BuildProfile}};
    return screens;
}

}  // namespace Trovenna
