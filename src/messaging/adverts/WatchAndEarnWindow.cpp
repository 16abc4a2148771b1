/*
 * Carries the player through a loop of adverts: a web page plays one and reports by messages, the
 * server is told of a finished advert, and a popup with the boosters leads to the next page.
 * SetupWebView starts each round, HandleSDKMessage turns the page's messages into texts or a step
 * onward, and OnAdCompleted asks the server and then the booster list before ShowRewardPopup
 * closes the round. Answers can come after the window has been hidden, so callbacks compare the
 * visit number they captured with m_visit, which ForceCleanupWebView raises.
 */
#include "messaging/adverts/WatchAndEarnWindow.h"

#include "api/LumacastApiHelper.h"
#include "kit/Navigation.h"
#include "messaging/adverts/RewardCollectionPopupUI.h"
#include "routes/SessionSignals.h"

namespace Trovenna {

namespace {
// Also serves as a mark: the loaded listener clears the status only while it still equals this
// text, so both places must use the one constant.
constexpr char Loading[] = "Loading ad...";
}

void WatchAndEarnWindow::ShowPreview(const QList<RewardBoosterItem>& boosters, const Callback<>& agreed) {
    auto preview = std::make_shared<RewardCollectionPopupProperties>();
    preview->Title = "WATCH & EARN";
    preview->Subtitle =
        "After watching the ad, you will receive the following items.\nDo you want to continue watching?";
    preview->ButtonText = "Watch Now";
    preview->ShowCancelButton = true;
    preview->RewardItems = MergeBoosters(boosters);
    preview->OnClickCollect = agreed;
    OpenPopup(ScreenIds::RewardCollectionPopup, preview);
}

void WatchAndEarnWindow::AddListeners() {
    _textTitle.SetText("WATCH & EARN");
    _limitPanel.SetShown(false);
    _btnBack.clicked.AddListener(this, ReturnHome);
    _webView.loaded.AddListener(this, [this] {
        if (_errorText.GetText() == Loading) SetStatus({});  // the page may have told of a failure already
    });
    btnRetry.clicked.AddListener(this, &WatchAndEarnWindow::SetupWebView);
    _webView.failed.AddListener(this, [this] { Fail("Unable to load ads. Please try again later."); });
    _webView.timedOut.AddListener(
        this, [this] { Fail("Loading timed out. Please check your connection and try again."); });
    _webView.happened.AddListener(this, &WatchAndEarnWindow::HandleSDKMessage);
    Signals::Get<OnCloseAdvertPages>().AddListener(this, &WatchAndEarnWindow::ForceCleanupWebView);
}

void WatchAndEarnWindow::OnPropertiesSet() {
    // Emptied before the fetch, because a failed one leaves the list as it is and the popup would
    // then show boosters from an earlier visit.
    _rewardBoosters.clear();
    ShowCounts({});
    FetchRewardBoosters();
    SetupWebView();
}

void WatchAndEarnWindow::ForceCleanupWebView() {
    _webView.Destroy();
    m_boosters.Drop();
    // Callbacks that captured the old number now find it unequal and do nothing. Without this, a
    // late answer could open a popup or a new page after the window was hidden.
    ++m_visit;
}

// The page

void WatchAndEarnWindow::SetupWebView() {
    // A new page may complete its own advert, so the guard in OnAdCompleted is lifted here, for a
    // retry as well as for the next round.
    _adCompletedHandled = false;
    SetStatus(Loading);
    _webView.Open();
}

void WatchAndEarnWindow::HandleSDKMessage(const SDKMessage& message) {
    // Events not named here are ignored, and so is adVideoEnded without a user: the page then
    // stays in sight and the status is unchanged.
    if (message.event == "adCompleted")
        OnAdCompleted();
    else if (message.event == "adError")
        Fail("Ad playback failed. Please try again.");
    else if (message.event == "reward-pending")
        SetStatus("Reward is being processed...");
    else if (message.event == "adVideoEnded" && message.data.hasUser)
        HidePage("Processing...");
    else if (message.event == "reward-rejected")
        Fail("Reward failed. Please try again.");
    else if (message.event == "remainingViews")
        ShowCounts(message.data);
}

void WatchAndEarnWindow::ShowCounts(const SDKData& counts) {
    _textRemaining.SetShown(counts.error.isEmpty() && counts.loggedIn && counts.dailyLimit > 0);
    _textRemaining.SetText(QString("Remaining Ads: <b>%1</b>").arg(counts.AdsLeft()));
}

void WatchAndEarnWindow::HidePage(const QString& status) {
    _webView.SetSuspended(true);
    SetStatus(status);
}

void WatchAndEarnWindow::SetStatus(const QString& status) {
    _errorText.SetText(status);
    _errorText.SetShown(!status.isEmpty());
    btnRetry.SetShown(false);
}

void WatchAndEarnWindow::Fail(const QString& reason) {
    // Has to come first: HidePage goes through SetStatus, which hides the retry button that the
    // next line shows.
    HidePage(reason);
    btnRetry.SetShown(true);
}

// The reward

void WatchAndEarnWindow::OnAdCompleted() {
    // The exchange returns the old value while setting the flag, so a second adCompleted from the
    // same page stops here and the view is counted once.
    if (std::exchange(_adCompletedHandled, true)) return;
    HidePage("Processing reward...");

    const auto isCurrent = [this, visit = m_visit] { return visit == m_visit; };
    RequestCallback counted(this, [=, this](bool, int code, const QByteArray&) {
        if (!isCurrent()) return;
        if (code != 200) return ShowRewardPopup(false);
        _webView.RunScript("fetchRemainingViews();");
        FetchRewardBoosters([this] { ShowRewardPopup(true); });
    });
    // Covers the request that ended without an answer. One that was answered has been dealt with
    // in `counted`, whatever its code, so the test keeps a second popup from opening.
    LumacastApiHelper::IncrementView(counted.WhenEnded([=, this](RequestEnd end) {
        if (end != RequestEnd::Answered && isCurrent()) ShowRewardPopup(false);
    }));
}

void WatchAndEarnWindow::FetchRewardBoosters(std::function<void()> afterwards) {
    const auto take = [=, this](const QList<RewardBoosterItem>& boosters) {
        _rewardBoosters = MergeBoosters(boosters);
        afterwards();
    };
    // `afterwards` runs after a failed reading too. The view has been counted by then, so the
    // reward popup still opens, with the boosters fetched before.
    LumacastApiHelper::GetRewardBoosters(m_boosters.Into(Reading::Quiet, take, afterwards));
}

void WatchAndEarnWindow::ShowRewardPopup(bool success) {
    SetStatus({});
    auto reward = std::make_shared<RewardCollectionPopupProperties>();
    if (success) {
        // Title, subtitle and button keep the defaults of the properties here; only a failure
        // replaces them.
        reward->RewardItems = _rewardBoosters;
    } else {
        reward->Title = "ERROR";
        reward->Subtitle = "Failed to claim reward.\nPlease try again.";
        reward->ButtonText = "OK";
    }
    // Both outcomes lead on to a new page, but only within the same visit: a popup that outlives
    // the window must not open an advert behind it.
    reward->OnClickCollect = {this, [this, visit = m_visit] {
                                  if (visit == m_visit) SetupWebView();
                              }};
    OpenPopup(ScreenIds::RewardCollectionPopup, reward, Opening::Over);
}

}  // namespace Trovenna
