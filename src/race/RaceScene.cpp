/*
 * Assembles a race below one root. The 3D stage and the panels come first because the game
 * controller takes references to both; the tools come last because they take the controller.
 */
#include "race/RaceScene.h"

#include "engine/View.h"
#include "race/RaceStage.h"
#include "race/playback/GameRecorderController.h"
#include "race/scene/RaceTools.h"
#include "race/ui/UIIngameController.h"
#include "realtime/MessageNotificationPanel.h"
#include "realtime/StompWebSocketManager.h"

namespace Trovenna {

RaceOptions RaceOptions::chosen;

GameController& BuildRace(Object& root, bool isStreaming) {
    // A broadcast takes the defaults, so neither the tools nor a recording chosen at the start
    // reaches it.
    const RaceOptions options = isStreaming ? RaceOptions() : RaceOptions::chosen;
    RaceStage& stage = RaceStage::Build(root);
    UIIngameController& panels = UIIngameController::AddTo(root);

    // Set inside the lambda, so AddChild has to run it before returning: the tools and the return
    // value dereference it.
    GameController* game = nullptr;
    root.AddChild("GameController", [&](Object& object) {
        game = &GameController::AddTo(object, stage, panels);
        game->isStreaming = isStreaming;
        if (options.playRecording)
            game->gameRecorderController->playSource = GameRecorderController::PLaySource::File;
        object.Add<StompWebSocketManager>();
        // Where the news banner usually runs, the horses do.
        if (!isStreaming || game->IsForGameStreaming()) object.Add<AnchorPositionForJackpotNotification>();
    });
    if (options.tools)
        root.AddChild("RaceTools", [&](Object& object) {
            object.Add<View>("race/scene/RaceTools.qml");
            object.Add<RaceTools>(*game);
        });
    return *game;
}

}  // namespace Trovenna
