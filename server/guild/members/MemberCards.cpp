/*
 * Gathers what a card shows of a player from the accounts, races, horses and the guild's own
 * lists. Members, applicants and banned players are read once, in the constructor, and Of looks in
 * these copies, so a long row of cards doesn't read them again. An object made before a change
 * goes on showing the old dates.
 */
#include "server/guild/members/MemberCards.h"

#include "server/Cards.h"
#include "server/Clock.h"
#include "server/http/Answer.h"

namespace server {

namespace {

// Someone who isn't on the list gets an unset time, so Of can ask all three lists about the same
// player.
UnixSeconds SecondsOn(const QList<Guilds::Person>& list, int accountId) {
    const auto found = std::ranges::find(list, accountId, &Guilds::Person::accountId);
    return found == list.end() ? UnixSeconds() : UnixSeconds::Of(found->since);
}

}  // namespace

MemberCards::MemberCards(Game& game, const Guild& guild)
    : m_game(game),
      m_guild(guild),
      m_members(game.state.guilds.Members(guild.id)),
      m_applicants(game.state.guilds.On(Guilds::List::Applications, guild.id)),
      m_banned(game.state.guilds.On(Guilds::List::Blacklist, guild.id)) {}

Trovenna::GuildMemberRecord MemberCards::Of(int accountId) const {
    State& state = m_game.state;
    const auto player = state.accounts.Find(accountId);
    if (!player) throw Refusal{400, "There is no such player."};
    const Guild::Shares& shares = m_guild.shares;
    // Someone outside this guild is a GUEST, even as the master of another. One horse with a VIP
    // pass is enough for vip_pass, whether it is in this guild or not.
    return {
        .avatar = m_game.files.AddressOf(player->avatar),
        .career = Cards::CareerOf(state.races.CareerOf(Races::Rivals::Owners, accountId)),
        .guild_logo = m_game.files.AddressOf(m_guild.avatar),
        .guild_name = m_guild.name,
        .guild_tag = m_guild.tag,
        .horse_in_guild = state.guildHorses.CountIn(m_guild.id, accountId),
        .id = accountId,
        .income = {double(shares.guild), double(shares.owner), double(shares.renter), double(shares.system)},
        .join_date = SecondsOn(m_members, accountId),
        .vip_pass = std::ranges::any_of(
            state.horses.OwnedBy(accountId),
            [&](const Horse& horse) { return state.horses.TrainingOf(horse.id).hasVipPass; }),
        .role = player->guildId == m_guild.id ? player->guildRole : "GUEST",
        .total_rented_horse = state.guildHorses.CountRentedBy(m_guild.id, accountId),
        .total_renter = state.guildHorses.CountLentBy(m_guild.id, accountId),
        .user_name = player->name,
        .wallet_address = player->address,
        .date_submission = SecondsOn(m_applicants, accountId),
        .block_since = SecondsOn(m_banned, accountId)};
}

}  // namespace server
