#pragma once

#include <QDateTime>

#include "engine/data/UnixSeconds.h"

namespace server {
using engine::UnixSeconds;

// All times and durations are in milliseconds.
inline constexpr qint64 Second = 1000, Minute = 60 * Second, Hour = 60 * Minute, Day = 24 * Hour;

/// The time the server lives in. A test puts its own clock in and moves it by hand.
class Clock {
public:
    virtual ~Clock() = default;

    /// Unix time in milliseconds.
    virtual qint64 Now() const { return QDateTime::currentMSecsSinceEpoch(); }
};

class ManualClock : public Clock {
public:
    explicit ManualClock(qint64 now = 1'700'000'000'000) : m_now(now) {}

    qint64 Now() const override { return m_now; }
    void Advance(qint64 milliseconds) { m_now += milliseconds; }

private:
    qint64 m_now;
};

}  // namespace server
