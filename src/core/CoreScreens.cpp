/*
 * Lists the core managers, the ConnectVRX popup and the splash, sign-in and loading scenes as one
 * Screens value. The entries are mostly builders that run later, when a scene or an overlay is
 * made. The splash scene is where the managers are added; the other two scenes set up just their
 * own screens.
 */
#include "core/CoreScreens.h"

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
#include "core/RequestRules.h"
#include "core/login/BGPanel.h"
#include "core/login/ConnectVRXPopup.h"
#include "core/login/IdlePanels.h"
#include "core/login/LoginAppPanel.h"
#include "core/login/LoginUIController.h"
#include "core/splash/SplashUIController.h"
#include "core/splash/SplashUIPanel.h"
#include "ui/ScreenTemplates.h"
#include "ui/Templates.h"

namespace Trovenna {

namespace {

// The right side of the assignment is evaluated first, so RequestRules is added before the manager
// that points to it. Both sit on the same object.
void BuildRequestService(Object& service) {
    service.Add<WebRequestManager>().rules = &service.Add<RequestRules>();
}

void BuildOtherLoginPopup(Object& overlay) {
    overlay.GetPlacement().SetOrder(Templates::OtherLoginOrder);
    overlay.Add<View>("core/OtherLoginPopup.qml");
    overlay.Add<OtherLoginPopup>();
}

// Adds the managers of all the Screens it is handed, not just those listed here, and does so
// before its own controller is added.
void BuildSplash(Scene& scene, const Screens& all) {
    all.AddManagersTo(scene);
    // Static, so the settings are built at the first visit and used again at later ones.
    static const UISettings screens{
        Templates::Frame(),
        {Templates::Panel<SplashUIPanel>(ScreenIds::SplashUI, "core/splash/SplashUIPanel.qml")}};
    scene.Add("SplashUIController").Add<SplashUIController>(screens);
}

// Doesn't use its Screens argument and so adds no managers. Each panel ties an id to its class and
// its QML; a new sign-in panel needs an entry here.
void BuildLogin(Scene& scene, const Screens&) {
    static const UISettings screens{
        Templates::Frame(),
        {Templates::Panel<BGPanel>(ScreenIds::BGPanel, "core/login/BGPanel.qml"),
         Templates::Panel<LoginAppPanel>(ScreenIds::LoginAppPanel, "core/login/LoginAppPanel.qml"),
         Templates::Panel<LoginWebPanel>(ScreenIds::LoginWebPanel, "core/login/LoginWebPanel.qml"),
         Templates::Panel<FogotAppPanel>(ScreenIds::FogotAppPanel, "core/login/FogotAppPanel.qml"),
         Templates::Panel<RegisAppPanel>(ScreenIds::RegisAppPanel, "core/login/RegisAppPanel.qml")}};
    scene.Add("LoginUIController").Add<LoginUIController>(screens);
}

void BuildLoading(Scene& scene, const Screens&) {
    // The panel is filled by the function handed to Add, the view before the component.
    scene.Add("PanelLoading", [](Object& panel) {
        panel.Add<View>("core/PanelLoading.qml");
        panel.Add<PanelLoading>();
    });
}

}  // namespace

// Most managers are a single component and use Manager. WebRequestManager and OtherLoginPopup need
// more on their object and name a builder instead. The scene names are keys: GameApp changes to
// "Login" and compares the active scene with it, so a new name must be changed there too.
Screens CoreScreens() {
    return {
        .managers =
            {
                Manager<GameApp>("GameApp"),
                Manager<NetworkManager>("NetworkManager"),
                Manager<GameServerTime>("GameServerTime"),
                Manager<UISoundManager>("UISoundManager"),
                Manager<SpriteManager>("SpriteManager"),
                Manager<DownloadSpriteManager>("DownloadSpriteManager"),
                Manager<AssetBundleManager>("AssetBundleManager"),
                {"WebRequestManager", BuildRequestService},
                {"OtherLoginPopup", BuildOtherLoginPopup},
                Templates::LoadingOverlay(),
            },
        .popups = {Templates::Popup<ConnectVRXPopup>(ScreenIds::ConnectVRXPopup,
                                                     "core/login/ConnectVRXPopup.qml")},
        .scenes =
            {
                {"SplashScene", BuildSplash},
                {"Login", BuildLogin},
                {"Loading", BuildLoading},
            },
    };
}

}  // namespace Trovenna
