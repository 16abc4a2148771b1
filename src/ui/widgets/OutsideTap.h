#pragma once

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
        const Input& input = World::Current().input;
        // A very short tap has been felt by its button a frame before its end shows here.
        if (!m_isWatching) {
            m_isWatching = input.TouchPhase() != Input::Began;
            return false;
        }
        return input.TouchPhase() == Input::Ended && !area.ScreenRect().contains(input.TouchPosition());
    }

private:
    bool m_isWatching = false;
};

}  // namespace Trovenna
