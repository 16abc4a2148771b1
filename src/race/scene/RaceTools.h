#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "engine/objects/Component.h"

namespace Trovenna {
using namespace engine;

class GameController;

/// Buttons for those who work on the race: they switch the game mode, and reach every camera.
class RaceTools : public Component {
public:
    explicit RaceTools(GameController& game) : m_game(game) {}

    void OnCreated() override;

private:
    void ShowState();

    GameController& m_game;
    bool m_isOrbiting = false;

    Button btnGameMode{this, "btnGameMode"};
    Text txtGameMode{this, "txtGameMode"};
    Button btnCamMode{this, "btnCamMode"};
    Button btnPreviousView{this, "btnPreviousView"};
    Button btnNextView{this, "btnNextView"};
    Button btnOrbit{this, "btnOrbit"};
    Text txtOrbit{this, "txtOrbit"};
};

}  // namespace Trovenna
