/*
 * Fills the four trait icons of a horse from its detail record: the coat with a plain colour, the
 * other three with a sprite and a text.
 */
#include "kit/horse/HorseTraits.h"

#include "content/SpriteManager.h"

namespace Trovenna {

void HorseTraits::Init(const HorseDetailData& horse) {
    using enum HorseAbilityIconKind;
    const SpriteManager& sprites = *SpriteManager::Instance();
    const HorseBloodLine& blood = horse.bloodline;
    // A code that QColor can't read skips the call, so the icon keeps whatever colour it had.
    if (const QColor coat(blood.ColorCode()); coat.isValid()) colour.Init(coat, blood.color);
    bloodline.Init(sprites.GetBloodlineSprite(blood.id), blood.name + " - " + blood.type, BLOODLINE);
    runType.Init(sprites.GetRunTypeSprite(horse.run_type_code), horse.run_type, RUN_TYPE);
    characteristic.Init(sprites.GetCharacteristicSprite(horse.characteristic), horse.characteristic_display,
                        CHARACTERISTIC);
}

}  // namespace Trovenna
