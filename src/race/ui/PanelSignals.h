#pragma once

#include "engine/Signals.h"

namespace Trovenna {
using namespace engine;

class BaseHorseController;

/// All that the panels of a race tell. They decide nothing themselves: the race listens.
struct PanelSignals {
    // What the player asks for.
    Signal<> skipPressed;
    Signal<> graphicsPressed;
    Signal<> cameraPressed;
    Signal<bool> autoCameraSwitched;
    Signal<> exitPressed;     ///< to be confirmed
    Signal<> homePressed;     ///< straight to the main menu
    Signal<> restartPressed;  ///< the same race again
    Signal<> joinRacePressed;
    Signal<> raceDetailPressed;
    Signal<> specialRacePressed;

    // What the panels notice.
    Signal<BaseHorseController&> leaderRanked;  ///< every physics step, until the first horse has finished
    Signal<> lastStretchShown;                  ///< with every distance to run below 305 m
    Signal<> broadcastRestartDue;               ///< a wait is over, or has lasted too long
};

/// The name of the graphics level that the course has applied: "Low", "Normal" or "High".
struct UpdateGraphicUISignal : Signal<const QString&> {};

}  // namespace Trovenna
