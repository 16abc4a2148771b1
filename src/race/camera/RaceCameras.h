#pragma once

#include <array>

#include "engine/stage/Camera.h"
#include "race/camera/CamMultiWayController.h"
#include "race/camera/CamWayController.h"
#include "race/camera/Follow.h"
#include "race/camera/Framing.h"
#include "race/camera/MoveAroundObject.h"

namespace Trovenna {

/// The ways of the intro camera.
enum IntroPath { FromAbove = 0, AlongTheGates = 1, BeforeTheStart = 3, UnderTheSky = 4 };

/// The cameras of a race: where each stands, what it sees and how it moves. Only the default one is on at
/// first.
struct RaceCameras {
    RaceCameras(Object& parent, Object& finishMarker, Object& winnerSpot);

    Camera& camDefault;
    Camera& camIntro;
    Camera& camShowUp;  ///< presents one horse
    Camera& camOrbit;   ///< swung by the player's drags, for those who work on the race

    // These ride with the leader.
    Follow& camFollow;
    std::array<Camera*, 4> camManuals;  ///< FRONT, LEFT, RIGHT, TOP
    Camera& camAutos;
    Camera& camera300mEndRace;

    Camera& camFinish;
    Camera& camReplay;
    Camera& camWinSolo;

    CamMultiWayController& introWays;
    CamWayController& camShowUpController;
    MoveAroundObject& moveCam;
    std::vector<Framing*> framings;

    Tween StartAutoPath() const;
    /// Of those that are on, the first one draws.
    std::vector<Camera*> ByRank() const;
};

}  // namespace Trovenna
