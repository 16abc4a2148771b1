#include "farm/special/SpecialRaceEventInfoContentView.h"

#include "engine/World.h"

namespace Trovenna {

void SpecialRaceEventInfoContentView::Show(SpecialRaceEventInfoContentScreen screen, qint64 opensAt) {
    using enum SpecialRaceEventInfoContentScreen;
    SetShown(true);
    objNoEvent.SetShown(screen == NOEVENT);
    objOpenIn.SetShown(screen == OPENIN);
    txtEventOpenIn.SetShown(screen == EVENTOPENIN);
    if (screen != EVENTOPENIN) return;

    // A server that is late with the opening is asked once a second.
    constexpr qint64 LeastWait = 999;
    txtEventOpenIn.Until(std::max(opensAt, Device().time->UnixMilliseconds() + LeastWait),
                         {"EVENT STARTS IN\n", {this, [this] { opening.Dispatch(); }}, Countdown::Device});
}

}  // namespace Trovenna
