/*
 * Keeps one notice panel hidden until it is needed, then raises it above its siblings with a text
 * and an action for OK.
 */
#include "core/OtherLoginPopup.h"

#include "engine/objects/Object.h"
#include "routes/SessionSignals.h"

namespace Trovenna {

void OtherLoginPopup::OnCreated() {
    pnlContent.SetShown(false);
    btnOk.clicked.AddListener(this, &OtherLoginPopup::OnClickOk);
    if (s_instance) return;
    s_instance = this;
    Owner().KeepAcrossScenes();
}

void OtherLoginPopup::OnOtherLogin(const QString& content, Callback<> actionOK) {
    ShowPopup(content, std::move(actionOK));
    isOnLogin = false;
}

void OtherLoginPopup::ShowPopup(const QString& content, Callback<> actionOK) {
    Signals::Get<OnCloseAdvertPages>().Dispatch();
    _actionOK = std::move(actionOK);
    Owner().MoveLast();
    txtContent.SetText(content);
    pnlContent.SetShown(true);
}

void OtherLoginPopup::OnClickOk() {
    pnlContent.SetShown(false);
    // Emptied before it runs, so that an action which opens the notice again doesn't lose the new
    // action.
    std::exchange(_actionOK, {})();
}

}  // namespace Trovenna
