#pragma once

#include "engine/device/TimeSource.h"

namespace engine {

/// The machine's clocks.
class SystemTime : public TimeSource {
public:
    SystemTime();

    double SinceStart() const override;
    qint64 UnixMilliseconds() const override;

private:
    double m_start;
};

}  // namespace engine
