#pragma once

#include "server/Game.h"

namespace server {

/// The rules of belonging to a guild: who gets in, who rises, and who must go. Refuses by throwing a Refusal.
class MembershipOffice {
public:
    /// All is done in the name of this player, in this guild.
    MembershipOffice(Game& game, const Account& player, int guildId)
        : m_game(game),
          m_state(game.state),
          m_guilds(game.state.guilds),
          m_player(player),
          m_guildId(guildId) {}

    void Join();  // or apply, where the guild approves its members
    void Leave();
    void Approve(int accountId);
    void Reject(int accountId);

    void SetRole(int accountId, const QString& role);
    void Cede(int accountId);
    void Kick(int accountId);
    void Ban(int accountId);
    void Unban(int accountId);

    void Withdraw(const QString& currency, double amount);
    void Disband();

private:
    Account Person(int accountId) const;
    Account OtherMember(int accountId) const;
    void RequireRoom(const Guild& guild) const;
    void RequireApplication(int accountId) const;
    void Dismiss(int accountId);

    Game& m_game;
    State& m_state;
    Guilds& m_guilds;
    Account m_player;
    int m_guildId;
};

}  // namespace server
