#pragma once

#include "farm/special/HorseInPoolElement.h"
#include "farm/special/SpecialRaceFilters.h"
#include "farm/special/SpecialRaceState.h"
#include "kit/PagedList.h"

namespace Trovenna {

/// The farm tab: the horses of the running tournament, of the old farm, or of one past event.
class SpecialRaceFarmView : public Control {
public:
    SpecialRaceFarmView(Control* content, const QString& name, SpecialRaceState& state,
                        SpecialRaceFilters& filters);

    PagedList<HorseInPoolElement> list{this, "list", {.cellSize = 250, .spacing = 16, .columns = 3}};

    void OpenCurrentFarm();
    void OpenOldFarm();
    void Close();
    void OnLoadTournamentStatusRealTime(const TournamentStatusDataRealTime& push);

private:
    void Begin();
    void OnGetTournamentStatus();
    void ListHorses();
    void Send(const ParameterTable& query, const CallbackFor<HorseInStableResponse>& answer) const;
    void ShowTotal();
    void ViewHorseDetail(const SpecialRaceItemData& item);

    SpecialRaceState& m_state;
    SpecialRaceFilters& m_filters;

    Control objLoading{this, "objLoading"};
    Control objEventOpenIn{this, "objEventOpenIn"};
    Button btnAdd{this, "btnAdd"};
    Button btnWithdraw{this, "btnWithdraw"};
    Text txtTotalHorse{this, "txtTotalHorse"};
    DropDown sortHorse{this, "sortHorse"};

    Reading m_opening{this, Reading::Here};  ///< what the next window opens with
};

}  // namespace Trovenna
