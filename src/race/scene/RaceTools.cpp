/*
 * Binds the tool buttons to the controller and keeps their labels true. The game mode is read from
 * the controller after each change, while the orbit is remembered here and passed on to the
 * camera.
 */
#include "race/scene/RaceTools.h"

#include "race/camera/CameraManager.h"
#include "race/scene/GameController.h"

namespace Trovenna {

void RaceTools::OnCreated() {
    btnGameMode.clicked.AddListener(this, [this] {
        m_game.ChangeGameMode();
        ShowState();
    });
    btnCamMode.clicked.AddListener(this, [this] { m_game.ChangeCamMode(); });
    btnPreviousView.clicked.AddListener(this, [this] { m_game.ChangeCamManualMode(-1); });
    btnNextView.clicked.AddListener(this, [this] { m_game.ChangeCamManualMode(1); });
    btnOrbit.clicked.AddListener(this, [this] {
        // This flag is the only thing the label goes by, so an orbit switched elsewhere would not
        // show in it.
        m_isOrbiting = !m_isOrbiting;
        m_game.cameraManager->EnableOrbit(m_isOrbiting);
        ShowState();
    });
    ShowState();
}

void RaceTools::ShowState() {
    txtGameMode.SetText(m_game.gameMode == GameController::GameMode::AUTO ? "Mode: auto" : "Mode: replay");
    txtOrbit.SetText(m_isOrbiting ? "Orbit: on" : "Orbit: off");
}

}  // namespace Trovenna
