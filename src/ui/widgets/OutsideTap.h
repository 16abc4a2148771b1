#pragma once

#include <utility>

#include "engine/World.h"
#include "engine/controls/Control.h"

namespace Trovenna {
using namespace engine;

/// Notices taps beside an area. The tap that brought the area up isn't one: start anew with each showing.
class OutsideTap {
public:
    void Start() { m_isWatching = false; }

    /// Ask once a frame.
    bool IsNow(const Control& area) {
        if (!std::exchange(m_isWatching, true)) return false;
        const Input& input = World::Current().input;
        return input.TouchPhase() == Input::Ended && !area.ScreenRect().contains(input.TouchPosition());
    }

private:
    bool m_isWatching = false;
};

}  // namespace Trovenna
