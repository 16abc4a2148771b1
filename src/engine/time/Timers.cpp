/*
 * Makes calls that fall due on their owner's clock. `Add` stores each as state that the list
 * shares with nobody but a running pass: the handle only watches it and so never keeps a timer
 * alive. `Run` makes the calls that are due, then drops the timers that are over.
 */
#include "engine/time/Timers.h"

#include <cmath>

#include "engine/World.h"
#include "engine/objects/Component.h"

namespace engine {

struct TimerHandle::Timer {
    Ref<Component> owner;
    bool hasOwner;
    double due;
    double interval;
    TimeKind kind;
    std::function<void()> action;
    bool stopped = false;

    // An owner that has gone ends the timer; `hasOwner` tells this from never having had one.
    bool IsOver() const { return stopped || (hasOwner && !owner); }
};

void TimerHandle::Stop() {
    if (const auto timer = m_timer.lock()) timer->stopped = true;
}

bool TimerHandle::IsRunning() const {
    const auto timer = m_timer.lock();
    return timer && !timer->IsOver();
}

TimerHandle Timers::Add(Component* owner, double delay, double interval, TimeKind kind,
                        std::function<void()> action) {
    const double due = World::Current().Now(owner, kind) + delay;
    m_timers.push_back(std::make_shared<TimerHandle::Timer>(owner, owner != nullptr, due, interval, kind,
                                                            std::move(action)));
    TimerHandle handle;
    handle.m_timer = m_timers.back();
    return handle;
}

void Timers::Run() {
    World& world = World::Current();
    const auto timers = m_timers;  // actions may add timers
    for (const auto& timer : timers) {
        const double late = world.Now(timer->owner.Get(), timer->kind) - timer->due + 1e-9;
        if (timer->IsOver() || late < 0) continue;
        // Settled before the call, so the action can stop its own timer. Due at 2 with an interval
        // of 1 and run at 4.5, it is called once and next due at 5.
        if (timer->interval > 0)  // beats that were missed, as in the background, aren't made up for
            timer->due += timer->interval * (std::floor(late / timer->interval) + 1);
        else
            timer->stopped = true;
        timer->action();
    }
    std::erase_if(m_timers, [](const auto& timer) { return timer->IsOver(); });
}

}  // namespace engine
