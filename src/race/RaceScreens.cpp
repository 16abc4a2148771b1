#include "race/RaceScreens.h"

#include "base/Broadcast.h"
#include "kit/GameConstant.h"
#include "kit/race/WeatherController.h"
#include "race/RaceScene.h"
#include "race/ui/PopUpQuitRace.h"

namespace Trovenna {

namespace {

void BuildGame(Scene& scene, const Screens&) {
    scene.Add("Race", [](Object& race) { BuildRace(race, false); });
}

void BuildGameStreaming(Scene& scene, const Screens&) {
    scene.Add("Broadcast").Add<Broadcast>(Broadcast::InMenu);
}

}  // namespace

Screens RaceScreens() {
    return {.managers = {Manager<WeatherController>("WeatherController")},
            .popups = {PopUpQuitRace::Window()},
            .scenes = {{GameConstant::GameScene::GAME, BuildGame}, {"GameStreaming", BuildGameStreaming}}};
}

}  // namespace Trovenna
