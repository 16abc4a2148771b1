/*
 * Lays a horse's abilities over five fixed rows, each with the boosters of its own slot, and fills
 * the extra slot from PLUS.
 */
#include "kit/horse/HorseAbilityRows.h"

#include "engine/data/EnumNames.h"
#include "kit/horse/Dopings.h"

namespace Trovenna {

void HorseAbilityRows::Init(const HorseDetailData& horse, bool forceTurnOffInteractable, Order order) {
    const QList<HorseAbility> abilities =
        order == Sorted ? SortedAbilities(horse.list_horse_ability) : horse.list_horse_ability;
    for (int i = 0; i < int(std::size(m_abilityElements)); ++i) {
        m_abilityElements[i].SetShown(i < abilities.size());
        // With 3 abilities rows 4 and 5 stop here, before abilities[i] could run past the end;
        // they are hidden but keep their old contents.
        if (i >= abilities.size()) continue;
        // The ability's name also names its booster slot.
        const auto slot = EnumFromName<BoostSlotType>(abilities[i].name_en.toUpper());
        m_abilityElements[i].Init(abilities[i], Dopings::GetListEquippedDopingBySlot(slot, horse), slot,
                                  horse.id, forceTurnOffInteractable);
    }
    itemPlus.InitDopingUI(Dopings::GetEquippedDopingBySlot(BoostSlotType::PLUS, horse), BoostSlotType::PLUS,
                          horse.id, forceTurnOffInteractable);
}

}  // namespace Trovenna
