/*
 * Shows who won, with bloodline, colour, career and badges, all of it set by a single call that
 * keeps no reference to the horse in the panel's own fields.
 */
#pragma once

#include "engine/objects/Component.h"
#include "kit/horse/HorseAbilityIcon.h"
#include "kit/race/GateElement.h"

namespace Trovenna {

class BaseHorseController;

/// The winner, with a career that counts this win.
class WinnerPanel : public Component {
public:
    // The horse needs its Data and RaceData, which are read unchecked; HorseDetail may be missing,
    // and then the pass icon is hidden.
    void InitData(const BaseHorseController& horse, bool hasHorseReachedNewRecord);

private:
    GateElement gateElement{this, "gateElement"};
    Text txtHorseName{this, "txtHorseName"};
    Text txtOwner{this, "txtOwner"};
    Text txtWinRate{this, "txtWinRate"};
    Text txtCareer{this, "txtCareer"};
    HorseAbilityIcon _bloodlineIcon{this, "_bloodlineIcon"};
    HorseAbilityIcon _colorIcon{this, "_colorIcon"};
    Control objIconVipPass{this, "objIconVipPass"};
    Control objIconNewRecord{this, "objIconNewRecord"};
};

}  // namespace Trovenna
