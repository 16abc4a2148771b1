#include "race/ui/waiting/SpecialRaceWaitingPanel.h"

#include "base/DateTimeUtils.h"
#include "core/GameServerTime.h"

namespace Trovenna {

RoutineHandle SpecialRaceWaitingPanel::Init(qint64 raceStartTime, double introSeconds) {
    StopAllRoutines();
    return StartRoutine(CountDown(raceStartTime, qint64(introSeconds) * 1000));
}

Routine SpecialRaceWaitingPanel::CountDown(qint64 raceStartTime, qint64 introLength) {
    // By the server's clock: seconds that are counted one by one fall behind in a long wait.
    const auto remaining = [=] { return raceStartTime - GameServerTime::Instance()->Milliseconds(); };
    txtTimer.SetText(DateTimeUtils::CountDownLength(remaining()));
    if (remaining() <= introLength) co_return;
    while (remaining() > introLength) {
        txtTimer.SetText(DateTimeUtils::CountDownLength(remaining()));
        co_await Wait::Frame();
    }
    txtTimer.SetText({});
    m_tells.broadcastRestartDue.Dispatch();
}

}  // namespace Trovenna
