/*
 * Shows the loading sign until a fetch finds a tournament that has not ended, then fills the
 * timeline.
 */
#include "farm/special/SpecialRaceStatusView.h"

namespace Trovenna {

void SpecialRaceStatusView::OpenCurrentStatusView() {
    objLoading.SetShown(true);
    _goTimeLine.SetShown(false);
    m_state.Fetch({this, &SpecialRaceStatusView::ShowStages});
}

void SpecialRaceStatusView::OnLoadTournamentStatusRealTime(const TournamentStatusDataRealTime& push) {
    // A pushed PENDING is kept in the state but redraws nothing here.
    if (m_state.Follow(push) && m_state.HasStages()) ShowStages();
}

void SpecialRaceStatusView::ShowStages() {
    objLoading.SetShown(false);
    _goTimeLine.SetShown(m_state.HasStages());
    for (auto& stage : tournamentStatus) stage.Init(m_state._tournamentStatus, m_state._tournamentStatusData);
}

}  // namespace Trovenna
