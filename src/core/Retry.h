#pragma once

#include "engine/objects/Component.h"

namespace Trovenna {
using namespace engine;

/// Tries something again after 1, 2, 4 and 8 seconds, and then no more.
class Retry {
public:
    explicit Retry(Component& owner) : m_owner(owner) {}

    /// False when it was the last time.
    bool Again(std::function<void()> action) {
        constexpr int Most = 4;
        if (m_failures == Most) {
            m_failures = 0;
            return false;
        }
        m_next.Stop();
        m_next = m_owner.After(1 << m_failures++, std::move(action));
        return true;
    }

    /// It worked, or isn't wanted any more.
    void Reset() {
        m_failures = 0;
        m_next.Stop();
    }

private:
    Component& m_owner;
    TimerHandle m_next;
    int m_failures = 0;
};

}  // namespace Trovenna
