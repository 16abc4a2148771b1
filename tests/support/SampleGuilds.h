#pragma once

#include "api/records/AccountRecords.h"
#include "api/records/GuildRecords.h"
#include "engine/data/Record.h"
#include "support/SampleHorse.h"
#include "support/TestDevice.h"

/// Guilds for tests and pictures, and a server that knows them.
namespace Trovenna::GuildSamples {

inline QString Logo(int number) {
    // Eight pictures are used in turn, counted from 1: guild 8 has guild_8 and guild 9 has guild_1
    // again.
    return PictureAddress(QString("guilds/guild_%1.png").arg((number - 1) % 8 + 1));
}

inline GuildRecord Guild(int id, const QString& role = "GUEST") {
    static const QStringList names{"Morning Riders", "Han River Club", "Night Gallop", "Weekend Wonder Mares",
                                   "Old Harbour"};
    // Ids start at 1, because the id is also a divisor below. After five names they repeat, so
    // guild 6 is called and tagged like guild 1 and only its id tells them apart.
    const QString name = names[(id - 1) % names.size()];
    // Figures shrink with the id by whole-number division, which puts the list in descending
    // order: guild 1 has 400 races and 23 members, guild 3 has 133 and 7. From id 24 on there are
    // no members. Guild 2 has a wallet address for its master where the others have a name. The
    // four profit shares add up to 100. The description holds a backslash and an "n", not a real
    // line break.
    return {
        .avatar = Logo(id),
        .career = {.total_number_of_races = 400 / id,
                   .first_count = 80 / id,
                   .second_count = 64 / id,
                   .third_count = 56 / id},
        .created = UnixSeconds(1'650'000'000),
        .description =
            name +
            " races for the joy of it, and shares what it wins.\\nBring a horse, or borrow one of ours.",
        .guild_master = id == 2 ? "0x52908400098527886E0F7030069857D2E4169EE7" : "Gil",
        .guild_master_id = 30 + id,
        .guild_tag = name.left(3).toUpper(),
        .id = id,
        .master_guild_level = {.exp_to_level_up = 8000, .name = "Level 3", .max_horse = 80, .max_member = 30},
        .name = name,
        .prize_zomi_old = 42.5,
        .prize_talin_old = 310,
        .prize_talin = 12262.5,
        .prize_orva = 1000,
        .profit_guild = 20,
        .profit_owner = 40,
        .profit_renter = 30,
        .profit_system = 10,
        .role_in_guild = role,
        .total_exp = 6200 / id,
        .total_horse = 60 / id,
        .total_member = 23 / id};
}

inline GuildUpgradingInfo Level(int number) {
    const QString name = QString("Level %1").arg(number);
    // The decimal points keep fractions: level 3 gives a discount of 7.5 on horse upgrades and a
    // buff of 1.5, where number / 2 in whole numbers would give 1. Horses start one level late,
    // with 0 at level 1 and 80 at level 3.
    return {.discount_change_name_fees = 5. * number,
            .discount_horse_level_up_fees = 2.5 * number,
            .exp_bonus = 2. * number,
            .exp_to_level_up = 6200,
            .level = name,
            .level_up_cost = 1000,
            .max_horse = 40 * (number - 1),
            .max_manager = number,
            .max_member = 10 * number,
            .name = name,
            .total_race = 400,
            .win_rate = 20,
            .buff_attributes = number / 2.};
}

inline void ServeGuilds(TestHttp& http, int count, int pages = 1) {
    // With no guilds there are no pages either, whatever the caller passed.
    GuildListResponse page{200, {.total_page = count ? pages : 0}};
    for (int id = 1; id <= count; ++id) page.data.records << Guild(id);
    http.Always("/guilds/guilds-list", 200, engine::WriteRecord(page));
}

inline void ServeLevels(TestHttp& http, const GuildUpgradingInfo& next) {
    // The level to come goes first and the guild's present one, level 3, second.
    http.Always("/info/upgrade-guild", 200,
                engine::WriteRecord(GuildUpgradingResponse{200, {next, Level(3)}}));
}

/// The player is in this guild, in the role that it names; in none, where it has no id.
inline void ServeMembership(TestHttp& http, const GuildRecord& guild, double fee = 100) {
    // Guild id and role are copied from the guild, so the user's answer can't contradict the
    // guild's own one below.
    const UserInfomation player{.id = 7,
                                .name = "Ana",
                                .total_race = 12,
                                .vrx_id = "v7",
                                .guild_id = guild.id,
                                .role_in_guild = guild.role_in_guild};
    GuildMasterData terms{true, fee, {}};
    // Eight logos are one full round of Logo, so none is offered twice.
    for (int number = 1; number <= 8; ++number) terms.logos << Logo(number);
    http.Always("/user/information", 200, engine::WriteRecord(UserInfomationResponse{200, player}));
    http.Always("/guild-master-data", 200, engine::WriteRecord(GuildMasterResponse{200, terms}));
    http.Always(QString("/guilds/information/%1").arg(guild.id), 200,
                engine::WriteRecord(GuildInformationResponse{200, guild}));
}

}  // namespace Trovenna::GuildSamples
