#pragma once

#include "farm/special/SpecialRaceDays.h"
#include "farm/special/SpecialRaceFilters.h"
#include "farm/special/SpecialRaceList.h"
#include "farm/special/SpecialRaceState.h"

namespace Trovenna {

/// The race tab. It counts down to the farm's closing and to the races' publication, and then lists them by
/// day, as it does those of a past event.
class SpecialRaceRaceView : public Control {
public:
    SpecialRaceRaceView(Control* content, const QString& name, SpecialRaceState& state,
                        SpecialRaceFilters& filters);

    void OpenCurrentEvent();
    void OpenEventHistory();
    void Close();
    void OnLoadTournamentStatusRealTime(const TournamentStatusDataRealTime& push);

private:
    void HidePanels();
    void UpdateUI();
    void ShowRaces(const TournamentStatusData& event);

    SpecialRaceState& m_state;
    SpecialRaceFilters& m_filters;

    Control objLoading{this, "objLoading"};
    Countdown txtOpenIn{this, "txtOpenIn"};
    Button btnRegisterYourHorse{&txtOpenIn, "btnRegisterYourHorse"};
    Countdown txtRacePublicIn{this, "txtRacePublicIn"};
    SpecialRaceDays days{this, "days"};
    SpecialRaceList list{this, "list"};

    Reading m_pastEvent{this};
    Reading m_horses{this, Reading::Here};
};

}  // namespace Trovenna
