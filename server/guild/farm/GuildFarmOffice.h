#pragma once

#include "server/Clock.h"
#include "server/Game.h"
#include "server/farm/FarmRules.h"

namespace server {

/// The rules of the guilds' farm. A horse comes from its owner's wallet (IN_FARM), goes into a guild
/// (GUILD_FARM), onto that guild's market (ON_MARKET) and to a member (RENTING); from both it comes back to
/// the guild. Refuses by throwing a Refusal.
class GuildFarmOffice {
public:
    static constexpr auto Farm = "GUILD";

    explicit GuildFarmOffice(Game& game) : m_game(game), m_state(game.state), m_now(game.clock.Now()) {}

    /// A horse with its place in the farm.
    struct Stall {
        Horse horse;
        GuildHorse place;
        QString Status() const;  // empty for a horse that is somewhere else
    };
    Stall StallOf(int horseId) const;

    /// Between wallet and farm, for a fee in SEKO.
    using Way = FarmRules::Way;
    void CheckTransfer(int accountId, int horseId, Way way) const;
    void Transfer(int accountId, int horseId, Way way);

    void Put(const Account& player, int guildId, const QList<int>& horseIds);
    void TakeOut(const Account& player, int horseId);
    /// A player's horses leave the guild, and those that they rent go back to it. Account 0: the guild is
    /// given up.
    void SendHome(int guildId, int accountId);

    void Offer(const Account& player, int horseId, const QList<int>& days);
    void EndOffer(const Account& player, int horseId);
    void Rent(const Account& player, int horseId, int days);
    void EndRental(const Account& player, int horseId);

    void Ban(const Account& player, int guildId, int horseId);
    void Unban(const Account& player, int guildId, int horseId);

    void EndDueRentals();
    /// Those of the moment count for this entry, whatever becomes of the rental or the guild.
    void KeepShares(const Entry& entry);
    /// The renters of a race's horses have got the whole prizes, and keep only their share.
    void SharePrizes(const Race& race);

private:
    void RequireLender(const Account& player, const Stall& stall) const;
    void ReturnToGuild(GuildHorse place);
    void ReturnToFarm(int horseId);
    void Count(const GuildRun& run, const Entry& entry);
    void Share(const GuildRun& run, int renterId, const QString& currency, double prize);

    Game& m_game;
    State& m_state;
    qint64 m_now;
};

}  // namespace server
