/*
 * Switches between the horses and the items, and lets the player go back, quit or sign out. The
 * tab that is left is closed before the other opens. How the horse list stood is kept in GameApp:
 * a fresh opening of the window restores it, and going back discards it.
 */
#include "profile/player/YourProfileWindow.h"

#include "core/LoginInfoLoader.h"
#include "profile/Connection.h"

namespace Trovenna {

namespace {

const Question Quitting = Parting({"Notification", "Do you want to quit game?"});

void Quit() {
    Device().phone->Quit();
}

// The saved login goes first, since nothing after Quit can be relied on to run.
void SignOutAndQuit() {
    LoginInfoLoader::DeleteIsLoginByWallet();
    LoginInfoLoader::DeleteSavedLoginInfo();
    Quit();
}

}  // namespace

void YourProfileWindow::AddListeners() {
    btnBack.clicked.AddListener(this, &YourProfileWindow::OnGoBack);
    btnQuit.clicked.AddListener(this, [] { Ask(Quitting, Quit); });
    btnLogout.clicked.AddListener(this, [] { Ask(Quitting, SignOutAndQuit); });
    tabs.SetOptions(QStringList{"My horses", "My items"});
    tabs.changed.AddListener(this, [this](int tab) {
        // A switch by hand starts the horses from an empty state.
        if (ProfileTab(tab) == ProfileTab::MY_HORSES)
            OpenMyHorses({});
        else
            OpenMyItems();
    });
}

void YourProfileWindow::OnPropertiesSet() {
    if (IsBack()) return;
    header.InitDataUser(Properties().UserInfomation);
    // Silent, because the listener would open the horses without the saved state.
    tabs.SetValueSilently(int(ProfileTab::MY_HORSES));
    OpenMyHorses(GameApp::Instance()->ProfileListState.value_or(ProfileListState()));
}

void YourProfileWindow::OpenMyHorses(const ProfileListState& state) {
    items.Close();
    horses.Open(state);
}

void YourProfileWindow::OpenMyItems() {
    horses.Close();
    items.Open();
}

void YourProfileWindow::OnGoBack() {
    if (!RequireConnection()) return;
    horses.Close();  // or a page that is still on its way would be kept
    GameApp::Instance()->ProfileListState.reset();
    ReturnHomeAndRefresh();
    World::Current().scenes.Load("MainMenu");
}

}  // namespace Trovenna
