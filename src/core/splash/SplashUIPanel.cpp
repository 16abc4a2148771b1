/*
 * Drives the start of the client from the splash panel. The version check comes first: an accepted
 * version leads through GoOn to the next scene, while other outcomes show a message and lead to
 * another check. Server time and asset bundles are requested alongside without waiting for it. The
 * check's number, its timer and the offering flag keep repeated checks apart.
 */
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
#include "core/splash/LateVersionCheck.h"
#include "engine/data/Record.h"
#include "routes/SessionSignals.h"
#include "ui/UIFrameManager.h"

namespace Trovenna {

namespace {

constexpr double LongestWaitForVersion = 30;  // seconds

}  // namespace

void SplashUIPanel::AddListeners() {
    m_textVersion.SetText(StringUtils::GetVersionCodeString(true));
}

void SplashUIPanel::OnPropertiesSet() {
    CheckVersion();
    GameServerTime::Instance()->SyncGameServerTime();
    // On the application, because the splash is gone before all bundles are there.
    GameApp::Instance()->StartRoutine(LoadAssetBundles());
}

/// The player was led on to the login screen without a connection.
void SplashUIPanel::OnDestroyed() {
    // The application can be gone already when the panel is destroyed, so it is tested before the
    // late check is started on it.
    GameApp* const app = GameApp::Instance();
    if (!m_isVersionChecked && app) app->StartRoutine(CheckVersionLate());
    IUIScreenController::OnDestroyed();
}

// Starts one check; it also serves as the answer to "try again", when an older request may still
// be open.
void SplashUIPanel::CheckVersion() {
    m_isOffering = false;
    m_patience.Stop();
    m_patience = After(LongestWaitForVersion, [this] { OfferWayOn(); });  // it may still come

    RequestCallback callback(this, &SplashUIPanel::OnCheckVersion);
    // Ties the callback to its own number. If check 1 is still open when the player tries again,
    // m_check becomes 2, and 1 no longer matches.
    callback.While([this, check = ++m_check] { return check == m_check; });
    callback.WhenEnded([this](RequestEnd end) {
        m_patience.Stop();
        if (end == RequestEnd::Unnoticed) ShowTrouble("INFORMATION", ServerMessage({}));
        // An answered request is followed up in OnCheckVersion. Starting the routine here as well
        // would run two checks side by side.
        if (end != RequestEnd::Answered) StartRoutine(CheckVersionWhenTold());
    });
    SplashApiHelper::CheckVersion(Device().phone->Platform(), StringUtils::GetVersionCode(), callback);
}

void SplashUIPanel::OfferWayOn() {
    m_isOffering = true;
    OfferToTryAgain("The server doesn't answer.\nPlease try again.", {this, &SplashUIPanel::CheckVersion},
                    {this, [] { GameApp::Instance()->ChangeScene("Login"); }});
}

/// The splash has no button of its own: a message that doesn't lead away from it leads to another try.
Routine SplashUIPanel::CheckVersionWhenTold() {
    // At least a frame passes between two checks, even when no message holds the player.
    co_await Wait::Frame();
    co_await Wait::Until(IsPlayerFree);
    CheckVersion();
}

void SplashUIPanel::OnCheckVersion(bool, int code, const QByteArray& body) {
    // An answer that comes after all makes the offer pointless, so its window is closed. Without
    // an offer, other windows are left alone.
    if (std::exchange(m_isOffering, false)) UIFrameManager::Instance()->CloseAllWindow();
    m_isVersionChecked = code == 200;
    if (m_isVersionChecked) {
        Signals::Get<OnVersionChecked>().Dispatch();
        const VersionCheckData version = ReadRecord<VersionResponse>(body).data;
        if (!version.has_new_version) {
            StartRoutine(GoOn());
            return;
        }
        // An outdated version gets no GoOn: the splash stays and checks again once the message is
        // closed.
        AnnounceVersion(version);
    } else {
        ShowMessage("INFORMATION", ServerMessage(body));
    }
    StartRoutine(CheckVersionWhenTold());
}

Routine SplashUIPanel::GoOn() {
    const auto canRead = [] { return Device().secrets->IsReady(); };
    // The saved sign-in can't be read until the device's secret store is ready.
    co_await Wait::Until(canRead);
    const bool hasLoginInfo = RestoreLoginInfo();
    co_await Wait::Seconds(0.5);
    CheckToSkipLogin(hasLoginInfo);
}

bool SplashUIPanel::RestoreLoginInfo() {
    LoginInfoLoader::TryGetIsLoginByWallet(GameApp::Instance()->IsLoginViaWallet);
    // Read into a local first, so that the current wallet type stays as it is when none was saved.
    Wallet wallet;
    if (LoginInfoLoader::TryGetLoginWalletType(wallet)) TNWeb3Wallet::Wallet = wallet;
    return LoginInfoLoader::TryGetSavedLoginInfo(NetworkManager::Instance()->m_signinInfo);
}

void SplashUIPanel::CheckToSkipLogin(bool hasLoginInfo) {
    // Saved login data isn't enough: with an empty game token, or when a login is forced, the
    // player still goes to the login screen.
    const bool isSignedIn = hasLoginInfo && !NetworkManager::Instance()->GameToken().isEmpty() &&
                            !GameApp::Instance()->IsForceToLogIn;
    GameApp::Instance()->ChangeScene(isSignedIn ? "MainMenu" : "Login");
}

}  // namespace Trovenna
