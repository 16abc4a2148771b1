#pragma once

#include <QString>

#include "engine/Signals.h"

// What the main menu and its race windows want to hear of.
namespace Trovenna {
using namespace engine;

struct RaceGateStatus;
struct RaceDetailData;
struct RaceStatusDetail;
struct WeatherRecord;

/// Closes a window of the main menu's own frame, by its id.
struct OnCloseMenuWindow : Signal<QString> {};

/// A race changed its status. Without a race id: any race may have changed.
struct OnReloadListRunTime : Signal<const RaceStatusDetail&> {};

/// Somebody took or left a gate.
struct OnReloadGateRunTime : Signal<const RaceGateStatus&> {};

/// This is how the race stands by now: whoever shows it takes what has changed.
struct OnRaceRead : Signal<const RaceDetailData&> {};

struct OnUpdateWeatherRealTimeSignal : Signal<const WeatherRecord&> {};

}  // namespace Trovenna
