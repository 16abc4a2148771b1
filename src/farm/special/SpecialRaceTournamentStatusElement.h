#pragma once

#include "engine/controls/Text.h"
#include "farm/special/SpecialRaceState.h"

namespace Trovenna {

/// One stage of the timeline: its name, when it begins, and whether the tournament has reached it.
class SpecialRaceTournamentStatusElement : public Control {
public:
    SpecialRaceTournamentStatusElement(Control* timeline, const QString& name, TournamentStatus stage,
                                       const QString& textDisplay);

    void Init(TournamentStatus status) { lit.SetShown(status >= id); }
    void Init(TournamentStatus status, const TournamentStatusData& record);

    /// Unix milliseconds; -1 for a status that is no stage.
    static qint64 GetTournamentTimeByStatus(const TournamentStatusData& record, TournamentStatus status);

private:
    TournamentStatus id;
    Control lit{this, "lit"};
    Text txtTournamentStatusName{this, "txtTournamentStatusName"};
    Text txtTournamentStatusTime{this, "txtTournamentStatusTime"};
};

}  // namespace Trovenna
