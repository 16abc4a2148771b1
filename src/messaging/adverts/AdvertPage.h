#pragma once

#include "api/records/AdvertRecords.h"
#include "engine/controls/WebPage.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// The partner's advert page in a window. It is in sight once it has loaded, unless its window has suspended
/// it or something lies over that window; out of sight it runs on.
class AdvertPage : public WebPage {
public:
    static constexpr double LOADING_TIMEOUT = 30;  ///< seconds

    AdvertPage(IWindowController* window, const QString& name);

    void Open();  ///< a fresh page; it ends in `loaded`, `failed` or `timedOut`
    void Destroy();
    void SetSuspended(bool suspended);

    /// For every frame of the window, which the popups above it know nothing of.
    void Refresh();

    Signal<> timedOut;
    Signal<const SDKMessage&> happened;  ///< foreign code has written it: show and log none of its texts

private:
    void Read(const QString& text);
    bool IsCovered() const;

    IWindowController& m_window;
    TimerHandle m_loadTimeout;
    bool m_isLoaded = false;
    bool m_isSuspended = false;
};

}  // namespace Trovenna
