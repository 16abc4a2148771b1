#include "core/PatientRetry.h"

#include "api/WebRequestManager.h"
#include "core/OtherLoginPopup.h"
#include "ui/UIFrameManager.h"

namespace Trovenna {

namespace {

/// Whether the player has no notice left of what is wrong. Asked meanwhile, the server would only repeat it.
bool HasReadNotices() {
    const UIFrameManager* windows = UIFrameManager::Instance();
    const OtherLoginPopup* notice = OtherLoginPopup::Instance();
    const auto isOpen = [windows](const QString& id) { return windows->IsOpen(id); };
    return !(notice && notice->IsShown()) &&
           !(windows && (isOpen(ScreenIds::MessegerPopup) || isOpen(ScreenIds::MessegerPopupM) ||
                         isOpen(ScreenIds::LumacastAdPopup)));
}

Routine AwaitGoodMoment(double pause, std::function<void()> action) {
    WebRequestManager& server = *WebRequestManager::Instance();
    if (server.IsReachable()) {
        co_await Wait::RealSeconds(pause);
        if (!HasReadNotices()) {
            co_await Wait::Until(HasReadNotices);
            co_await Wait::RealSeconds(pause);
        }
    } else {
        co_await server.NextAnswer(pause);
    }
    action();
}

}  // namespace

void PatientRetry::Again(std::function<void()> action) {
    m_next.Stop();
    m_next = m_owner.StartRoutine(AwaitGoodMoment(m_pause, std::move(action)));
    m_pause = std::min(m_pause * 2, LongestPause);
}

void PatientRetry::Reset() {
    m_next.Stop();
    m_pause = ShortestPause;
}

}  // namespace Trovenna
