#pragma once

#include <QtGlobal>
#include <functional>
#include <memory>

namespace engine {

/// Where time comes from: the machine's clocks, or a test's.
class TimeSource {
public:
    virtual ~TimeSource() = default;

    virtual double SinceStart() const = 0;        ///< seconds, counting those in the background
    virtual qint64 UnixMilliseconds() const = 0;  ///< the device's calendar

    /// Rings once, between frames and also in the background, where no frame runs. Letting go of what it
    /// returns calls it off. For keeping connections alive; the game itself has the world's timers.
    [[nodiscard]] virtual std::shared_ptr<void> SetAlarm(double seconds, std::function<void()> ring) = 0;
};

}  // namespace engine
