#pragma once

#include "app/GameScenes.h"
#include "core/GameApp.h"
#include "race/scene/GameController.h"
#include "realtime/ConnectionSignals.h"
#include "realtime/WebSocketComponent.h"
#include "support/TestGame.h"
#include "support/UsualAnswers.h"

namespace Trovenna {

/// Brings the whole game to its main menu, signed in.
inline void Start(TestGame& game) {
    DefineScenes(game.world.scenes);
    AnswerAsUsual(*game.http);
    game.secrets->values["tn_login_info"] = R"({"user_id":7,"access_token":"token-7"})";
    game.world.scenes.Load("SplashScene");
    game.Run(4);
}

/// Opens the replay of a race that the server knows.
inline GameController& OpenRace(TestGame& game, const RaceDetailData& race) {
    GameApp::Instance()->CurrentRaceDetailData = std::make_shared<RaceDetailData>(race);
    game.world.scenes.Load("Game");
    game.Run(0.2);
    // Nobody answers the push connection here, and its popup would cover the race.
    if (WebSocketComponent::Instance()) WebSocketComponent::Instance()->Owner().Destroy();
    Signals::Get<OnSocketConnectedSignal>().Dispatch();
    return *GameController::Instance();
}

}  // namespace Trovenna
