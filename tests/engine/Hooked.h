#pragma once

#include <functional>

#include "engine/objects/Object.h"

/// A component that does what the test says in its hooks, and counts them.
struct Hooked : engine::Component {
    void OnCreated() override { Run(created, onCreated); }
    void OnEnabled() override { Run(enabled, onEnabled); }
    void OnDisabled() override { Run(disabled, onDisabled); }
    void OnDestroyed() override { Run(destroyed, onDestroyed); }

    std::function<void()> onCreated, onEnabled, onDisabled, onDestroyed;
    int created = 0, enabled = 0, disabled = 0, destroyed = 0;

private:
    static void Run(int& count, const std::function<void()>& action) {
        ++count;
        if (action) action();
    }
};
