#pragma once

#include "server/state/Accounts.h"
#include "server/state/Database.h"
#include "server/state/Guilds.h"
#include "server/state/Horses.h"
#include "server/state/Races.h"
#include "server/state/Sessions.h"
#include "server/state/Transactions.h"
#include "server/state/Uploads.h"
#include "server/state/Wallets.h"

namespace server {

/// All that the server remembers, one class for each family of tables.
struct State {
    explicit State(const QString& file) : database(file) {}

    Database database;
    Accounts accounts{database};
    Sessions sessions{database};
    Guilds guilds{database};
    Horses horses{database};
    Races races{database};
    Wallets wallets{database};
    Uploads uploads{database};
    Transactions transactions{database};
};

}  // namespace server
