#include "race/RaceScreens.h"

#include "base/Broadcast.h"
#include "engine/View.h"
#include "race/TrainingRun.h"
#include "race/scene/GameController.h"

namespace Trovenna {

namespace {

void BuildGame(Scene& scene, const Screens&) {
    scene.Add("GameController").Add<GameController>();
    scene.Add("TrainingRun", [](Object& run) {
        run.Add<View>("race/TrainingRun.qml");
        run.Add<TrainingRun>();
    });
}

}  // namespace

Screens RaceScreens() {
    return {.scenes = {{"Game", BuildGame}, {"GameStreaming", [](Scene& scene, const Screens&) {
                                                 scene.Add("Broadcast").Add<Broadcast>(Broadcast::InMenu);
                                             }}}};
}

}  // namespace Trovenna
