#pragma once

#include "engine/objects/Component.h"
#include "kit/race/GateElement.h"
#include "race/ui/MovingNumber.h"

namespace Trovenna {

class BaseHorseController;
struct RaceDetailData;
struct RaceIngamePrize;

/// One horse in a row of the field list, the ranking or the prize table. Each of them shows what it has room
/// for.
class HorseInfoIngamePanel : public Component {
public:
    bool showOwner = false;  ///< in place of "Gate 3"

    void Init(const BaseHorseController& horse, double speed);
    void InitPrize(const RaceIngamePrize& prize, const RaceDetailData& race, bool hasWinnerReachedNewRecord);
    void SetPosition(int position);  ///< a medal or a number; 0 is the first
    int GateIndex() const { return _gateIndex; }

    MovingNumber line{this, "line", Control::Optional};  ///< where the row stands in the ranking, from 0
    Image imgSpecialNumber{this, "imgSpecialNumber", Control::Optional};
    Text txtPosition{this, "txtPosition", Control::Optional};
    GateElement gateElement{this, "gateElement"};
    Image imgColor{this, "imgColor", Control::Optional};
    Text _textHorseName{this, "_textHorseName"};
    Text txtOwner{this, "txtOwner", Control::Optional};
    Text txtSpeed{this, "txtSpeed", Control::Optional};
    Text txtTimeRace{this, "txtTimeRace", Control::Optional};
    Text txtExp{this, "txtExp", Control::Optional};
    Text txtPrize{this, "txtPrize", Control::Optional};
    Control iconHighlight{this, "iconHighlight"};
    Control objIconVipPassHorse{this, "objIconVipPassHorse"};
    Control objIconNewRecord{this, "objIconNewRecord"};
    Control objJackpotWinner{this, "objJackpotWinner", Control::Optional};

private:
    void ShowHorse(int gate, const QString& guildTag, const QString& name, int ownerId);
    void CheckMine(int ownerId);
    void SetTextColor(const QColor& colour);

    int _gateIndex = 0;
};

}  // namespace Trovenna
