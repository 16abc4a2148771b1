#pragma once

#include "engine/controls/Image.h"
#include "engine/controls/Text.h"

namespace Trovenna {
using namespace engine;

/// A gate's number on that gate's colour, like the saddle cloth of its horse. Its looks are GateLabel.
class GateElement : public Control {
public:
    using Control::Control;

    /// Transparent for a gate that doesn't exist.
    static QColor ColourOf(int gate);
    static QColor TextColourOf(int gate);

    void Init(int gate, bool useTextGate);  ///< "Gate 3" or "3"

    Image imgGate{this, "imgGate"};
    Text txtGate{this, "txtGate"};
};

}  // namespace Trovenna
