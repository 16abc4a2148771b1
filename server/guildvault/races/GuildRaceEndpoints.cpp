#include "server/guildvault/races/GuildRaceEndpoints.h"

#include "api/records/GuildVaultRecords.h"
#include "server/guild/GuildRights.h"
#include "server/guildvault/races/GuildRaceOffice.h"
#include "server/hub/RaceEndpoints.h"
#include "server/hub/RaceOrder.h"

namespace server {

namespace {

struct GuildTerms {
    int dailyLimit;
    Trovenna::FeeCreateRaceInfo fees;
};

const GuildTerms AllGuildTerms[] = {
    {5,
     {.paid = {"ORVA_NEW", 40}, .free = {"ORVA_NEW", 20}, .free_prize = {"ORVA_NEW", 30}, .region = "TOKYO"}},
    {3,
     {.paid = {"ORVA_NEW", 30},
      .free = {"ORVA_NEW", 15},
      .free_prize = {"TALIN_NEW", 25},
      .region = "SEOUL"}},
};

const GuildTerms& GuildTermsOf(const QString& region) {
    for (const GuildTerms& terms : AllGuildTerms)
        if (terms.fees.region == region) return terms;
    throw Refusal{400, "There is no such region."};
}

int GuildOfMember(Game& game, const Request& request) {
    return RequireMember(game.state, request.account, request.arguments[0].toInt()).id;
}

int GuildOfMaster(Game& game, const Request& request) {
    return RequireMaster(game.state, request.account, request.arguments[0].toInt()).id;
}

GuildRaces::Rewards ReadRewards(const QList<Trovenna::RaceItemRewardInfo>& places, const Race& race) {
    constexpr int MostOfAPlace = 12;
    GuildRaces::Rewards rewards;
    for (const Trovenna::RaceItemRewardInfo& place : places) {
        if (place.position < 1 || place.position > race.maxGate)
            throw Refusal{400, "There is a reward for a place too many."};
        if ((rewards[place.position] << Goods::In(place.value)).size() > MostOfAPlace)
            throw Refusal{400, "A place has 12 rewards at most."};
    }
    return rewards;
}

void RequireRoomFor(Game& game, const Race& race) {
    const QList<Race> unfinished = game.state.races.Unfinished();
    if (std::ranges::count(unfinished, race.guildId, &Race::guildId) > 0)
        throw Refusal{400, "Your guild can hold one race at a time."};
    if (game.state.races.CreatedOnDayOf(race) >= GuildTermsOf(race.region).dailyLimit)
        throw Refusal{400, "Your guild has reached today's limit of races in this region."};
}

Answer CreateGuildRace(Game& game, const Request& request) {
    const int guildId = GuildOfMaster(game, request);
    const auto wish = engine::ReadRecord<Trovenna::GuildCreateRaceSettings>(request.body);
    auto [race, closesAt] = ReadRaceOrder(wish, request.account.id, game.clock.Now());
    race.guildId = guildId;
    RequireRoomFor(game, race);

    const Trovenna::FeeCreateRaceInfo& fees = GuildTermsOf(race.region).fees;
    const auto& price = race.entryFee > 0 ? fees.paid : race.prize > 0 ? fees.free_prize : fees.free;
    race.creationFee = price.fee;
    race.id = game.calendar.Publish(race, closesAt);
    GuildRaceOffice(game).Fund(
        race, price.currency,
        ReadRewards(wish.rewards.value_or(QList<Trovenna::RaceItemRewardInfo>()), race));
    return Done();
}

Answer ListGuildRaces(Game& game, const Request& request) {
    using enum RaceStatus;
    Races::Filter filter = ReadRaceFilter(request);
    filter.guildId = GuildOfMember(game, request);
    filter.newestFirst = request.Query("status") == "CLOSED";
    filter.statuses =
        filter.newestFirst ? QList{Scheduling, Waiting, Live, Result, Closed, Cancel} : QList{Open};
    return ListRaces(game, request, filter);
}

Answer TellGuildLimits(Game& game, const Request& request) {
    GuildOfMember(game, request);
    Trovenna::GuildCreateRaceLimitResponse response{200, {}};
    for (const GuildTerms& terms : AllGuildTerms) response.data.append({terms.dailyLimit, terms.fees.region});
    return Accept(response);
}

Answer TellGuildFees(const Request&) {
    Trovenna::FeeCreeateRaceResponse response;
    for (const GuildTerms& terms : AllGuildTerms) response.data.fee_create_race << terms.fees;
    return Accept(response);
}

Answer TellConditions(Game& game, const Request& request) {
    return Accept(Trovenna::GuildCreateRaceConditionResponse{
        200, game.state.guildRaces.ConditionsOf(GuildOfMember(game, request))});
}

Answer SetConditions(Game& game, const Request& request) {
    const int guildId = GuildOfMaster(game, request);
    const auto conditions = engine::ReadRecord<Trovenna::GuildCreateRaceConditionInfo>(request.body);
    if (conditions.horses_in_guild < 0 || conditions.total_race < 0)
        throw Refusal{400, "A requirement can't be negative."};
    game.state.guildRaces.SetConditions(guildId, conditions);
    return TellConditions(game, request);
}

void MoveRevenue(Game& game, int guildId, const QString& currency, double amount) {
    game.state.vaults.Give(guildId, Goods::OfCoins(currency, amount));
    SpendRevenue(game.state, guildId, currency, amount);
}

Answer DepositRevenue(Game& game, const Request& request) {
    const int guildId = GuildOfMaster(game, request);
    const auto deposits =
        engine::ReadRecord<QList<Trovenna::GuildDepositFromGuildRevenue_Info>>(request.body);
    if (deposits.isEmpty()) throw Refusal{400, "Nothing was chosen."};
    for (const auto& deposit : deposits)
        MoveRevenue(game, guildId, deposit.type_item.value_or(""), deposit.total.ToDouble());
    return Done();
}

Answer DepositOneAmount(Game& game, const Request& request) {
    MoveRevenue(game, GuildOfMaster(game, request), request.arguments[2], request.arguments[1].toDouble());
    return Done();
}

}  // namespace

void AddGuildRaceEndpoints(Router& router, Game& game) {
    game.calendar.onSettled.push_back([&game](const Race& race) { GuildRaceOffice(game).Settle(race); });
    game.calendar.onCancelled.push_back(
        [&game](const Race& race, Canceller canceller) { GuildRaceOffice(game).Refund(race, canceller); });

    router.Add({
        {"GET", "/guild/races/fee", TellGuildFees},
        {"GET", "/guild/races/creation-limit/{0}", With(game, TellGuildLimits)},
        {"GET", "/guild/races/{0}/list", With(game, ListGuildRaces)},
        {"POST", "/guild/races/create/{0}", With(game, CreateGuildRace)},
        {"GET", "/guild/races/participation/conditions/{0}", With(game, TellConditions)},
        {"POST", "/guild/races/participation/conditions/{0}", With(game, SetConditions)},
        {"POST", "/guild/vault/deposit-vault/guild-revenue/{0}", With(game, DepositRevenue)},
        {"POST", "/guild/vault/deposit-vault/guild-revenue/{0}/{1}/{2}", With(game, DepositOneAmount)},
    });
}

}  // namespace server
