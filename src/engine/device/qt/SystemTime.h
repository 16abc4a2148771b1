#pragma once

#include <QObject>

#include "engine/device/TimeSource.h"

namespace engine {

/// The machine's clocks.
class SystemTime : public TimeSource {
public:
    SystemTime();

    double SinceStart() const override;
    qint64 UnixMilliseconds() const override;
    std::shared_ptr<void> SetAlarm(double seconds, std::function<void()> ring) override;

private:
    double m_start;
    QObject m_alarms;  ///< they end with it
};

}  // namespace engine
