/*
 * Offers the buttons that follow a race and passes each press on through PanelSignals.
 */
#pragma once

#include "engine/controls/Button.h"
#include "engine/objects/Component.h"
#include "race/ui/PanelSignals.h"

namespace Trovenna {

/// The ways on from a race that is over.
class EndGamePanel : public Component {
public:
    explicit EndGamePanel(PanelSignals& tells) : m_tells(tells) {}

    void SetSpecialRace(bool isSpecial);

    void OnCreated() override;

private:
    Button btnMainMenu{this, "btnMainMenu"};
    Button btnReplay{this, "btnReplay"};
    Button btnRaceDetail{this, "btnRaceDetail"};
    Button btnJoinARace{this, "btnJoinARace"};
    Button btnSpecialRace{this, "btnSpecialRace"};

    // Held by reference and used on later clicks, so it has to outlive the panel.
    PanelSignals& m_tells;
};

}  // namespace Trovenna
