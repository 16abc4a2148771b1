#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "kit/Reading.h"
#include "messaging/adverts/AdvertPage.h"
#include "routes/MessagingRoutes.h"

namespace Trovenna {

/// Plays one advert after another, and has the server count each and pay its boosters.
class WatchAndEarnWindow : public AWindowController<WatchAndEarnWindowProperties> {
public:
    /// Shows what an advert brings, and asks whether to watch one.
    static void ShowPreview(const QList<RewardBoosterItem>& boosters, const Callback<>& agreed);

    void ForceCleanupWebView();

    void OnLateUpdate() override { _webView.Refresh(); }

private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void WhileHiding() override { ForceCleanupWebView(); }

    void SetupWebView();
    void HandleSDKMessage(const SDKMessage& message);
    void ShowCounts(const SDKData& counts);
    void HidePage(const QString& status);
    void SetStatus(const QString& status);
    void Fail(const QString& reason);

    void OnAdCompleted();
    void FetchRewardBoosters(std::function<void()> afterwards = [] {});
    void ShowRewardPopup(bool success);

    Button _btnBack{this, "_btnBack"};
    Text _textTitle{this, "_textTitle"};
    Text _textRemaining{this, "_textRemaining"};
    Text _errorText{this, "_errorText"};
    Button btnRetry{this, "btnRetry"};
    AdvertPage _webView{this, "_webView"};
    Control _limitPanel{this, "_limitPanel"};  ///< never shown: the server's refusal tells of the limit

    Reading m_boosters{this};
    QList<RewardBoosterItem> _rewardBoosters;
    bool _adCompletedHandled = false;
    int m_visit = 0;  ///< what an earlier one has asked for changes nothing
};

}  // namespace Trovenna
