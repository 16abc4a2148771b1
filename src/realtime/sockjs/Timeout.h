#pragma once

#include <memory>

#include "engine/World.h"

namespace Trovenna {
using namespace engine;

/// One call after a pause of real time, unless it is set anew, cleared or gone before. It also comes while
/// the game is in the background.
class Timeout {
public:
    Timeout() = default;
    Timeout(const Timeout&) = delete;
    Timeout& operator=(const Timeout&) = delete;

    void Set(double milliseconds, std::function<void()> action) {
        m_alarm = Device().time->SetAlarm(milliseconds / 1000, [this, action = std::move(action)] {
            Clear();
            action();
        });
    }

    /// For a time that the server is given. It passes in small steps, so that a stall of the game, in which
    /// no answer could be taken, counts as one of them and not against the server.
    void SetLimit(double milliseconds, std::function<void()> action) {
        constexpr double Step = 50;
        if (milliseconds <= Step) return Set(milliseconds, std::move(action));
        Set(Step, [=, this] { SetLimit(milliseconds - Step, action); });
    }

    void Clear() { m_alarm.reset(); }
    bool IsRunning() const { return m_alarm != nullptr; }

private:
    std::shared_ptr<void> m_alarm;
};

/// Lets go of something in the next frame, because it may be in the middle of a call now.
template <class T>
void ReleaseLater(std::unique_ptr<T> object) {
    if (!object) return;
    World::Current().timers.Add(nullptr, 0, 0, TimeKind::Real,
                                [kept = std::shared_ptr<T>(std::move(object))] {});
}

}  // namespace Trovenna
