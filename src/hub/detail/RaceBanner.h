#pragma once

#include "kit/horse/ClassElement.h"
#include "kit/race/RaceFactorConditions.h"
#include "kit/race/RaceTypeTagElement.h"
#include "kit/race/RaceWeather.h"

namespace Trovenna {

/// What kind of race it is: the head of the race's own window, above the gates.
class RaceBanner : public Control {
public:
    using Control::Control;

    Button btnRecordHolder{this, "btnRecordHolder"};
    Button btnAuthor{this, "btnAuthor"};            ///< of a player's race
    Button btnGuildAuthor{this, "btnGuildAuthor"};  ///< of a guild's race

    void Show(const RaceDetailData& race);
    void ShowProgress(const RaceDetailData& race);  ///< only what changes with the gates and the status
    void ShowWeather(const RaceDetailData& race) { weather.Show(race); }

private:
    void ShowTrack(const RaceDetailData& race);
    void ShowMoney(const RaceDetailData& race);
    void UpdateCurrentRecordHolderUI(const NewRecordHolderInfo& holder);

    Image imgRace{this, "imgRace"};
    Text txtName{this, "txtName"};
    Text txtRaceLabel{this, "txtRaceLabel"};  ///< of a special race
    ClassElement classBadge{this, "classBadge"};
    RaceTypeTagElement tag{this, "tag"};
    RaceFactorConditions factors{this, "factors"};
    Control objLock{this, "objLock"};
    Control objJackpot{this, "objJackpot"};

    Text txtCourse{this, "txtCourse"};
    Image imgCourse{this, "imgCourse"};
    RaceWeather weather{this, "weather"};
    Text txtDistance{this, "txtDistance"};
    Text txtField{this, "txtField"};
    Text txtEntryFee{this, "txtEntryFee"};
    Text txtPrize{this, "txtPrize"};
    Text txtJoined{this, "txtJoined"};
    Text txtHorseNumber{this, "txtHorseNumber"};

    Image imgHolder{this, "imgHolder"};
    Text txtHolderName{this, "txtHolderName"};
    Text txtHolderTime{this, "txtHolderTime"};
};

}  // namespace Trovenna
