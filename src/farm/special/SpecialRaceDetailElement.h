#pragma once

#include "engine/controls/List.h"
#include "kit/Countdown.h"
#include "kit/race/RaceFactorConditions.h"
#include "kit/race/RaceSummary.h"
#include "kit/race/RaceWeather.h"

namespace Trovenna {

/// One special race of a day. It shares its race with the list. Its looks are a SpecialRaceRow.
class SpecialRaceDetailElement : public Cell<Record> {
public:
    void OnCreated() override;
    void UpdateContent(const std::shared_ptr<Record>& race) override;

    void ChangeStatus();  ///< after a push has changed the race

    int RaceId() const { return _data ? _data->id : -1; }
    bool IsRaceCreatedByUser() const { return _data->author.id > 0; }

private:
    void ShowStatus();
    void TurnLive();

    Button btnDetail{this, "btnDetail"};
    RaceSummary summary{this, "summary"};
    Text txtRaceCouse{this, "txtRaceCouse"};
    Image imgBGRaceCourseName{this, "imgBGRaceCourseName"};
    Text txtRaceNo{this, "txtRaceNo"};
    Text txtHorseNum{this, "txtHorseNum"};
    RaceFactorConditions m_raceFactorConditions{this, "m_raceFactorConditions"};
    RaceWeather weather{this, "weather"};
    Control m_goJackpotRaceInfo{this, "m_goJackpotRaceInfo"};
    Control m_goUserCreateRaceIcon{this, "m_goUserCreateRaceIcon"};
    Countdown txtStatus{this, "txtStatus"};
    Text txtEndAt{this, "txtEndAt"};

    std::shared_ptr<Record> _data;
    bool m_isPushed = false;
};

}  // namespace Trovenna
