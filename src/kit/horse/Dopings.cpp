/*
 * Searches a horse's equipped boosters by slot or by effect type; the results are copies, so they
 * outlive the horse record.
 */
#include "kit/horse/Dopings.h"

#include "engine/data/EnumNames.h"

namespace Trovenna {

QList<BoostEquippedData> Dopings::GetListEquippedDopingBySlot(BoostSlotType slotType,
                                                              const HorseDetailData& horse) {
    QList<BoostEquippedData> inSlot;
    for (const BoostEquippedData& doping : horse.boost_items_equipped)
        if (engine::EnumFromName<BoostSlotType>(doping.slot) == slotType) inSlot << doping;
    return inSlot;
}

std::optional<BoostEquippedData> Dopings::GetEquippedDopingBySlot(BoostSlotType slotType,
                                                                  const HorseDetailData& horse) {
    const QList<BoostEquippedData> inSlot = GetListEquippedDopingBySlot(slotType, horse);
    // With several in the slot the first in the record's order wins. The check comes first because
    // first() must not be called on an empty list.
    return inSlot.isEmpty() ? std::nullopt : std::optional(inSlot.first());
}

std::optional<BoostEquippedData> Dopings::GetEquippedDopingByEffectType(const QString& effectType,
                                                                        const HorseDetailData& horse) {
    // The first match counts, whatever its slot, and case doesn't matter: "Speed" finds "SPEED".
    for (const BoostEquippedData& doping : horse.boost_items_equipped)
        if (doping.boost.effect_type.compare(effectType, Qt::CaseInsensitive) == 0) return doping;
    return {};
}

}  // namespace Trovenna
