#include "core/OtherLoginPopup.h"

#include "engine/objects/Object.h"
#include "messaging/LumacastAdPopup.h"
#include "messaging/WatchAndEarnWindow.h"

namespace Trovenna {

void OtherLoginPopup::OnCreated() {
    pnlContent.SetShown(false);
    btnOk.clicked.AddListener(this, &OtherLoginPopup::OnClickOk);
    if (s_instance) return;
    s_instance = this;
    Owner().KeepAcrossScenes();
}

void OtherLoginPopup::OnOtherLogin(const QString& content, std::function<void()> actionOK) {
    ShowPopup(content, std::move(actionOK));
    isOnLogin = false;
}

void OtherLoginPopup::ShowPopup(const QString& content, std::function<void()> actionOK) {
    LumacastAdPopup::ForceCleanup();
    WatchAndEarnWindow::ForceCleanupWebView();
    _actionOK = std::move(actionOK);
    Owner().MoveLast();
    txtContent.SetText(content);
    pnlContent.SetShown(true);
}

void OtherLoginPopup::OnClickOk() {
    pnlContent.SetShown(false);
    if (auto action = std::exchange(_actionOK, {})) action();
}

}  // namespace Trovenna
