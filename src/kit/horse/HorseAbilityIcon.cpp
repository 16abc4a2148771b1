/*
 * Sets an icon's picture or tint together with the text and title that its tooltip shows on a tap.
 */
#include "kit/horse/HorseAbilityIcon.h"

#include "kit/Tooltip.h"

namespace Trovenna {

void HorseAbilityIcon::Init(const Sprite& spriteIcon, const QString& info, HorseAbilityIconKind kind) {
    _imgIcon.SetSprite(spriteIcon);
    Explain(info, kind);
}

void HorseAbilityIcon::Init(const QColor& newColor, const QString& info) {
    // Only the tint changes; the sprite stays the one already set.
    _imgIcon.SetTint(newColor);
    Explain(info, HorseAbilityIconKind::COLOR);
}

void HorseAbilityIcon::Explain(const QString& info, HorseAbilityIconKind kind) {
    _abilityInfo = info;
    _title = GetTitle(kind);
    // An open tooltip is written anew, or it would go on naming the trait that the icon showed
    // before.
    if (Tooltip::IsShownFor(*this)) OnShowAbilityDetail();
}

void HorseAbilityIcon::OnShowAbilityDetail() {
    Tooltip::Show(*this, RichText::Escape(_abilityInfo.toUpper()), _title);
}

QString HorseAbilityIcon::GetTitle(HorseAbilityIconKind kind) {
    static const QStringList titles{"Bloodline", "Run Type",           "Characteristic",
                                    "Color",     "Ability Field Type", "Ability Distance"};
    // An index outside the list gives an empty title.
    return titles.value(int(kind));
}

}  // namespace Trovenna
