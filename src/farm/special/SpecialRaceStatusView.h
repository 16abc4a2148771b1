/*
 * Lays out the tournament as four stages on one timeline, all lit and dated from a state that the
 * view shares.
 */
#pragma once

#include "farm/special/SpecialRaceTournamentStatusElement.h"

namespace Trovenna {

/// The status tab: the running tournament as a timeline of its stages.
class SpecialRaceStatusView : public Control {
public:
    SpecialRaceStatusView(Control* content, const QString& name, SpecialRaceState& state)
        : Control(content, name), m_state(state) {}

    void OpenCurrentStatusView();
    void OnLoadTournamentStatusRealTime(const TournamentStatusDataRealTime& push);

private:
    void ShowStages();

    // The view doesn't own the state, which must outlive it.
    SpecialRaceState& m_state;
    Control objLoading{this, "objLoading"};
    Control _goTimeLine{this, "timeline"};
    // The elements are built as children of _goTimeLine, so they stay declared after it. ALL ranks
    // above SCHEDULE_PUBLIC, so the last stage isn't lit by it.
    SpecialRaceTournamentStatusElement tournamentStatus[4]{
        {&_goTimeLine, "open", TournamentStatus::POOL_OPEN, "FARM OPENS"},
        {&_goTimeLine, "selection", TournamentStatus::SELECTION_HORSE, "HORSE SELECTION"},
        {&_goTimeLine, "races", TournamentStatus::SCHEDULE_PUBLIC, "RACES PUBLIC"},
        {&_goTimeLine, "end", TournamentStatus::ALL, "EVENT ENDS"}};
};

}  // namespace Trovenna
