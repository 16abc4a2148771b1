#pragma once

#include <QtGlobal>

namespace engine {

/// Where time comes from: the machine's clocks, or a test's.
class TimeSource {
public:
    virtual ~TimeSource() = default;

    virtual double SinceStart() const = 0;        ///< seconds, counting those in the background
    virtual qint64 UnixMilliseconds() const = 0;  ///< the device's calendar
};

}  // namespace engine
