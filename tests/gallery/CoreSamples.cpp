// The screens of the start, the sign-in and the way between scenes, each reached as a player reaches it.
#include "app/GameScenes.h"
#include "core/GameApp.h"
#include "core/OtherLoginPopup.h"
#include "core/login/ConnectVRXPopup.h"
#include "core/login/LoginSignals.h"
#include "gallery/Gallery.h"
#include "support/Player.h"
#include "support/UsualAnswers.h"

using namespace Trovenna;

namespace {

// Scenes and answers are set up before the first scene loads, because that scene may use both as
// soon as the game runs. The seconds decide how far the start gets: 0.1 stays at the splash, 4
// reaches the login.
void Start(TestGame& game, double seconds) {
    DefineScenes(game.world.scenes);
    AnswerAsUsual(*game.http);
    game.world.scenes.Load("SplashScene");
    game.Run(seconds);
}

Sample SignedIn(const QString& name) {
    return {name, [name](TestGame& game) {
                // The saved login must be stored before Start, which already runs the opening
                // scenes.
                game.secrets->values["tn_login_info"] = R"({"user_id":7,"access_token":"token-7"})";
                Start(game, 4);
                // A signed-in start ends in the main menu by itself, so that name needs no change
                // of scene.
                if (name != "MainMenu") GameApp::Instance()->ChangeScene(name);
                game.Run(3);
            }};
}

// Show is the type of the signal and cannot be deduced from the name, so callers write it out. The
// panel id sent is the same for each type; the signal alone decides which form appears.
template <class Show>
Sample LoginPanel(const QString& name) {
    return {name, [](TestGame& game) {
                Start(game, 4);
                Signals::Get<Show>().Dispatch(ScreenIds::LoginAppPanel);
            }};
}

}  // namespace

static Samples CoreSamples() {
    return {
        {"splash", [](TestGame& game) { Start(game, 0.1); }, 0},
        {"login", [](TestGame& game) { Start(game, 4); }},
        {"login-email",
         [](TestGame& game) {
             // Stored before Start, so that the address is there when the login screen is made.
             game.preferences->values["Address"] = "ana@example.com";
             Start(game, 4);
             Player::Press("m_btnLoginUsername");
         }},
        LoginPanel<OnShowMenuLoginWeb>("login-web"),
        LoginPanel<OnShowMenuFogotApp>("login-forgot"),
        LoginPanel<OnShowMenuRegisApp>("login-register"),
        {"login-link-account",
         [](TestGame& game) {
             Start(game, 4);
             UIFrameManager::Instance()->OpenWindow(ScreenIds::ConnectVRXPopup,
                                                    std::make_shared<ConnectVRXProperties>(), true);
             Player::Press("btnConnect");
         }},
        {"login-other-device",
         [](TestGame& game) {
             Start(game, 4);
             OtherLoginPopup::Instance()->OnOtherLogin("Your account is currently logged onto another device",
                                                       {});
         }},
        SignedIn("MainMenu"),
        {"loading",
         [](TestGame& game) {
             Start(game, 4);
             // A single frame follows the load, and the sample's own time is cut to 0.5 seconds,
             // to catch the scene while it is still loading.
             game.world.scenes.Load("Loading");
             game.Frame();
         },
         0.5},
    };
}

static const Gallery::Room coreRoom(CoreSamples);
