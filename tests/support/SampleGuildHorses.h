/*
 * Builds the horses of a guild's farm in their lending states, and the paged answers that list
 * them. The single-horse builder is the root: the farm page, the blacklist and the list of horses
 * to register all call it and copy what their record needs. It fills a horse in steps and returns
 * early, so a status decides how much of the record is there. Ownership is told from the side of
 * player 7, and the numbers passed in become the ids.
 */
#pragma once

#include "api/records/GuildRecords.h"
#include "support/SampleHorse.h"

namespace Trovenna {

/// A horse of guild 1, as player 7 sees it. While it is rented, Jin has it for 7 days.
inline GuildHorseDetailData SampleGuildHorse(const QString& status, bool isOwn, int number = 1) {
    GuildHorseDetailData detail{.horse = SampleHorse(number), .id = number};
    LendingInfo& lending = detail.lending_info;
    lending.lending_status = status;
    lending.is_owner = isOwn;
    lending.owner.id = isOwn ? 7 : 8;
    lending.owner.name = isOwn ? "Ana" : "Haru";
    // Done before the first return, so that a horse in its owner's farm names its owner as well.
    detail.horse.owner = lending.owner;
    // Each status keeps what the one before it has: "IN_FARM" stops here, "GUILD_FARM" adds guild,
    // career and revenue, "ON_MARKET" adds prices, and "RENTING" adds the renter and dates. An
    // unknown status is treated like "ON_MARKET".
    if (status == "IN_FARM") return detail;

    detail.guild_info = {
        .id = 1, .name = "Morning Riders", .profit_guild = 20, .profit_owner = 40, .profit_renter = 30};
    detail.horse.guild = {"MRN", 1, "Morning Riders"};
    lending.career = {.total_number_of_races = 4, .first_count = 1, .second_count = 1};
    lending.revenue = {{12.5, "TALIN_NEW"}, {140, "ORVA_NEW"}};
    if (status != "GUILD_FARM") lending.price_configs = {{1, 0}, {7, 0}};
    if (status != "RENTING") return detail;

    lending.renter.id = 9;
    lending.renter.name = "Jin";
    lending.rent_days = 7;
    lending.start_date = UnixSeconds(1'710'000'000);
    // Derived from the start, and must span the same 7 days as rent_days.
    lending.end_date = UnixSeconds(lending.start_date.count + 7 * 24 * 3600);
    return detail;
}

/// A page of a guild's farm, with horses in every state. Every third one is player 7's.
inline GuildFarmMyHorseResponse SampleGuildHorsePage(int horses, int pages = 1) {
    // The total assumes that each page is as full as this one: 12 horses and 3 pages announce 36.
    // The limit stays 10 even when more horses are put on the page.
    GuildFarmMyHorseResponse page{200, {10, 1, pages, horses * pages}};
    for (int n = 1; n <= horses; ++n) {
        // Horse 1 is in the guild's farm, 2 on the market, 3 rented and 4 in its owner's farm,
        // then it starts again.
        const QString status = QStringList{"IN_FARM", "GUILD_FARM", "ON_MARKET", "RENTING"}[n % 4];
        // Members are bound by their declared order, not by name, so a change to the record's
        // fields has to be followed here. Player 7 owns horses 1, 4, 7 and 10, which between them
        // have all four statuses; a page of ten is enough to show each as one's own.
        const auto [guild, horse, id, lending] = SampleGuildHorse(status, n % 3 == 1, n);
        page.data.records.append({.career = lending.career,
                                  .horse = {.avatar = horse.avatar,
                                            .gender = horse.gender,
                                            .id = n,
                                            .token_id = n,
                                            .name = horse.name,
                                            .racing_class = horse.racing_class,
                                            .sub_avatar = horse.sub_avatar,
                                            .msp_details = {n == 2},
                                            .bloodline = horse.bloodline,
                                            .region = horse.region,
                                            .is_new_record = n == 3},
                                  .horse_guild = horse.guild,
                                  .id = n,
                                  .lending_status = status,
                                  .owner = lending.owner,
                                  .renter = lending.renter});
    }
    return page;
}

inline GuildHorseBlacklistResponse SampleHorseBlacklist(int horses, int pages = 1) {
    GuildHorseBlacklistResponse page{200, {10, 1, pages, horses * pages}};
    for (int n = 1; n <= horses; ++n) {
        // Passing false makes Haru the owner of each, never the player.
        const HorseDetailData horse = SampleGuildHorse("IN_FARM", false, n).horse;
        page.data.records.append({.avatar = horse.avatar,
                                  .block_since = UnixSeconds(1'710'000'000),
                                  .bloodline = horse.bloodline,
                                  .career = horse.career,
                                  .racing_class = horse.racing_class,
                                  .gender = horse.gender,
                                  .region = horse.region,
                                  .id = n,
                                  .name = horse.name,
                                  .owner = horse.owner,
                                  .token_id = n,
                                  .vip_pass = n == 3});
    }
    return page;
}

/// One page of ten of the player's `total` horses, to register or to put into a guild.
inline HorseDetailListDataResponse SampleHorsesToRegister(int total, int page = 1) {
    HorseDetailListDataResponse response{200, {}};
    response.data.page = page;
    response.data.total = total;
    // Rounds up: 25 horses make 3 pages, 30 also make 3, and none make 0.
    response.data.total_page = (total + 9) / 10;
    // Page 3 of 25 horses holds numbers 21 to 25. A page past the end has no records but still
    // reports the full total.
    for (int n = page * 10 - 9; n <= std::min(total, page * 10); ++n)
        response.data.records << SampleGuildHorse("IN_FARM", true, n).horse;
    return response;
}

}  // namespace Trovenna
