/*
 * Shows the filter's title in place of the first option's text whenever code, not the player,
 * chooses index 0.
 */
#include "ui/widgets/TextDropdownCustom.h"

namespace Trovenna {

void TextDropdownCustom::SetTitle(const QString& title) {
    _titleDropdown = title;
    SetValueWithoutNotifyCustom(0);
}

void TextDropdownCustom::SetValueWithoutNotifyCustom(int value) {
    SetValueSilently(value);
    if (value == 0) SetCaption(_titleDropdown);
}

}  // namespace Trovenna
