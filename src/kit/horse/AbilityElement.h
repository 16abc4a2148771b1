#pragma once

#include "api/records/HorseRecords.h"
#include "engine/controls/Text.h"
#include "kit/horse/HorseAbilityIcon.h"
#include "ui/widgets/GroupStarElement.h"

namespace Trovenna {

/// How good a horse is on one ground or over one distance.
class AbilityElement : public Control {
public:
    using Control::Control;

    Text m_textName{this, "m_textName"};
    GroupStarElement m_starsT{this, "m_starsT", Optional};
    HorseAbilityIcon horseAbilityIcon{this, "horseAbilityIcon"};

    void Init(const HorseAbility& data);
    static bool IsFieldTypeAbility(const QString& ability) { return ability == "DIRT" || ability == "TURF"; }
};

/// In the order in which every window lists them.
QList<HorseAbility> SortedAbilities(QList<HorseAbility> abilities);

}  // namespace Trovenna
