#pragma once

#include <limits>

#include "engine/objects/Component.h"
#include "engine/stage/Animator.h"

namespace Trovenna {
using namespace engine;

/// Three, two, one. It only ever counts down, in whatever order it is told.
class TimeCountDownPanel : public Component {
public:
    void SetTimeCountDown(bool show, qint64 milliseconds);
    void PlayCountDownBGM();

    Animator animator{this, "animator"};  ///< its "Time" is the second to show

private:
    qint64 _currentTime = std::numeric_limits<int>::max();
};

}  // namespace Trovenna
