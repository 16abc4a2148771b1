#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "engine/objects/Callback.h"
#include "engine/objects/Component.h"

namespace Trovenna {
using namespace engine;

/// Tells that the player's account is in use elsewhere or disabled, above every window and through every
/// scene change.
class OtherLoginPopup : public Component {
public:
    static OtherLoginPopup* Instance() { return s_instance.Get(); }

    /// The player has signed in. From now on a refused sign-in means that somebody else has.
    void OnLogin() { isOnLogin = true; }
    bool IsOnLogin() const { return isOnLogin; }

    /// The sign-in ends with this notice: it is shown once for each sign-in.
    void OnOtherLogin(const QString& content, Callback<> actionOK);
    void ShowPopup(const QString& content, Callback<> actionOK);
    bool IsShown() const { return pnlContent.IsShown(); }

    void OnCreated() override;

private:
    void OnClickOk();

    Control pnlContent{this, "pnlContent"};
    Button btnOk{this, "btnOk"};
    Text txtContent{this, "txtContent"};

    Callback<> _actionOK;
    bool isOnLogin = false;

    static inline Ref<OtherLoginPopup> s_instance;
};

}  // namespace Trovenna
