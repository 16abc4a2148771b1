#pragma once

#include "race/scene/RacePart.h"

namespace Trovenna {

struct RaceStatusDetail;

/// Hears when the race is called off, for then nobody will run: the viewer is told who did it and led back,
/// and a broadcast goes on to the next race.
class RaceCancellation : public RacePart {
public:
    using RacePart::RacePart;

    /// Asks the server, for a push may have been missed. `otherwise` runs when the race still stands.
    void Ask(std::function<void()> otherwise = {});

    void OnCreated() override;

private:
    void OnNews(const RaceStatusDetail& news);
    void CallOff(const QString& canceller);
};

}  // namespace Trovenna
