#pragma once

#include <QString>

#include "api/records/MailRecords.h"
#include "engine/objects/Callback.h"
#include "routes/ShowSignal.h"

namespace Trovenna {

struct MailBoxWindowProperties : WindowProperties {
    MailBoxWindowProperties() = default;
    explicit MailBoxWindowProperties(MailBoxData emailList) : EmailList(std::move(emailList)) {}

    MailBoxData EmailList;  ///< what the opener knows; the window asks the server all the same
};
struct OnShowMailBoxWindow : ShowSignal<MailBoxWindowProperties> {};

struct WatchAndEarnWindowProperties : WindowProperties {};
struct OnShowWatchAndEarnWindowSignal : ShowSignal<WatchAndEarnWindowProperties> {};

/// For "LumacastAdPopup".
struct LumacastAdPopupProperties : WindowProperties {
    QString Type = "required";  ///< leaving must be confirmed; or "optional"
    bool ShowCloseBtn = true;
    QString Title = "Watch an Advertisement";
    Callback<bool> OnAdCompleted;  ///< true where the advert failed and was passed over
    Callback<> OnClose;
};

}  // namespace Trovenna
