/*
 * Describes the main menu for the game: the home panel, with the top bar handler on the same
 * object, and the function that builds the home scene.
 */
#include "menu/MenuScreens.h"

#include "kit/GameConstant.h"
#include "menu/MainMenuStreamPanel.h"
#include "menu/MainMenuTopBarHandler.h"
#include "menu/MainMenuUIController.h"
#include "ui/ScreenTemplates.h"
#include "ui/Templates.h"

namespace Trovenna {

namespace {

void BuildMainMenu(Scene& scene, const Screens& all) {
    // The listed objects go in before the controller, whose frame is given the whole list of menu
    // screens, not just the home panel.
    for (const Template& object : all.menuObjects) scene.Add(object.name, object.build);
    scene.Add("MainMenuUIController", [&](Object& menu) {
        menu.Add<View>("menu/MenuBackdrop.qml");
        menu.Add<MainMenuUIController>(UISettings{Templates::Frame(), all.menuScreens});
    });
}

}  // namespace

Screens MenuScreens() {
    return {.menuScreens = {Templates::Panel<MainMenuStreamPanel>(
                ScreenIds::MainMenuStreamPanel, "menu/MainMenuStreamPanel.qml",
                [](MainMenuStreamPanel& home) { home.Owner().Add<MainMenuTopBarHandler>(); })},
            .scenes = {{GameConstant::GameScene::HOME, BuildMainMenu}}};
}

}  // namespace Trovenna
