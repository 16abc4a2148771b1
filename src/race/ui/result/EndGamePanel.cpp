/*
 * Turns each button into a signal for whoever listens to the shared PanelSignals; the panel itself
 * decides nothing. The buttons for joining a race and for a special race take turns, so one of
 * them is offered after SetSpecialRace.
 */
#include "race/ui/result/EndGamePanel.h"

namespace Trovenna {

void EndGamePanel::OnCreated() {
    btnMainMenu.clicked.AddListener(this, [this] { m_tells.homePressed.Dispatch(); });
    btnReplay.clicked.AddListener(this, [this] { m_tells.restartPressed.Dispatch(); });
    btnRaceDetail.clicked.AddListener(this, [this] { m_tells.raceDetailPressed.Dispatch(); });
    btnJoinARace.clicked.AddListener(this, [this] { m_tells.joinRacePressed.Dispatch(); });
    btnSpecialRace.clicked.AddListener(this, [this] { m_tells.specialRacePressed.Dispatch(); });
}

void EndGamePanel::SetSpecialRace(bool isSpecial) {
    btnJoinARace.SetShown(!isSpecial);
    btnSpecialRace.SetShown(isSpecial);
}

}  // namespace Trovenna
