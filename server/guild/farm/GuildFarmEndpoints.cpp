/*
 * Answers the requests about horses in the guilds' farm. The lists filter the horses, count them,
 * cut out one page and turn that into records, while requests that change something hand their
 * values to a GuildFarmOffice, which keeps the rules. A move between wallet and farm takes two
 * steps: the request checks it and prepares a transaction, and the handler added under the same
 * path carries it out. Two hooks on the calendar let the office note a rented horse's entry and
 * later divide its prizes.
 */
#include "server/guild/farm/GuildFarmEndpoints.h"

#include <QJsonArray>
#include <QJsonDocument>

#include "api/records/GuildRecords.h"
#include "api/records/LendingRecords.h"
#include "server/Cards.h"
#include "server/Clock.h"
#include "server/Search.h"
#include "server/guild/GuildRights.h"
#include "server/guild/farm/GuildFarmOffice.h"
#include "server/http/Fields.h"
#include "server/http/Paging.h"

namespace server {

namespace {

using Stall = GuildFarmOffice::Stall;

// Records

Trovenna::Owner FarmPerson(Game& game, int accountId) {
    // An id without account, such as the renterId 0 of a horse that nobody rents, gives an empty
    // record instead of a failure.
    const auto account = game.state.accounts.Find(accountId);
    return account ? Cards(game).Owner(*account) : Trovenna::Owner();
}

/// Under the name of the guild that it is in, which need not be its owner's.
Trovenna::HorseDetailData StallHorse(Game& game, const Stall& stall) {
    // For a horse in no guild this is the empty Guild, so the record shows id 0 and no name.
    const Guild guild = game.state.guilds.Find(stall.place.guildId);
    Trovenna::HorseDetailData horse = Cards(game).Detail(stall.horse);
    horse.guild = {guild.tag, guild.id, guild.name, game.files.AddressOf(guild.avatar)};
    return horse;
}

// Picks from the full detail what a row of the farm shows. The career comes from the stall, where
// the office counts rented runs only, and not from the horse, whose own career covers more than
// its time in this guild.
Trovenna::GuildFarmMyHorseRecord StallRow(Game& game, const Stall& stall) {
    const Trovenna::HorseDetailData horse = StallHorse(game, stall);
    return {.career = Cards::CareerOf(stall.place.career),
            .horse = {.avatar = horse.avatar,
                      .equipped_boost_item = horse.equipped_boost_item,
                      .gender = horse.gender,
                      .id = horse.id,
                      .token_id = horse.token_id,
                      .name = horse.name,
                      .racing_class = horse.racing_class,
                      .sub_avatar = horse.sub_avatar,
                      .run_type_code = horse.run_type_code,
                      .characteristic = horse.characteristic,
                      .weapon_items_equipped = horse.weapon_items_equipped,
                      .hair_color = horse.hair_color,
                      .msp_details = horse.msp_details,
                      .bloodline = horse.bloodline,
                      .region = horse.region,
                      .is_new_record = horse.is_new_record},
            .horse_guild = horse.guild,
            .id = horse.id,
            .lending_status = stall.Status(),
            .owner = horse.owner,
            .renter = FarmPerson(game, stall.horse.renterId)};
}

// Takes the horse's own career, unlike StallRow, since a banned horse need not stand in any guild.
Trovenna::GuildHorseBlacklistRecord BannedHorseRow(const Trovenna::HorseDetailData& horse, qint64 since) {
    return {.avatar = horse.avatar,
            .block_since = UnixSeconds::Of(since),
            .bloodline = horse.bloodline,
            .career = horse.career,
            .characteristic = horse.characteristic,
            .racing_class = horse.racing_class,
            .gender = horse.gender,
            .region = horse.region,
            .id = horse.id,
            .name = horse.name,
            .owner = horse.owner,
            .run_type = {horse.run_type_code},
            .sub_avatar = horse.sub_avatar,
            .token_id = horse.token_id,
            .vip_pass = horse.msp_details.msp,
            .is_new_record = horse.is_new_record,
            .equipped_boost_item = horse.equipped_boost_item,
            .hair_color = horse.hair_color,
            .weapon_items_equipped = horse.weapon_items_equipped};
}

// Lists

bool IsHorseSought(const Horse& horse, const Request& request) {
    // An empty region lets all regions pass, and a given one must match exactly. The id must match
    // as a whole: a search for 12 finds horse 12 by its id, but not horse 123.
    const QString search = request.Query("search").trimmed(), region = request.Query("region");
    return (region.isEmpty() || region == horse.region) &&
           (Holds(horse.name, search) || search == QString::number(horse.id));
}

/// "rank-desc" puts the best first. Without a sort, those that came last stand first.
void SortStalls(QList<Stall>& stalls, const QString& sort) {
    // Sorts upwards by one key for all kinds of sort. Where the sort is not by rank, each career
    // is empty and compares equal, so the name decides, or else the time. The horse's id comes
    // last, which gives stalls of the same time a fixed order, so that pages fit together from one
    // request to the next.
    std::ranges::sort(stalls, {}, [&](const Stall& stall) {
        const Career career = sort.startsWith("rank") ? stall.place.career : Career();
        return std::tuple(career.first, career.second, career.third, career.races,
                          sort.contains("name") ? stall.horse.name.toLower() : QString(), stall.place.since,
                          stall.horse.id);
    });
    // Turns the whole order round, ties included. Anything that does not end in "-asc" counts as
    // downwards, also an empty sort: with 3 and 5 wins, "rank-desc" puts the 5 first.
    if (!sort.endsWith("-asc")) std::ranges::reverse(stalls);
}

// Shared by the player's own stalls and those of a guild, which differ just in the places that
// they pass in.
Answer ListStalls(Game& game, const Request& request, const QList<GuildHorse>& places) {
    const QString status = request.Query("status");
    QList<Stall> stalls;
    for (const GuildHorse& place : places) {
        // Each place must have its horse, because value() throws without one.
        const Stall stall{game.state.horses.Find(place.horseId).value(), place};
        const bool isOwn = stall.horse.ownerId == request.account.id;
        if (IsHorseSought(stall.horse, request) && (status.isEmpty() || status == stall.Status()) &&
            (isOwn || request.Query("myHorse") != "true"))
            stalls << stall;
    }
    // Sorting and counting come before the page is cut, so the total covers all matches. The
    // look-ups in StallRow are then made for the horses of one page only.
    SortStalls(stalls, request.Query("sort"));

    const Paging paging(request);
    Trovenna::GuildFarmMyHorseResponse response{200, {}};
    paging.Number(response.data, int(stalls.size()));
    for (const Stall& stall : paging.Cut(stalls)) response.data.records << StallRow(game, stall);
    return Accept(response);
}

// Lists the player's own horses for which belongs is true. The caller's rule is asked after the
// search, so horses that don't match are spared its look-ups.
Answer ListOwnHorsesThat(Game& game, const Request& request,
                         const std::function<bool(const Horse&)>& belongs) {
    QList<Horse> horses = game.state.horses.OwnedBy(request.account.id);
    horses.removeIf([&](const Horse& horse) { return !IsHorseSought(horse, request) || !belongs(horse); });

    const Paging paging(request);
    Trovenna::HorseDetailListDataResponse response{200, {}};
    paging.Number(response.data, int(horses.size()));
    for (const Horse& horse : paging.Cut(horses))
        response.data.records << Cards(game).ShownTo(request.account, horse);
    return Accept(response);
}

Answer ListHorsesToRegister(Game& game, const Request& request) {
    return ListOwnHorsesThat(game, request, [&](const Horse& horse) {
        // An empty farm means that the horse is in the wallet, which is also how Transfer leaves
        // it on the way out.
        return horse.isActive && horse.farm.isEmpty() && !game.state.races.IsEntered(horse.id);
    });
}

Answer ListHorsesToPut(Game& game, const Request& request) {
    return ListOwnHorsesThat(game, request, [&](const Horse& horse) {
        // A horse that has no place in the guild farm gets an empty status from StallOf, so it is
        // left out here without a refusal.
        return GuildFarmOffice(game).StallOf(horse.id).Status() == "IN_FARM";
    });
}

Answer ListMyStalls(Game& game, const Request& request) {
    return ListStalls(game, request, game.state.guildHorses.OwnedBy(request.account.id));
}

Answer ListGuildStalls(Game& game, const Request& request) {
    // No membership is asked for: players from outside can look through a guild's stalls as long
    // as it is not disbanded.
    return ListStalls(game, request, game.state.guildHorses.In(RequireGuild(game.state, request.Id(0)).id));
}

// Managers and the master only. The horses are read once to filter the bans, and those on the page
// once more for their rows.
Answer ListBannedHorses(Game& game, const Request& request) {
    const auto horseOf = [&](const GuildHorses::Ban& ban) {
        return game.state.horses.Find(ban.horseId).value();
    };
    QList<GuildHorses::Ban> bans =
        game.state.guildHorses.BansOf(RequireManager(game.state, request.account, request.Id(0)).id);
    bans.removeIf([&](const GuildHorses::Ban& ban) { return !IsHorseSought(horseOf(ban), request); });

    const Paging paging(request);
    Trovenna::GuildHorseBlacklistResponse response{200, {}};
    paging.Number(response.data, int(bans.size()));
    for (const GuildHorses::Ban& ban : paging.Cut(bans))
        response.data.records << BannedHorseRow(Cards(game).Detail(horseOf(ban)), ban.since);
    return Accept(response);
}

// One horse

Answer ShowStall(Game& game, const Request& request) {
    GuildHorses& farm = game.state.guildHorses;
    // Refuses an unknown horse, but one without a stall goes through and is shown with an empty
    // status.
    const Stall stall = GuildFarmOffice(game).StallOf(request.Id(0));
    const Guild guild = game.state.guilds.Find(stall.place.guildId);
    // The empty Guild would bring its default shares of 10, 20, 40 and 30, so a horse in no guild
    // gets zeros instead.
    const Guild::Shares shares = guild.id ? guild.shares : Guild::Shares{0, 0, 0, 0};
    // Without a running rental, the days and both times below come from an empty one.
    const GuildRental rental = farm.RunningRental(stall.horse.id).value_or(GuildRental());

    Trovenna::GuildHorseDetailData detail{
        .horse = Cards(game).ShownTo(request.account, stall.horse, StallHorse(game, stall)),
        .id = stall.horse.id};
    // Asks about the guild of the player who is looking, which need not be the one that the horse
    // stands in.
    detail.horse.block_since = UnixSeconds::Of(farm.BannedSince(request.account.guildId, stall.horse.id));
    detail.guild_info = {
        detail.horse.guild.avatar, guild.id, guild.name, double(shares.guild), double(shares.owner),
        double(shares.renter)};
    detail.lending_info = {.end_date = UnixSeconds::Of(rental.endAt),
                           .is_owner = stall.horse.ownerId == request.account.id,
                           .lending_status = stall.Status(),
                           .owner = detail.horse.owner,
                           .revenue = farm.RevenueOf(guild.id, stall.horse.id),
                           .rent_days = rental.days,
                           .renter = FarmPerson(game, stall.horse.renterId),
                           .start_date = UnixSeconds::Of(rental.startAt),
                           .career = Cards::CareerOf(stall.place.career)};
    // The stall keeps durations alone, so each goes out with a 0 beside it.
    for (int days : stall.place.offeredDays) detail.lending_info.price_configs.append({days, 0});
    return Accept(Trovenna::GuildHorseDetailResponse{200, detail});
}

// Moving it

QList<int> HorseIdsOf(const Request& request) {
    QList<int> ids;
    // A body that can't be read, or has no horse_ids, gives an empty list, which both users of
    // this function refuse. An entry that is not a number becomes 0.
    for (const QJsonValue id : QJsonDocument::fromJson(request.body)["horse_ids"].toArray())
        ids << id.toInt();
    return ids;
}

QList<int> OfferedDaysOf(const Request& request) {
    QList<int> days;
    // Takes over just the days. Whether they are allowed is for Offer to check.
    for (const auto& config : engine::ReadRecord<Trovenna::LendingInfo>(request.body).price_configs)
        days << config.day;
    return days;
}

// Sets up both halves of a move. The path is the route and also the name of the transaction's
// kind, which ties what is prepared here to the handler that carries it out. The horse's id
// travels between them as text: 17 goes in as "17" and toInt brings it back.
void AddGuildFarmTransfer(Router& router, Game& game, const QString& path, GuildFarmOffice::Way way) {
    // The handler outlives this call, so it holds a copy of the way. The game is held by reference
    // and has to live as long as the transactions do.
    game.state.transactions.AddKind(path, [&game, way](int accountId, const QByteArray& horseId) {
        GuildFarmOffice(game).Transfer(accountId, horseId.toInt(), way);
    });
    const auto prepare = [&game, path, way](const Request& request) {
        const QList<int> ids = HorseIdsOf(request);
        // The prepared transaction has room for a single id.
        if (ids.size() != 1) throw Refusal{400, "Horses are moved one at a time."};
        // Checked here so that the player hears of a refusal before there is a nonce. Transfer
        // checks again, because the horse may have changed its place in between.
        GuildFarmOffice(game).CheckTransfer(request.account.id, ids.first(), way);
        const QString nonce =
            game.state.transactions.Prepare(request.account.id, path, QByteArray::number(ids.first()));
        return Accept(Trovenna::SpecialRaceTransactionResponse{
            200, {.nonce = nonce, .owner = request.account.address, .token_ids = ids}});
    };
    router.Add({{"POST", path, prepare}});
}

}  // namespace

void AddGuildFarmEndpoints(Router& router, Game& game) {
    using Office = GuildFarmOffice;
    // Makes a request handler out of one deed, with a new office for each request. The deeds below
    // capture nothing, which is what lets them turn into plain function pointers. If a deed
    // throws, Done is not reached.
    const auto order = [&game](void (*deed)(Office, const Request&)) {
        return [&game, deed](const Request& request) {
            deed(Office(game), request);
            return Done();
        };
    };
    // Here {0} is the horse. In the paths written out in full below it is the guild, except in
    // withdraw-from-guild, where TakeOut reads it as the horse. The two blacklist changes name the
    // guild first and the horse second.
    const QString horse = "/guilds/guild-farms/horses/{0}";
    router.Add({
        {"GET", "/guilds/my-horses/available", With(game, ListHorsesToRegister)},
        {"GET", "/guilds/my-horses", With(game, ListHorsesToPut)},
        {"GET", "/guilds/guild-farms/my-horses", With(game, ListMyStalls)},
        {"GET", "/guilds/guild-farms/{0}", With(game, ListGuildStalls)},
        {"GET", "/guilds/{0}/horse-blacklist", With(game, ListBannedHorses)},
        {"GET", horse, With(game, ShowStall)},
        {"PUT", "/guilds/{0}/to-guild-farm",
         order([](Office office, const Request& r) { office.Put(r.account, r.Id(0), HorseIdsOf(r)); })},
        {"PUT", "/guilds/{0}/withdraw-from-guild",
         order([](Office office, const Request& r) { office.TakeOut(r.account, r.Id(0)); })},
        {"POST", horse + "/send-to-market",
         order([](Office office, const Request& r) { office.Offer(r.account, r.Id(0), OfferedDaysOf(r)); })},
        {"POST", horse + "/back-to-farm",
         order([](Office office, const Request& r) { office.EndOffer(r.account, r.Id(0)); })},
        {"POST", horse + "/rent", order([](Office office, const Request& r) {
             // A day that is not a number reads as 0, and Rent refuses what is not on offer.
             office.Rent(r.account, r.Id(0), ReadFields(r.body)["day"].toInt());
         })},
        {"POST", horse + "/withdraw-from-market",
         order([](Office office, const Request& r) { office.EndRental(r.account, r.Id(0)); })},
        {"PUT", "/guilds/{0}/add/{1}/horse-black-list",
         order([](Office office, const Request& r) { office.Ban(r.account, r.Id(0), r.Id(1)); })},
        {"PUT", "/guilds/{0}/cancel/{1}/horse-black-list",
         order([](Office office, const Request& r) { office.Unban(r.account, r.Id(0), r.Id(1)); })},
    });
    AddGuildFarmTransfer(router, game, "/guilds/add-horse", Office::Way::In);
    AddGuildFarmTransfer(router, game, "/guilds/withdraw-horse", Office::Way::Out);
    // The two hooks depend on each other: SharePrizes divides only the prizes of entries for which
    // KeepShares has stored a run.
    game.calendar.Gates().onEntered.push_back(
        [&game](const Entry& entry) { Office(game).KeepShares(entry); });
    game.calendar.onSettled.push_back([&game](const Race& race) { Office(game).SharePrizes(race); });
}

}  // namespace server
