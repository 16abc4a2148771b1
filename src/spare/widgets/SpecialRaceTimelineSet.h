#pragma once

#include "engine/controls/Image.h"
#include "engine/controls/Text.h"

namespace Trovenna {
using namespace engine;

/// An icon and a text for a stage that the looks fill by themselves.
struct SpecialRaceTimelineSet : Control {
    using Control::Control;

    Image icon{this, "icon", Optional};
    Text txtStatus{this, "txtStatus", Optional};

    void InitStatus() {}
};

}  // namespace Trovenna
