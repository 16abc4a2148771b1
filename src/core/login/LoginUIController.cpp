/*
 * Connects the login scene's signals to its panels and watches whether an opened wallet link
 * brings another app to the front. OnCreated makes the UI frame and registers the listeners, so
 * that the signals OnStarted dispatches find them. OnUpdate then times an open link through the
 * shared flag TNWeb3Wallet::OpenUrl, which a pause of the application clears.
 */
#include "core/login/LoginUIController.h"

#include "api/NetworkManager.h"
#include "base/FunctionUtils.h"
#include "content/UISoundManager.h"
#include "core/Messages.h"
#include "core/TNWeb3Wallet.h"
#include "core/login/LoginSignals.h"
#include "ui/ScreenIds.h"

namespace Trovenna {

namespace {

constexpr double LongestWaitForWallet = 1;  // seconds; an app that is there comes to the front sooner

}  // namespace

void LoginUIController::OnCreated() {
    uIFrame = &uISettings.CreateUIInstance();
    Signals::Get<OnShowBG>().AddListener(this, [this] { uIFrame->ShowPanel(ScreenIds::BGPanel); });
    ShowOn(Signals::Get<OnShowMenuLoginApp>(), ScreenIds::LoginAppPanel);
    ShowOn(Signals::Get<OnShowMenuLoginWeb>(), ScreenIds::LoginWebPanel);
    ShowOn(Signals::Get<OnShowMenuFogotApp>(), ScreenIds::FogotAppPanel);
    ShowOn(Signals::Get<OnShowMenuRegisApp>(), ScreenIds::RegisAppPanel);
}

// The signal's argument names the panel to leave. It is hidden before the new one is shown; an
// empty name, as OnStarted sends, hides nothing.
void LoginUIController::ShowOn(Signal<QString>& signal, const QString& panel) {
    signal.AddListener(this, [this, panel](const QString& panelToHide) {
        if (!panelToHide.isEmpty()) uIFrame->HidePanel(panelToHide);
        uIFrame->ShowPanel(panel);
    });
}

void LoginUIController::OnStarted() {
    Signals::Get<OnShowBG>().Dispatch();
    Signals::Get<OnShowMenuLoginApp>().Dispatch({});
    if (UISoundManager* sound = UISoundManager::Instance()) sound->SwichMusic("Login");
}

void LoginUIController::OnUpdate() {
    // Counts while the flag is up and falls back to 0 once it is down, so a later link starts
    // afresh. With frames of 0.25 seconds the fourth gives 1.0, which isn't over the limit yet;
    // the fifth, at 1.25, brings the offer.
    _count = TNWeb3Wallet::OpenUrl ? _count + Clock().Delta() : 0;
    if (_count > LongestWaitForWallet) OfferToInstallWallet();
}

void LoginUIController::OnApplicationPause(bool paused) {
    if (paused)
        TNWeb3Wallet::OpenUrl = false;  // the wallet app has come to the front
    else
        TNWeb3Wallet::StopAwaitSoon();
}

void LoginUIController::OfferToInstallWallet() {
    TNWeb3Wallet::StopAwait();
    const bool isTokenPocket = TNWeb3Wallet::Wallet == Wallet::TOKEN_POCKET;
    const NetworkManager& server = *NetworkManager::Instance();
    const QString store = isTokenPocket ? server.TokenPocketStore() : server.MetamaskStore();
    // Over a question that is open: its answer may be what frees the sign-in button.
    ShowTrouble("Information",
                isTokenPocket ? "Please install TokenPocket first." : "Please install MetaMask first.",
                {this, [store] { FunctionUtils::OpenURL(store); }});
}

}  // namespace Trovenna
