#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "engine/objects/Ref.h"
#include "engine/time/GameClock.h"

namespace engine {

class Component;

/// Stops a timer. Stays valid after the timer has run out.
class TimerHandle {
public:
    void Stop();
    bool IsRunning() const;

private:
    friend class Timers;
    struct Timer;
    std::weak_ptr<Timer> m_timer;
};

/// Calls after a time, once or again and again. Unlike routines they go on while their owner is hidden.
class Timers {
public:
    /// Runs `action` after `delay` seconds and, with an interval, every so many seconds from then on.
    /// Without an owner it runs until it is stopped.
    TimerHandle Add(Component* owner, double delay, double interval, TimeKind kind,
                    std::function<void()> action);
    void Run();

private:
    std::vector<std::shared_ptr<TimerHandle::Timer>> m_timers;
};

}  // namespace engine
