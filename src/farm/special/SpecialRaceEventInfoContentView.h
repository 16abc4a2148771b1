#pragma once

#include "kit/Countdown.h"

namespace Trovenna {

enum class SpecialRaceEventInfoContentScreen { NONE, NOEVENT, OPENIN, EVENTOPENIN };

/// What stands in the place of the tabs while no tournament runs: that there is none, or when it starts.
class SpecialRaceEventInfoContentView : public Control {
public:
    using Control::Control;

    Signal<> opening;  ///< the countdown is over; it goes on while the panel is hidden

    /// `opensAt` is in Unix milliseconds, by the device's clock.
    void Show(SpecialRaceEventInfoContentScreen screen, qint64 opensAt = 0);

private:
    Control objNoEvent{this, "objNoEvent"};
    Control objOpenIn{this, "objOpenIn"};
    Countdown txtEventOpenIn{this, "txtEventOpenIn"};
};

}  // namespace Trovenna
