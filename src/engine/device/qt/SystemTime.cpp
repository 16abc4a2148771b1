#include "engine/device/qt/SystemTime.h"

#include <QDateTime>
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

}  // namespace engine
