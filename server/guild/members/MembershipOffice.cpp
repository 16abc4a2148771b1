/*
 * Decides who gets into a guild, which role they have there and how they leave it. The public
 * methods check the asking player's rights and the other player's standing first, and throw a
 * Refusal before their first write. Leave, Kick and Ban all go through Dismiss, which sends the
 * horses home as well as ending the membership. Person and OtherMember look up the player
 * concerned and refuse the wrong ones.
 */
#include "server/guild/members/MembershipOffice.h"

#include "server/guild/GuildLevels.h"
#include "server/guild/GuildRights.h"
#include "server/guild/farm/GuildFarmOffice.h"
#include "server/guild/members/MemberCards.h"
#include "server/http/Answer.h"

namespace server {

// Getting in

void MembershipOffice::Join() {
    const Guild guild = RequireGuild(m_state, m_guildId);
    if (m_player.guildId) throw Refusal{400, "You are already in a guild."};
    if (m_guilds.IsOn(Guilds::List::Blacklist, m_guildId, m_player.id))
        throw Refusal{400, "You are on this guild's blacklist."};
    if (m_state.races.CareerOf(Races::Rivals::Owners, m_player.id).races < guild.racesToJoin)
        throw Refusal{400, QString("This guild asks for %1 races.").arg(guild.racesToJoin)};
    // Room is needed even to apply, and Approve asks again, as the guild may have filled up in
    // between.
    RequireRoom(guild);
    if (!guild.needsApproval) return m_guilds.Admit(m_guildId, m_player.id, Role::Member, m_game.clock.Now());

    if (m_guilds.IsOn(Guilds::List::Applications, m_guildId, m_player.id))
        throw Refusal{400, "You have already applied to this guild."};
    m_guilds.Put(Guilds::List::Applications, m_guildId, m_player.id, m_game.clock.Now());
}

void MembershipOffice::Approve(int accountId) {
    const Guild guild = RequireManager(m_state, m_player, m_guildId);
    RequireApplication(accountId);
    RequireRoom(guild);
    m_guilds.Admit(m_guildId, accountId, Role::Member, m_game.clock.Now());
}

void MembershipOffice::Reject(int accountId) {
    RequireManager(m_state, m_player, m_guildId);
    RequireApplication(accountId);
    m_guilds.TakeOff(Guilds::List::Applications, m_guildId, accountId);
}

// Reaching the limit counts as full: where 30 are allowed, the 30th gets in and the 31st is
// refused.
void MembershipOffice::RequireRoom(const Guild& guild) const {
    if (m_guilds.Members(guild.id).size() >= GuildLevelOf(guild.level).members)
        throw Refusal{400, "This guild is full."};
}

void MembershipOffice::RequireApplication(int accountId) const {
    if (!m_guilds.IsOn(Guilds::List::Applications, m_guildId, accountId))
        throw Refusal{400, "This player has no open application."};
}

// Roles

void MembershipOffice::SetRole(int accountId, const QString& role) {
    const Guild guild = RequireMaster(m_state, m_player, m_guildId);
    // Master is refused here too. Only Cede passes it on, and there the old master steps down in
    // the same call.
    if (role != Role::Manager && role != Role::Member) throw Refusal{400, "There is no such role."};
    if (OtherMember(accountId).guildRole == role) throw Refusal{400, "This member has that role already."};
    const auto managers =
        std::ranges::count(m_guilds.Members(m_guildId), Role::Manager, &Guilds::Person::role);
    // Only a promotion is held to the limit. With 3 managers allowed and 3 there, a fourth is
    // refused, but one of them can still be made an ordinary member.
    if (role == Role::Manager && managers >= GuildLevelOf(guild.level).managers)
        throw Refusal{400, "The guild has as many managers as its level allows."};
    m_guilds.SetRole(accountId, role);
}

void MembershipOffice::Cede(int accountId) {
    RequireMaster(m_state, m_player, m_guildId);
    // OtherMember throws before either role is written, so a refused choice leaves the master in
    // place. The old master then becomes an ordinary member, not a manager.
    m_guilds.SetRole(OtherMember(accountId).id, Role::Master);
    m_guilds.SetRole(m_player.id, Role::Member);
}

// Going

void MembershipOffice::Leave() {
    RequireMember(m_state, m_player, m_guildId);
    if (m_player.guildRole == Role::Master)
        throw Refusal{400, "The master can't leave. Cede the guild or disband it."};
    Dismiss(m_player.id);
}

void MembershipOffice::Kick(int accountId) {
    RequireManager(m_state, m_player, m_guildId);
    if (OtherMember(accountId).guildRole != Role::Member && m_player.guildRole != Role::Master)
        throw Refusal{400, "Managers may remove only ordinary members."};
    Dismiss(accountId);
}

void MembershipOffice::Ban(int accountId) {
    RequireManager(m_state, m_player, m_guildId);
    // A member of this guild falls under Kick's rules, so a manager can ban an ordinary member but
    // not another manager. For an outsider it takes the master.
    if (Person(accountId).guildId == m_guildId) {
        Kick(accountId);
    } else {
        RequireMaster(m_state, m_player, m_guildId);  // managers answer only for ordinary members
        Dismiss(accountId);
    }
    // Approve doesn't look at the blacklist, so an application left open could still bring the
    // banned player in.
    m_guilds.TakeOff(Guilds::List::Applications, m_guildId, accountId);
    m_guilds.Put(Guilds::List::Blacklist, m_guildId, accountId, m_game.clock.Now());
}

void MembershipOffice::Unban(int accountId) {
    RequireManager(m_state, m_player, m_guildId);
    if (!m_guilds.IsOn(Guilds::List::Blacklist, m_guildId, accountId))
        throw Refusal{400, "This player is not on the blacklist."};
    m_guilds.TakeOff(Guilds::List::Blacklist, m_guildId, accountId);
}

/// An outsider loses only the place of their horses.
void MembershipOffice::Dismiss(int accountId) {
    GuildFarmOffice(m_game).SendHome(m_guildId, accountId);
    // Guilds::Dismiss isn't told which guild is meant. Without this check, banning an outsider
    // would put them out of the other guild they belong to.
    if (Person(accountId).guildId == m_guildId) m_guilds.Dismiss(accountId);
}

// The master's own

void MembershipOffice::Withdraw(const QString& currency, double amount) {
    RequireMaster(m_state, m_player, m_guildId);
    if (currency != "ORVA_NEW" && currency != "TALIN_NEW")
        throw Refusal{400, "This currency can't be withdrawn."};
    // Comes before the payment, so that a throw here leaves the master's purse as it was.
    SpendRevenue(m_state, m_guildId, currency, amount);
    m_state.accounts.Pay(m_player.id, Accounts::Purse::InGame, currency, amount);
}

void MembershipOffice::Disband() {
    RequireMaster(m_state, m_player, m_guildId);
    // Only the guild's Open races are cancelled; its other unfinished ones are left to go on.
    for (const Race& race : m_state.races.Unfinished())
        if (race.guildId == m_guildId && race.status == RaceStatus::Open)
            m_game.calendar.Cancel(race, Canceller::Creator);
    // Account 0 stands for everybody's horses. They go home while the guild is still there.
    GuildFarmOffice(m_game).SendHome(m_guildId, 0);
    m_guilds.Disband(m_guildId);
}

Account MembershipOffice::Person(int accountId) const {
    const auto person = m_state.accounts.Find(accountId);
    if (!person) throw Refusal{400, "There is no such player."};
    return *person;
}

// Refusing oneself keeps a master from dropping the role through SetRole or Kick, which would
// leave the guild without one.
Account MembershipOffice::OtherMember(int accountId) const {
    const Account member = Person(accountId);
    if (member.guildId != m_guildId) throw Refusal{400, "This player is not a member of the guild."};
    if (member.id == m_player.id) throw Refusal{400, "You can't do this to yourself."};
    return member;
}

}  // namespace server
