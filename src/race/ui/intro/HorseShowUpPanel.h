#pragma once

#include "engine/objects/Component.h"
#include "kit/horse/HorseAbilityIcon.h"
#include "kit/race/GateElement.h"

namespace Trovenna {

class BaseHorseController;

/// The card that presents one horse after another before the start.
class HorseShowUpPanel : public Component {
public:
    /// Shows the card, which turns to this horse an eighth of `timeShowEffect` later, and says so then.
    void Init(int gateIndex, BaseHorseController& horse, double timeShowEffect,
              const Callback<>& onChangeEvent);

private:
    Routine IEShowInfor(int gateIndex, Ref<BaseHorseController> horse, double timeShowEffect);
    void ShowInfor(int gateIndex, const BaseHorseController& horse);

    Control panelEffect{this, "panelEffect"};
    Image imgNamePanel{this, "imgNamePanel"};
    Image imgHorseAvatar{this, "imgHorseAvatar"};
    GateElement gateElement{this, "gateElement"};
    Text txtHorseName{this, "txtHorseName"};
    Text txtOwner{this, "txtOwner"};
    Text txtWinRate{this, "txtWinRate"};
    Text txtCareer{this, "txtCareer"};
    Text txtColor{this, "txtColor"};
    Image imgColor{this, "imgColor"};
    Image txtGender{this, "txtGender"};
    Image imgFlagIcon{this, "imgFlagIcon"};
    HorseAbilityIcon _bloodlineIcon{this, "_bloodlineIcon"};
    Control iconHighlight{this, "iconHighlight"};
    Control objIconNewRecord{this, "objIconNewRecord"};
    Control objIconRaceCreatedByUser{this, "objIconRaceCreatedByUser"};

    Callback<> OnChangeEvent;
    RoutineHandle m_presenting;
};

}  // namespace Trovenna
