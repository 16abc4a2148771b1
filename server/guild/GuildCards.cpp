/*
 * Turns stored guilds and the fixed table of levels into the records that players receive.
 * GuildCard gathers a guild's own fields, its master, revenues and head counts, and adds what
 * depends on the viewer. GuildLevelCard describes one level by itself, and StandingAt joins two
 * such cards into the level part of a guild's card.
 */
#include "server/guild/GuildCards.h"

#include "server/Cards.h"
#include "server/Clock.h"
#include "server/guild/GuildLevels.h"

namespace server {

namespace {

/// What the present level allows, and what the next one takes.
Trovenna::MasterGuildLevel StandingAt(int level) {
    // At level 2 the card allows 20 members and 40 horses, but asks for level 3's 3000 experience,
    // 150 races, 8% wins and fee of 500. At the top both cards are the same, so it repeats the top
    // level's own requirements.
    const Trovenna::GuildUpgradingInfo present = GuildLevelCard(level), next = GuildLevelCard(level + 1);
    return {.exp_to_level_up = next.exp_to_level_up,
            .id = present.id,
            .level = present.level,
            .name = present.name,
            .level_up_cost = next.level_up_cost,
            .max_horse = present.max_horse,
            .max_manager = present.max_manager,
            .max_member = present.max_member,
            .total_race = next.total_race,
            .win_rate = next.win_rate};
}

}  // namespace

Trovenna::GuildRecord GuildCard(Game& game, const Guild& guild, const Account& viewer) {
    Guilds& guilds = game.state.guilds;
    // Without a master's account the card shows the name and id of a blank one.
    const Account master = game.state.accounts.Find(guilds.MasterOf(guild.id)).value_or(Account());

    Trovenna::GuildRecord card;
    card.active = guild.isActive;
    card.avatar = card.sub_avatar = game.files.AddressOf(guild.avatar);
    card.career = Cards::CareerOf(guild.career);
    card.created = UnixSeconds::Of(guild.createdAt);
    card.description = guild.description;
    card.guild_master = master.name;
    card.guild_master_id = master.id;
    card.guild_tag = guild.tag;
    card.id = guild.id;
    card.level = guild.level;
    card.master_guild_level = StandingAt(guild.level);
    // Read back from the card, so master_guild_level has to be filled first.
    card.max_vice_member = card.master_guild_level.max_manager;
    card.name = guild.name;
    card.private_guild = guild.needsApproval;
    card.prize_zomi_old = guilds.Revenue(guild.id, "ZOMI");
    card.prize_talin_old = guilds.Revenue(guild.id, "TALIN");
    card.prize_talin = guilds.Revenue(guild.id, "TALIN_NEW");
    card.prize_orva = guilds.Revenue(guild.id, "ORVA_NEW");
    card.profit_guild = guild.shares.guild;
    card.profit_owner = guild.shares.owner;
    card.profit_renter = guild.shares.renter;
    card.profit_system = guild.shares.system;
    // A member of another guild is a guest here, whatever the role there.
    card.role_in_guild = viewer.guildId == guild.id ? viewer.guildRole : "GUEST";
    card.total_exp = guild.experience;
    card.total_horse = game.state.guildHorses.CountIn(guild.id);
    card.total_member = int(guilds.Members(guild.id).size());
    card.guild_policy = {guild.needsApproval, guild.racesToJoin};
    return card;
}

Trovenna::GuildUpgradingInfo GuildLevelCard(int level) {
    // Callers may ask for one level past the top: 6 gives the card of level 5, and 0 that of level
    // 1. Id and name come from the clamped number, so they tell which level was really described.
    const int number = std::clamp(level, 1, TopGuildLevel);
    const GuildLevel& terms = GuildLevelOf(number);
    const QString name = QString("Level %1").arg(number);
    return {.id = number,
            .discount_change_name_fees = terms.renameDiscount,
            .discount_horse_level_up_fees = terms.levelUpDiscount,
            .exp_bonus = terms.experienceBonus,
            .exp_to_level_up = terms.experience,
            .jp_creation_limit = terms.racesOfRegion,
            .kr_creation_limit = terms.racesOfRegion,
            .level = name,
            .level_up_cost = terms.fee,
            .max_horse = terms.horses,
            .max_manager = terms.managers,
            .max_member = terms.members,
            .name = name,
            .total_race = terms.races,
            .win_rate = terms.winRate,
            .buff_attributes = terms.attributeBuff};
}

}  // namespace server
