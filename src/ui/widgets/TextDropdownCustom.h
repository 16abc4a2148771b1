#pragma once

#include "engine/controls/DropDown.h"

namespace Trovenna {
using namespace engine;

/// A filter's drop-down: it reads the filter's title until the player chooses something.
class TextDropdownCustom : public DropDown {
public:
    using DropDown::DropDown;

    void SetTitle(const QString& title);  ///< after the options; chooses the first one, silently
    void SetValueWithoutNotifyCustom(int value);

private:
    QString _titleDropdown;
};

}  // namespace Trovenna
