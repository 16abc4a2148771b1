/*
 * Shows the horse in its default look and leads back to the main menu.
 */
#include "profile/ProfileHorse.h"

#include "core/GameApp.h"

namespace Trovenna {

void ProfileHorse::OnCreated() {
    horse.ShowDefaultLook();
    btnBack.clicked.AddListener(this, [] { GameApp::Instance()->ChangeScene("MainMenu"); });
}

}  // namespace Trovenna
