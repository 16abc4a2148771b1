#pragma once

#include "api/records/RaceRecords.h"
#include "kit/horse/ClassElement.h"
#include "kit/race/RaceTypeTagElement.h"

namespace Trovenna {

/// What every cell tells of its race, however small it is.
class RaceSummary : public Control {
public:
    using Control::Control;

    void Show(const Record& race);

private:
    void ShowPicture(const Record& race);

    Image imgRace{this, "imgRace"};
    Text txtRaceName{this, "txtRaceName"};
    ClassElement racingClass{this, "racingClass"};
    Text txtDistance{this, "txtDistance"};
    Text txtField{this, "txtField"};
    Control lock{this, "lock"};
    RaceTypeTagElement raceType{this, "raceType"};
};

}  // namespace Trovenna
