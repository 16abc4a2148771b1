#pragma once

#include "api/records/GuildRecords.h"
#include "server/Game.h"

namespace server {

/// Shows players as they stand with one guild: as members, applicants, banned or only as owners of its
/// horses.
class MemberCards {
public:
    MemberCards(Game& game, const Guild& guild);

    Trovenna::GuildMemberRecord Of(int accountId) const;

private:
    Game& m_game;
    Guild m_guild;
    QList<Guilds::Person> m_members, m_applicants, m_banned;
};

}  // namespace server
