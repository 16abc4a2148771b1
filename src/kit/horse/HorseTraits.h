#pragma once

#include "api/records/HorseRecords.h"
#include "kit/horse/HorseAbilityIcon.h"

namespace Trovenna {

/// The four traits that a horse is born with.
class HorseTraits : public Control {
public:
    using Control::Control;

    HorseAbilityIcon colour{this, "colour"};
    HorseAbilityIcon bloodline{this, "bloodline"};
    HorseAbilityIcon runType{this, "runType"};
    HorseAbilityIcon characteristic{this, "characteristic"};

    void Init(const HorseDetailData& horse);
};

}  // namespace Trovenna
