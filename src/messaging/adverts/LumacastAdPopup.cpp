/*
 * Runs one advert from loading to its outcome and tells the opener through the callbacks in its
 * properties. Setting the properties clears the previous run and starts the page in the next
 * frame, or a wait for the network. Signals and messages from the page then change the status text
 * or end the advert. The outcomes meet in CloseAndNotify, and three timers keep the popup from
 * waiting forever.
 */
#include "messaging/adverts/LumacastAdPopup.h"

#include "routes/SessionSignals.h"
#include "ui/FadeAnimation.h"

namespace Trovenna {

namespace {
constexpr double LongestProcessing = 180;  // seconds
constexpr double LongestAdvert = 240;
}  // namespace

void LumacastAdPopup::AddListeners() {
    _btnClose.clicked.AddListener(this, &LumacastAdPopup::OnClickClose);
    _btnLeave.clicked.AddListener(this, [this] { CloseAndNotify(false, false); });
    _btnKeepWatching.clicked.AddListener(this, [this] { AskToLeave(false); });
    _webView.loaded.AddListener(this, [this] { SetStatus({}); });
    _webView.failed.AddListener(this, &LumacastAdPopup::OnWebViewError);
    _webView.timedOut.AddListener(this, &LumacastAdPopup::Bypass);
    _webView.happened.AddListener(this, &LumacastAdPopup::HandleSDKMessage);
    Signals::Get<OnCloseAdvertPages>().AddListener(this, &LumacastAdPopup::ForceCleanup);
}

void LumacastAdPopup::OnPropertiesSet() {
    if (IsBack()) return;  // the advert has played on
    // Clears page and timers of an earlier advert before this one sets its own.
    WhileHiding();
    if (FadeAnimation* overlay = FadeAnimation::Instance(); overlay && overlay->IsBusy())
        overlay->FadeOutThen({});

    const LumacastAdPopupProperties& advert = Properties();
    _txtTitle.SetText(advert.Title.isEmpty() ? "Watch an Advertisement" : advert.Title);
    // A "required" advert without ShowCloseBtn hides the button until OfferWayOut brings it up,
    // after 240 seconds or a rejected reward.
    _btnClose.SetShown(advert.Type != "required" || advert.ShowCloseBtn);
    _leaveConfirmPanel.SetShown(false);
    m_patience = After(LongestAdvert, [this] { OfferWayOut(); });

    // In the next frame, for a page can fail at once, and the outcome must find the popup open.
    SetStatus("Loading ad...");
    m_networkWait = After(0, [this] { Device().phone->IsOnline() ? SetupWebView() : WaitForNetwork(); });
}

void LumacastAdPopup::WhileHiding() {
    _webView.Destroy();
    m_networkWait.Stop();
    m_patience.Stop();
    SetProcessing(false);
}

// The page

void LumacastAdPopup::SetupWebView() {
    m_networkWait.Stop();
    m_isVideoOver = false;
    SetStatus("Loading ad...");
    _webView.Open();
    // Open has cleared any suspension, so it is set again if the player is still being asked about
    // leaving.
    _webView.SetSuspended(_leaveConfirmPanel.IsShown());
}

// Only "adCompleted" counts as watched. The end of the video merely starts the wait for the
// reward, and only if the message has a user. Events not named here change nothing.
void LumacastAdPopup::HandleSDKMessage(const SDKMessage& message) {
    if (message.event == "adCompleted") {
        CloseAndNotify(true, false);
    } else if (message.event == "adError") {
        OnWebViewError();
    } else if (message.event == "reward-pending") {
        SetStatus("Reward is being processed...");
    } else if (message.event == "adVideoEnded" && message.data.hasUser) {
        m_isVideoOver = true;
        _webView.SetSuspended(true);
        SetProcessing(true);
        SetStatus("Processing...");
    } else if (message.event == "reward-rejected") {
        SetProcessing(false);
        SetStatus("Reward failed. Please try again.");
        OfferWayOut();
    }
}

// Offline, the page's failure is put down to the network and the advert starts over later; online,
// it is passed over.
void LumacastAdPopup::OnWebViewError() {
    if (Device().phone->IsOnline())
        Bypass();
    else
        WaitForNetwork();
}

void LumacastAdPopup::WaitForNetwork() {
    _webView.Destroy();
    SetProcessing(false);
    SetStatus("No internet connection. Please check your network.");
    m_networkWait.Stop();
    // Looks once a second; SetupWebView stops this timer itself.
    m_networkWait = Every(1, [this] {
        if (Device().phone->IsOnline()) SetupWebView();
    });
}

void LumacastAdPopup::SetProcessing(bool processing) {
    m_rewardTimeout.Stop();
    if (processing) m_rewardTimeout = After(LongestProcessing, [this] { Bypass(); });
    // The button is locked during processing only while the player's patience timer runs. If
    // processing starts at 100 seconds, the button is freed at 240 and the advert passed over at
    // 280; if it starts at 250, the button stays usable.
    _btnClose.SetInteractable(!processing || !m_patience.IsRunning());
}

void LumacastAdPopup::SetStatus(const QString& status) {
    _txtStatus.SetText(status);
    _txtStatus.SetShown(!status.isEmpty());
}

// Leaving

void LumacastAdPopup::OfferWayOut() {
    _btnClose.SetShown(true);
    _btnClose.SetInteractable(true);
}

void LumacastAdPopup::OnClickClose() {
    if (Properties().Type == "required")
        AskToLeave(true);
    else
        CloseAndNotify(false, false);
}

void LumacastAdPopup::AskToLeave(bool ask) {
    _leaveConfirmPanel.SetShown(ask);
    // Once the video is over the page stays out of sight, even if the player chooses to keep
    // watching.
    _webView.SetSuspended(ask || m_isVideoOver);
}

void LumacastAdPopup::CloseAndNotify(bool adCompleted, bool bypassed) {
    // Several events can end the advert, such as a timeout and a message; the first one closes the
    // popup, and later ones stop here.
    if (!IsOpen()) return;
    // Copied before closing, so the callbacks don't depend on the popup's properties, which a
    // callback may replace by opening the next advert.
    const LumacastAdPopupProperties advert = Properties();
    UI_Close();
    if (adCompleted)
        advert.OnAdCompleted(bypassed);
    else
        advert.OnClose();
}

}  // namespace Trovenna
