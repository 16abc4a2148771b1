#pragma once

#include "core/GameApp.h"
#include "race/scene/RacePart.h"

namespace Trovenna {

/// Every way out of a race. Each leaves word for the main menu what it is to open.
class RaceExits : public RacePart {
public:
    using RacePart::RacePart;

    void Home(bool confirm);
    void Restart();
    void HomeOpenRace();
    void GameGoToSpecialRace();
    void LeaveCancelledRace();  ///< to where the player would look for another one
    void OpenRaceDetail();

    void OnUpdate() override;
    void OnDestroyed() override;

private:
    void AskToQuit();
    void GoOn();
    void Quit(HomeAction action);

    bool _isShowPausePanel = false;
};

}  // namespace Trovenna
