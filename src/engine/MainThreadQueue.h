#pragma once

#include <functional>
#include <mutex>
#include <vector>

namespace engine {

/// Work that any thread hands to the game. It runs in order at the start of the next frame; what is added
/// while it runs waits for the frame after.
class MainThreadQueue {
public:
    void Add(std::function<void()> work);
    void Clear();
    void Run();

private:
    std::mutex m_lock;
    std::vector<std::function<void()>> m_work;
    std::vector<std::function<void()>> m_running;
};

}  // namespace engine
