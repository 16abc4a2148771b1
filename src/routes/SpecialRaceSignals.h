#pragma once

#include "engine/Signals.h"

// What the special-race screens want to hear of.
namespace Trovenna {
using namespace engine;

struct RaceStatusDetail;
struct TournamentStatusDataRealTime;

/// A special race changed its status.
struct OnLoadSpecialRaceStatusRealTime : Signal<const RaceStatusDetail&> {};

/// An event of special races changed its status.
struct OnLoadTournamentStatusRealTime : Signal<const TournamentStatusDataRealTime&> {};

}  // namespace Trovenna
