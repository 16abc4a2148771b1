/*
 * Reads elapsed time from the boot clock and calendar time from Qt, and sets alarms with
 * single-shot timers.
 */
#include "engine/device/qt/SystemTime.h"

#include <QDateTime>
#include <QTimer>
#include <ctime>

namespace engine {
namespace {

/// The only clock that goes on while the machine sleeps and never jumps.
double SecondsSinceBoot() {
    timespec now{};
    clock_gettime(CLOCK_BOOTTIME, &now);
    return double(now.tv_sec) + double(now.tv_nsec) / 1e9;
}

}  // namespace

SystemTime::SystemTime() : m_start(SecondsSinceBoot()) {}

double SystemTime::SinceStart() const {
    return SecondsSinceBoot() - m_start;
}

qint64 SystemTime::UnixMilliseconds() const {
    return QDateTime::currentMSecsSinceEpoch();
}

// The returned pointer is the alarm's only owner, as the timer holds a weak one: whoever lets go
// of it cancels the alarm. While it rings, the lock keeps the function alive, so ring may drop the
// pointer itself.
std::shared_ptr<void> SystemTime::SetAlarm(double seconds, std::function<void()> ring) {
    const auto alarm = std::make_shared<std::function<void()>>(std::move(ring));
    QTimer::singleShot(qRound(seconds * 1000), Qt::PreciseTimer, &m_alarms, [wanted = std::weak_ptr(alarm)] {
        if (const auto due = wanted.lock()) (*due)();
    });
    return alarm;
}

}  // namespace engine
