#pragma once

#include "race/scene/GameController.h"

namespace Trovenna {

/// What those who work on the race may ask for when they start the game.
struct RaceOptions {
    bool tools = false;          ///< controls for the game mode and all cameras
    bool playRecording = false;  ///< "data.txt" in place of the server's steps

    static RaceOptions chosen;
};

/// Builds a whole race below `root`: what is seen in 3D, the panels over it, and the controller of both.
GameController& BuildRace(Object& root, bool isStreaming);

}  // namespace Trovenna
