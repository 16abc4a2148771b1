#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "engine/objects/Callback.h"
#include "engine/objects/Component.h"
#include "race/ui/PanelSignals.h"

namespace Trovenna {

/// Counts down to a live race, and hands over when it is time for the intro.
class WaitingPanel : public Component {
public:
    explicit WaitingPanel(PanelSignals& tells) : m_tells(tells) {}

    void ShowPanel(bool show, qint64 time, double introSeconds, const Callback<>& onStartCDDone);

    void OnCreated() override;
    void OnUpdate() override;

private:
    qint64 SecondsLeft() const;

    Text txtStartingTime{this, "txtStartingTime"};
    Button btnMainMenu{this, "btnMainMenu"};

    PanelSignals& m_tells;
    qint64 _timeTarget = 0;
    double m_introSeconds = 0;
    Callback<> _onStartCDDone;
};

}  // namespace Trovenna
