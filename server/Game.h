#pragma once

#include "server/Clock.h"
#include "server/Files.h"
#include "server/farm/Tournaments.h"
#include "server/messaging/Devices.h"
#include "server/push/Pushes.h"
#include "server/race/LiveRaces.h"
#include "server/race/RaceCalendar.h"
#include "server/state/State.h"

namespace server {

/// The game as the endpoints see it: what is remembered, what is running, and the way to tell the clients.
struct Game {
    Game(const QString& stateFile, const QString& assets, const Clock& theClock,
         const QRandomGenerator& theChance)
        : clock(theClock), chance(theChance), state(stateFile), files(assets) {}

    const Clock& clock;
    QRandomGenerator chance;
    State state;
    Files files;
    StompBroker broker;
    Pushes pushes{broker};
    Devices devices{state.database};
    Tournaments tournaments{state.database};
    RaceRuns runs{state.races};
    RaceCalendar calendar{state.accounts, state.horses, state.races, runs, pushes, chance};
    LiveRaces live{state.races, runs, broker, files};

    // What the version check tells.
    bool hasNewVersion = false;
    QString storePage = "https://trovenna.example/store";
};

}  // namespace server
