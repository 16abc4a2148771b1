#include "core/splash/SplashUIPanel.h"

#include "api/NetworkManager.h"
#include "api/SplashApiHelper.h"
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
    SplashApiHelper::CheckVersion(Device().phone->Platform(), StringUtils::GetVersionCode(),
                                  {this, &SplashUIPanel::OnCheckVersion});
    GameServerTime::Instance()->SyncGameServerTime();
    // On the application, because the splash is gone before all bundles are there.
    GameApp::Instance()->StartRoutine(LoadAssetBundles());
}

void SplashUIPanel::OnCheckVersion(bool, int code, const QByteArray& body) {
    if (code != 200) return ShowMessage("INFORMATION", ServerMessage(body));

    Signals::Get<OnVersionChecked>().Dispatch();
    const bool hasLoginInfo = RestoreLoginInfo();

    const VersionCheckData version = ReadRecord<VersionResponse>(body).data;
    if (version.has_new_version)
        ShowMessage("INFORMATION", "Your version maybe out of date.\nPlease update and try again.",
                    {this, [url = version.url] { Device().phone->OpenAddress(url); }});
    else
        After(0.5, [hasLoginInfo] { CheckToSkipLogin(hasLoginInfo); });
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
