#include "core/splash/SplashUIPanel.h"

#include "api/NetworkManager.h"
#include "api/SplashApiHelper.h"
#include "base/FunctionUtils.h"
#include "base/StringUtils.h"
#include "core/GameApp.h"
#include "core/GameServerTime.h"
#include "core/LoginInfoLoader.h"
#include "core/Messages.h"
#include "core/splash/AssetBundles.h"
#include "engine/data/Record.h"
#include "routes/SessionSignals.h"

namespace Trovenna {

void SplashUIPanel::AddListeners() {
    m_textVersion.SetText(StringUtils::GetVersionCodeString(true));
}

void SplashUIPanel::OnPropertiesSet() {
    CheckVersion();
    GameServerTime::Instance()->SyncGameServerTime();
    // On the application, because the splash is gone before all bundles are there.
    GameApp::Instance()->StartRoutine(LoadAssetBundles());
}

void SplashUIPanel::CheckVersion() {
    RequestCallback callback(this, &SplashUIPanel::OnCheckVersion);
    callback.WhenEnded([this](RequestEnd end) {
        if (end == RequestEnd::Unnoticed) ShowTrouble("INFORMATION", ServerMessage({}));
        if (end != RequestEnd::Answered) StartRoutine(CheckVersionWhenTold());
    });
    SplashApiHelper::CheckVersion(Device().phone->Platform(), StringUtils::GetVersionCode(), callback);
}

/// The splash has no button of its own: a message that doesn't lead away from it leads to another try.
Routine SplashUIPanel::CheckVersionWhenTold() {
    const auto isFree = [] { return !IsPlayerOccupied(); };
    co_await Wait::Frame();
    co_await Wait::Until(isFree);
    CheckVersion();
}

void SplashUIPanel::OnCheckVersion(bool, int code, const QByteArray& body) {
    const VersionCheckData version = ReadRecord<VersionResponse>(body).data;
    if (code == 200) Signals::Get<OnVersionChecked>().Dispatch();
    if (code != 200) {
        ShowMessage("INFORMATION", ServerMessage(body));
    } else if (version.has_new_version) {
        ShowMessage("INFORMATION", "Your version maybe out of date.\nPlease update and try again.",
                    {this, [url = version.url] { FunctionUtils::OpenURL(url); }});
    } else {
        After(0.5, [hasLoginInfo = RestoreLoginInfo()] { CheckToSkipLogin(hasLoginInfo); });
        return;
    }
    StartRoutine(CheckVersionWhenTold());
}

bool SplashUIPanel::RestoreLoginInfo() {
    LoginInfoLoader::TryGetIsLoginByWallet(GameApp::Instance()->IsLoginViaWallet);
    Wallet wallet;
    if (LoginInfoLoader::TryGetLoginWalletType(wallet)) TNWeb3Wallet::Wallet = wallet;
    return LoginInfoLoader::TryGetSavedLoginInfo(NetworkManager::Instance()->m_signinInfo);
}

void SplashUIPanel::CheckToSkipLogin(bool hasLoginInfo) {
    const bool isSignedIn = hasLoginInfo && !NetworkManager::Instance()->GameToken().isEmpty();
    GameApp::Instance()->ChangeScene(isSignedIn ? "MainMenu" : "Login");
}

}  // namespace Trovenna
