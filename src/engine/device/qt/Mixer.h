#pragma once

#include <chrono>
#include <condition_variable>
#include <memory>
#include <mutex>
#include <vector>

#include "engine/device/qt/Sound.h"

namespace engine {

/// All sounds that are on, as one stream of stereo samples. Whoever reads it moves the sounds on.
class Mixer {
public:
    void Add(std::shared_ptr<Sound> sound);
    void SetSuspended(bool suspended) { m_isSuspended = suspended; }  ///< all sounds stand still

    /// `count` samples, left and right in turn.
    std::vector<qint16> Read(int count);

    /// Moves the sounds on by the time that has passed unheard. After a longer pause the machine slept or the
    /// process stood still: they go on from now.
    void PassOver(std::chrono::milliseconds passed);

    /// Waits until there is something to be heard, but no longer than this.
    bool WaitForSound(std::chrono::milliseconds atMost);

private:
    std::atomic<bool> m_isSuspended = false;
    std::mutex m_lock;
    std::condition_variable m_added;
    std::vector<std::shared_ptr<Sound>> m_sounds;
};

}  // namespace engine
