#pragma once

#include "engine/controls/Text.h"
#include "engine/objects/Component.h"
#include "race/ui/PanelSignals.h"

namespace Trovenna {

/// What a broadcast shows between two special races. It asks for a restart in time for the next intro.
class SpecialRaceWaitingPanel : public Component {
public:
    explicit SpecialRaceWaitingPanel(PanelSignals& tells) : m_tells(tells) {}

    /// The countdown; it is over at once, and asks for nothing, when no more than the intro is left.
    RoutineHandle Init(qint64 raceStartTime, double introSeconds);

private:
    Routine CountDown(qint64 raceStartTime, qint64 introLength);

    Text txtTimer{this, "txtTimer"};

    PanelSignals& m_tells;
};

}  // namespace Trovenna
