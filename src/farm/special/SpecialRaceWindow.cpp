/*
 * Ties the back button and outside toggles to the content view, and keeps the player's place in
 * GameApp up to date on leaving.
 */
#include "farm/special/SpecialRaceWindow.h"

#include "kit/Navigation.h"

namespace Trovenna {

void SpecialRaceWindow::AddListeners() {
    btnBack.clicked.AddListener(this, &SpecialRaceWindow::OnClickBack);
}

void SpecialRaceWindow::OnPropertiesSet() {
    const GameApp& app = *GameApp::Instance();
    content.ShowContent(app.SpecialRaceModeScreen, app.SpecialRaceScreen);
}

void SpecialRaceWindow::OnClickBack() {
    GameApp& app = *GameApp::Instance();
    if (SpecialRaceState::IsPastEventOpen()) {
        // Once this is cleared, IsPastEventOpen is false and the next click goes home.
        app.SpecialRaceSubTabData.reset();
        return content.ShowContent(SpecialRaceModeScreen::HISTORY, SpecialRaceScreen::EVENT);
    }
    content.HideAllView();
    // OnPropertiesSet reads these two, so the next opening starts at the current status.
    app.SpecialRaceModeScreen = SpecialRaceModeScreen::CURRENT;
    app.SpecialRaceScreen = SpecialRaceScreen::STATUS;
    ReturnHomeAndRefresh();
}

void SpecialRaceWindow::OpenStatusView(bool isOn) {
    if (isOn) content.DoOpenstatusView();
}

void SpecialRaceWindow::OpenRaceView(bool isOn) {
    if (isOn) content.DoOpenRaceView();
}

}  // namespace Trovenna
