#pragma once

#include <QDateTime>

namespace server {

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
