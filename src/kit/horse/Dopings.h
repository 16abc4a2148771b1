/*
 * Looks up a horse's equipped boosters by slot or effect type and hands out copies, leaving the
 * horse unchanged.
 */
#pragma once

#include <optional>

#include "api/records/HorseRecords.h"

namespace Trovenna {

/// Which boosters a horse carries.
namespace Dopings {

QList<BoostEquippedData> GetListEquippedDopingBySlot(BoostSlotType slotType, const HorseDetailData& horse);
std::optional<BoostEquippedData> GetEquippedDopingBySlot(BoostSlotType slotType,
                                                         const HorseDetailData& horse);
// Looks through all slots and ignores case; nullopt where none matches.
std::optional<BoostEquippedData> GetEquippedDopingByEffectType(const QString& effectType,
                                                               const HorseDetailData& horse);

}  // namespace Dopings

}  // namespace Trovenna
