/*
 * Gathers the managers, pop-ups and scenes of racing into one Screens value: the ordinary game
 * scene, built as a non-broadcast race under a "Race" object, and then the broadcast's own entries
 * merged into it.
 */
#include "race/RaceScreens.h"

#include "kit/GameConstant.h"
#include "kit/race/WeatherController.h"
#include "race/RaceScene.h"
#include "race/broadcast/BroadcastScreens.h"
#include "race/ui/PopUpQuitRace.h"

namespace Trovenna {

namespace {

void BuildGame(Scene& scene, const Screens&) {
    scene.Add("Race", [](Object& race) { BuildRace(race, false); });
}

}  // namespace

Screens RaceScreens() {
    Screens race{.managers = {Manager<WeatherController>("WeatherController")},
                 .popups = {PopUpQuitRace::Window()},
                 .scenes = {{GameConstant::GameScene::GAME, BuildGame}}};
    return race += BroadcastScreens();
}

}  // namespace Trovenna
