/*
 * Shows the time left by the server's clock and, once it is down to the length of the intro, hides
 * itself and calls back.
 */
#include "race/ui/waiting/WaitingPanel.h"

#include "base/Broadcast.h"
#include "core/GameServerTime.h"
#include "race/ui/MinutesAndSeconds.h"

namespace Trovenna {

void WaitingPanel::OnCreated() {
    btnMainMenu.SetShown(!Broadcast::IsRunning());
    btnMainMenu.clicked.AddListener(this, [this] { m_tells.homePressed.Dispatch(); });
}

void WaitingPanel::ShowPanel(bool show, qint64 time, double introSeconds, const Callback<>& onStartCDDone) {
    _timeTarget = time;
    m_introSeconds = introSeconds;
    _onStartCDDone = onStartCDDone;
    txtStartingTime.SetText(MinutesAndSeconds(SecondsLeft()));
    Owner().SetActive(show);
}

void WaitingPanel::OnUpdate() {
    const qint64 seconds = SecondsLeft();
    txtStartingTime.SetText(MinutesAndSeconds(seconds));
    if (seconds > m_introSeconds) return;
    // Hidden before the callback runs, so a callback that shows the panel again isn't undone.
    Owner().SetActive(false);
    _onStartCDDone();
}

qint64 WaitingPanel::SecondsLeft() const {
    // Whole seconds, cut off: 12999 ms gives 12, so an intro of 12 seconds starts with up to
    // 12.999 left.
    return (_timeTarget - GameServerTime::Instance()->Milliseconds()) / 1000;
}

}  // namespace Trovenna
