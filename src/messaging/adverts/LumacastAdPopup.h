#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "messaging/adverts/AdvertPage.h"
#include "routes/MessagingRoutes.h"

namespace Trovenna {

/// Plays one advert and reports once, after it has closed, how that ended: watched, passed over because it
/// failed, or left by the player. Whatever the page does or fails to do, there is a way out.
class LumacastAdPopup : public AWindowController<LumacastAdPopupProperties> {
public:
    void ForceCleanup() { UI_Close(); }  ///< reports nothing

    void OnLateUpdate() override { _webView.Refresh(); }

private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void WhileHiding() override;

    void SetupWebView();
    void HandleSDKMessage(const SDKMessage& message);
    void OnWebViewError();
    void WaitForNetwork();
    void SetProcessing(bool processing);
    void OfferWayOut();

    void OnClickClose();
    void AskToLeave(bool ask);
    void CloseAndNotify(bool adCompleted, bool bypassed);
    void Bypass() { CloseAndNotify(true, true); }
    void SetStatus(const QString& status);

    Button _btnClose{this, "_btnClose"};
    Text _txtTitle{this, "_txtTitle"};
    Text _txtStatus{this, "_txtStatus"};
    AdvertPage _webView{this, "_webView"};
    Control _leaveConfirmPanel{this, "_leaveConfirmPanel"};
    Button _btnLeave{this, "_btnLeave"};
    Button _btnKeepWatching{this, "_btnKeepWatching"};

    TimerHandle m_rewardTimeout;
    TimerHandle m_networkWait;
    TimerHandle m_patience;  ///< until the player may leave, whatever the page says
    bool m_isVideoOver = false;
};

}  // namespace Trovenna
