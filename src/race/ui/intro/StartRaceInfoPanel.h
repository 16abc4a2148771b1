#pragma once

#include "engine/controls/Rows.h"
#include "race/ui/ranking/HorseInfoIngamePanel.h"

namespace Trovenna {

/// The field, listed while the horses stand in their gates.
class StartRaceInfoPanel : public Component {
public:
    void SetRace(const RaceDetailData& race);
    void Init(const std::vector<BaseHorseController*>& horses);

    Text txtRaceName1{this, "txtRaceName1"};
    Text txtRaceName2{this, "txtRaceName2"};  ///< the course
    Rows<HorseInfoIngamePanel> horseInforPanels{this, "horseInforPanels"};
};

}  // namespace Trovenna
