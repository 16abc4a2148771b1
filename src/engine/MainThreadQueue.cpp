/*
 * Run swaps the waiting work out under the lock and calls it unlocked, so work may call Add
 * itself.
 */
#include "engine/MainThreadQueue.h"

#include <utility>

namespace engine {

void MainThreadQueue::Add(std::function<void()> work) {
    const std::scoped_lock guard(m_lock);
    m_work.push_back(std::move(work));
}

void MainThreadQueue::Clear() {
    const std::scoped_lock guard(m_lock);
    m_work.clear();
    for (auto& work : m_running) work = nullptr;  // also what this frame hasn't come to yet
}

void MainThreadQueue::Run() {
    {
        const std::scoped_lock guard(m_lock);
        m_running = std::exchange(m_work, {});
    }
    // Each function is moved out before its call, so a Clear from within doesn't destroy the one
    // running.
    for (std::size_t i = 0; i < m_running.size(); ++i)
        if (const auto work = std::exchange(m_running[i], nullptr)) work();
    m_running.clear();
}

}  // namespace engine
