/*
 * Measures how long the waiting panel has been up and acts when it takes too long. SetActive
 * starts and stops the watch, and OnUpdate adds up real time: a lone broadcast asks for a restart,
 * and others get the error popup.
 */
#include "race/ui/waiting/ErrorLoadingPanel.h"

#include "base/Broadcast.h"
#include "kit/GameConstant.h"
#include "race/ui/UIIngameController.h"
#include "realtime/WebSocketComponent.h"

namespace Trovenna {

namespace {
constexpr double PlayersPatience = 10;  // seconds
}

ErrorLoadingPanel::ErrorLoadingPanel(UIIngameController& ui, const QString& reason) : m_ui(ui) {
    txtReason.SetText(reason);
}

void ErrorLoadingPanel::SetActive(bool active) {
    Owner().SetActive(active);
    // In the menu broadcast the panel shows without a time limit.
    _isCheckTimeOut = active && !Broadcast::Is(Broadcast::InMenu);
    if (active) return Owner().MoveLast();
    // Only hiding clears the time here, so showing the panel again while it is up doesn't prolong
    // the wait.
    _time = 0;
    m_ui.ShowPopupMess(false, true);
}

void ErrorLoadingPanel::OnUpdate() {
    if (!_isCheckTimeOut) return;
    constexpr double LongestFrame = 1;                              // more was spent in the background
    _time += std::min(World::Current().RealDelta(), LongestFrame);  // the race's own time may stand still
    if (Broadcast::Is(Broadcast::Alone)) {
        if (_time <= GameConstant::MAX_TIME_CONNECTION || !WebSocketComponent::Instance()) return;
        _time = 0;
        m_ui.tells.broadcastRestartDue.Dispatch();
    } else if (_time > PlayersPatience) {
        // Stops the watch, so the popup comes once until SetActive starts it again.
        _isCheckTimeOut = false;
        _time = 0;
        m_ui.ShowPopupMess(
            true, false,
            "We were unable to connect to the game.\nPlease verify your connection and try again.");
    }
}

}  // namespace Trovenna
