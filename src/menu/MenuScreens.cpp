#include "menu/MenuScreens.h"

#include "engine/View.h"
#include "menu/PlayerPanel.h"
#include "menu/RaceBoard.h"

namespace Trovenna {

namespace {

void BuildMainMenu(Scene& scene, const Screens&) {
    scene.Add("Player", [](Object& panel) {
        panel.Add<View>("menu/PlayerPanel.qml");
        panel.Add<PlayerPanel>();
    });
    scene.Add("Races", [](Object& board) {
        board.Add<View>("menu/RaceBoard.qml");
        board.Add<RaceBoard>();
    });
}

}  // namespace

Screens MenuScreens() {
    return {.scenes = {{"MainMenu", BuildMainMenu}}};
}

}  // namespace Trovenna
