#pragma once

#include "content/EffectTemplate.h"

namespace Trovenna {

/// The effects around a horse as it runs, at its top speed, and in the spurt.
struct LevelVFX {
    Template VFXLevel1;
    Template VFXLevel2;
    Template VFXLevel3;
};

/// The effects of the bloodlines, by their codes.
class HorseVFXData {
public:
    static const HorseVFXData& Instance();
    explicit HorseVFXData(const Json& tables);

    LevelVFX GetLevelVFXByBloodline(const QString& code) const;

private:
    QHash<QString, LevelVFX> Data;
};

}  // namespace Trovenna
