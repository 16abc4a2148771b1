/*
 * Gathers the state's stores around one database, so that a transaction on it covers what several
 * of them write. Members are built in the order they stand in and destroyed in reverse.
 */
#pragma once

#include "server/account/Accounts.h"
#include "server/account/Sessions.h"
#include "server/account/Uploads.h"
#include "server/economy/Boosters.h"
#include "server/economy/Items.h"
#include "server/economy/Transactions.h"
#include "server/economy/Wallets.h"
#include "server/farm/Lendings.h"
#include "server/guild/Guilds.h"
#include "server/guild/farm/GuildHorses.h"
#include "server/guildvault/donation/Donations.h"
#include "server/guildvault/races/GuildRaces.h"
#include "server/guildvault/stock/Vaults.h"
#include "server/guildvault/templates/RewardTemplates.h"
#include "server/messaging/Adverts.h"
#include "server/messaging/Mails.h"
#include "server/profile/Horses.h"
#include "server/race/Races.h"
#include "server/state/Database.h"

namespace server {

/// All that the server remembers, one class for each family of tables.
struct State {
    explicit State(const QString& file) : database(file) {}

    // Has to stay first: the others are handed it while they are built, and it closes only after
    // they are gone.
    Database database;
    Accounts accounts{database};
    Sessions sessions{database};
    Guilds guilds{database};
    Horses horses{database};
    Races races{database};
    Items items{database};
    Boosters boosters{database};
    Mails mails{database};
    Adverts adverts{database};
    Lendings lendings{database};
    GuildHorses guildHorses{database};
    Wallets wallets{database};
    Uploads uploads{database};
    Transactions transactions{database};
    // Stands below accounts, items and boosters, which it is given, so that they exist before it
    // and outlast it.
    Vaults vaults{database, accounts, items, boosters};
    Donations donations{database};
    RewardTemplates rewardTemplates{database};
    GuildRaces guildRaces{database};
};

}  // namespace server
