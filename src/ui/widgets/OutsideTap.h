#pragma once

#include <QSet>

#include "engine/World.h"
#include "engine/controls/Control.h"

namespace Trovenna {
using namespace engine;

/// Notices taps beside an area, with any finger. The tap that brought the area up isn't one, nor is a finger
/// that has rested since before: start anew with each showing.
class OutsideTap {
public:
    void Start() { *this = {}; }

    /// Ask once a frame.
    bool IsNow(const Control& area) {
        bool isNow = false;
        for (const Input::Finger& finger : World::Current().input.Fingers()) {
            // A very short tap has been felt by its button in the frame that shows it landing here.
            if (finger.phase == Input::Began && m_isWatching) m_landed += finger.id;
            if (finger.phase == Input::Ended && m_landed.remove(finger.id))
                isNow |= !area.ScreenRect().contains(finger.position);
        }
        m_isWatching = true;
        return isNow;
    }

private:
    bool m_isWatching = false;
    QSet<int> m_landed;
};

}  // namespace Trovenna
