/*
 * Loads the running effects of each bloodline once, building all three templates per code up
 * front, and hands them out by code with a shared entry as fallback.
 */
#include "content/HorseVFXData.h"

#include "engine/Log.h"

namespace Trovenna {

const HorseVFXData& HorseVFXData::Instance() {
    static const HorseVFXData data(DataAsset::Load("HorseVFXData"));
    return data;
}

HorseVFXData::HorseVFXData(const Json& tables)
    : Data(DataAsset::ToMap<QString>(tables["Data"], [](const Json& levels) {
          return LevelVFX{EffectTemplate(levels["VFXLevel1"]), EffectTemplate(levels["VFXLevel2"]),
                          EffectTemplate(levels["VFXLevel3"])};
      })) {}

LevelVFX HorseVFXData::GetLevelVFXByBloodline(const QString& code) const {
    if (const auto found = Data.find(code); found != Data.end()) return *found;
    Log::Warn("Cannot find vfx for bloodline " + code + ". Picked vfx default");
    // If the table has no "default" either, the three templates are empty.
    return Data.value("default");
}

}  // namespace Trovenna
