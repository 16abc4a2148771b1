#pragma once

#include "engine/controls/Image.h"
#include "engine/controls/Text.h"

namespace Trovenna {
using namespace engine;

/// The badge of a racing class.
class ClassElement : public Control {
public:
    using Control::Control;

    Text txtClassNumber{this, "txtClassNumber"};
    Image imgClass{this, "imgClass"};

    /// A name that ends in no class number changes nothing.
    void InitClassUI(const QString& className);
    /// The same, but such a name, or a number without a badge, shows as free style.
    void InitOrFreeStyle(const QString& className);
};

}  // namespace Trovenna
