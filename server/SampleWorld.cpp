#include "server/SampleWorld.h"

#include "server/farm/SampleLending.h"
#include "server/farm/SampleTournaments.h"
#include "server/guild/SampleGuilds.h"
#include "server/guild/farm/SampleGuildFarm.h"
#include "server/guildvault/races/SampleGuildRaces.h"
#include "server/guildvault/stock/SampleVault.h"
#include "server/hub/SampleRaces.h"
#include "server/profile/SampleStable.h"

namespace server {

void AddSampleWorld(Game& game) {
    SampleRaces(game).Add();
    SampleStable(game).Add();
    SampleLending(game).Add();
    SampleTournaments(game).Add();
    SampleGuilds(game).Add();
    SampleGuildFarm(game).Add();
    SampleVault(game).Add();
    SampleGuildRaces(game).Add();
}

}  // namespace server
