#pragma once

#include <memory>

#include "engine/World.h"

namespace Trovenna {
using namespace engine;

/// One call after a pause of real time, unless it is set anew, cleared or gone before.
class Timeout {
public:
    Timeout() = default;
    Timeout(const Timeout&) = delete;
    Timeout& operator=(const Timeout&) = delete;
    ~Timeout() { Clear(); }

    void Set(double milliseconds, std::function<void()> action) {
        Clear();
        m_timer =
            World::Current().timers.Add(nullptr, milliseconds / 1000, 0, TimeKind::Real, std::move(action));
    }
    void Clear() { m_timer.Stop(); }
    bool IsRunning() const { return m_timer.IsRunning(); }

private:
    TimerHandle m_timer;
};

/// Lets go of something in the next frame, because it may be in the middle of a call now.
template <class T>
void ReleaseLater(std::unique_ptr<T> object) {
    if (!object) return;
    World::Current().timers.Add(nullptr, 0, 0, TimeKind::Real,
                                [kept = std::shared_ptr<T>(std::move(object))] {});
}

}  // namespace Trovenna
