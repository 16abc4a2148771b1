#pragma once

#include "server/state/Database.h"

namespace server {

struct Guild {
    int id = 0;
    QString name;
    QString tag;
    QString avatar;
};

class Guilds {
public:
    explicit Guilds(Database& database);

    int Add(const Guild& guild);
    Guild Find(int id);  // an empty one for a player without guild

private:
    Database& m_database;
};

}  // namespace server
