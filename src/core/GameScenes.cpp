/*
 * Maps each scene name to a function that fills an empty scene with objects. DefineScenes hands
 * these builders over, and a builder adds root objects whose lambdas give them a view, children
 * and components. The splash builder also creates the managers that live on after it, so the later
 * builders add only what belongs to their own screens. Panels that a UI controller opens aren't
 * added as objects here: they go to the controller as its settings.
 */
#include "core/GameScenes.h"

#include "api/DownloadSpriteManager.h"
#include "api/NetworkManager.h"
#include "api/WebRequestManager.h"
#include "content/AssetBundleManager.h"
#include "content/SpriteManager.h"
#include "content/UISoundManager.h"
#include "core/GameApp.h"
#include "core/GameServerTime.h"
#include "core/OtherLoginPopup.h"
#include "core/PanelLoading.h"
#include "core/login/BGPanel.h"
#include "core/login/ConnectVRXPopup.h"
#include "core/login/LoginAppPanel.h"
#include "core/login/LoginUIController.h"
#include "core/menu/PlayerPanel.h"
#include "core/menu/RaceBoard.h"
#include "core/splash/SplashUIController.h"
#include "core/splash/SplashUIPanel.h"
#include "messaging/DailyAdManager.h"
#include "messaging/PushNotificationController.h"
#include "profile/ProfileHorse.h"
#include "race/GameController.h"
#include "race/GameStreamingController.h"
#include "race/TrainingRun.h"
#include "realtime/WebSocketComponent.h"
#include "ui/ScreenTemplates.h"
#include "ui/Templates.h"

namespace Trovenna {

namespace {

// Unpacks a template into the name and build function that Scene::Add takes, so that shared
// templates and objects written out here enter a scene in the same way.
void Add(Scene& scene, const Template& object) {
    scene.Add(object.name, object.build);
}

// No other builder adds these managers again. One that several scenes need belongs here, as a root
// object and not as the child of a screen.
void BuildSplash(Scene& scene) {
    // Each manager is a root object, so that it outlives the scene.
    scene.Add("GameApp").Add<GameApp>();
    scene.Add("NetworkManager").Add<NetworkManager>();
    scene.Add("WebRequestManager").Add<WebRequestManager>();
    scene.Add("GameServerTime").Add<GameServerTime>();
    scene.Add("UISoundManager").Add<UISoundManager>();
    scene.Add("SpriteManager").Add<SpriteManager>();
    scene.Add("DownloadSpriteManager").Add<DownloadSpriteManager>();
    scene.Add("AssetBundleManager").Add<AssetBundleManager>();
    scene.Add("PushNotificationController").Add<PushNotificationController>();
    scene.Add("DailyAdManager").Add<DailyAdManager>();
    // The banner is a child of the connection, so the two share one lifetime and the pointer
    // between them stays within one object tree. The right side of the assignment runs first: the
    // panel exists before WebSocketComponent is added, but the pointer is set only after that, so
    // nothing that the component does while it is being added can use the panel.
    scene.Add("WebSocketComponent", [](Object& connection) {
        Object& banner = connection.AddChild("MessageNotificationPanel");
        banner.GetPlacement().SetOrder(1);  // over the scenes' own screens, below all popups
        banner.Add<View>("realtime/MessageNotificationPanel.qml");
        connection.Add<WebSocketComponent>()._messageNotificationPanel =
            &banner.Add<MessageNotificationPanel>();
    });
    Add(scene, Templates::WindowManager({Templates::Popup<ConnectVRXPopup>(
                   ScreenIds::ConnectVRXPopup, "core/login/ConnectVRXPopup.qml")}));
    Add(scene, Templates::LoadingOverlay());
    // This overlay is a root object with an order of its own, not a window of the window manager.
    // That is why HasSessionNotice and IsPlayerFree ask its instance separately.
    scene.Add("OtherLoginPopup", [](Object& overlay) {
        overlay.GetPlacement().SetOrder(Templates::OtherLoginOrder);
        overlay.Add<View>("core/OtherLoginPopup.qml");
        overlay.Add<OtherLoginPopup>();
    });

    // Static, so the settings are made on the first build and serve each later one. They outlive
    // the scene, whatever the controller keeps of them.
    static const UISettings screens{
        Templates::Frame(),
        {Templates::Panel<SplashUIPanel>(ScreenIds::SplashUI, "core/splash/SplashUIPanel.qml")}};
    scene.Add("SplashUIController").Add<SplashUIController>(screens);
}

void BuildLogin(Scene& scene) {
    static const UISettings screens{
        Templates::Frame(),
        {Templates::Panel<BGPanel>(ScreenIds::BGPanel, "core/login/BGPanel.qml"),
         Templates::Panel<LoginAppPanel>(ScreenIds::LoginAppPanel, "core/login/LoginAppPanel.qml")}};
    scene.Add("LoginUIController").Add<LoginUIController>(screens);
}

void BuildMainMenu(Scene& scene) {
    scene.Add("Player", [](Object& panel) {
        panel.Add<View>("core/menu/PlayerPanel.qml");
        panel.Add<PlayerPanel>();
    });
    scene.Add("Races", [](Object& board) {
        board.Add<View>("core/menu/RaceBoard.qml");
        board.Add<RaceBoard>();
    });
}

void BuildProfile(Scene& scene) {
    // The view goes in before the component here, as in the other builders, so it is already there
    // while the component is being added.
    scene.Add("ProfileHorse", [](Object& horse) {
        horse.Add<View>("profile/ProfileHorse.qml");
        horse.Add<ProfileHorse>();
    });
}

void BuildGame(Scene& scene) {
    scene.Add("GameController").Add<GameController>();
    scene.Add("TrainingRun", [](Object& run) {
        run.Add<View>("race/TrainingRun.qml");
        run.Add<TrainingRun>();
    });
}

// Serves two scene names, so nothing in here may depend on which of them is being loaded.
void BuildLoading(Scene& scene) {
    scene.Add("PanelLoading", [](Object& panel) {
        panel.Add<View>("core/PanelLoading.qml");
        panel.Add<PanelLoading>();
    });
}

}  // namespace

// The names are the strings that scenes are changed by, and the compiler can't check them. "Login"
// is also compared in ReadBalancesWhenReachable, where it stands for nobody being signed in.
void DefineScenes(Scenes& scenes) {
    scenes.Define("SplashScene", BuildSplash);
    scenes.Define("Login", BuildLogin);
    scenes.Define("MainMenu", BuildMainMenu);
    scenes.Define("Profile", BuildProfile);
    scenes.Define("Game", BuildGame);
    scenes.Define("GameStreaming",
                  [](Scene& scene) { scene.Add("GameStreamingController").Add<GameStreamingController>(); });
    scenes.Define("Loading", BuildLoading);
    scenes.Define("LoadingStreaming", BuildLoading);
}

}  // namespace Trovenna
