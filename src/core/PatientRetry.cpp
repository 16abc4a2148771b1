#include "core/PatientRetry.h"

#include "api/WebRequestManager.h"
#include "core/Messages.h"

namespace Trovenna {

namespace {

/// Asked while the player reads why the server refuses them everything, it would only repeat it.
bool MayAsk() {
    return !HasSessionNotice();
}

Routine AwaitGoodMoment(double pause, std::function<void()> action) {
    WebRequestManager& server = *WebRequestManager::Instance();
    if (server.IsReachable()) {
        co_await Wait::RealSeconds(pause);
        if (!MayAsk()) {
            co_await Wait::Until(MayAsk);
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
