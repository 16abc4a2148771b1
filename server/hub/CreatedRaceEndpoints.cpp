/*
 * Lets players create and cancel races of their own, lists such races and tells the limits and
 * fees. All rules on limits and creation fees come from the one table AllTerms, which Create
 * enforces and TellLimits and TellFees show. Create checks first, then charges, then publishes;
 * reading the order, finding races and listing them are shared with the other race code.
 */
#include "server/hub/CreatedRaceEndpoints.h"

#include "api/records/RaceCreationRecords.h"
#include "api/records/RaceRecords.h"
#include "server/economy/Payments.h"
#include "server/guild/GuildRights.h"
#include "server/hub/RaceEndpoints.h"
#include "server/hub/RaceOrder.h"

namespace server {

namespace {

constexpr auto Currency = "ORVA_NEW";

struct Terms {
    const char* region;
    int dailyLimit;
    double free, freePrize, paid;  // the fee of each kind of race
};
constexpr Terms AllTerms[] = {{"TOKYO", 5, 5, 10, 20}, {"SEOUL", 3, 4, 8, 15}};

// A region that isn't in the table has no fees or limit, so no race can be created there.
const Terms& TermsOf(const QString& region) {
    const Terms* terms = std::ranges::find(AllTerms, region, &Terms::region);
    if (terms == std::end(AllTerms)) throw Refusal{400, "There is no such region."};
    return *terms;
}

Answer Create(Game& game, const Request& request) {
    const auto wish = engine::ReadRecord<Trovenna::CreateRaceSettings>(request.body);
    auto [race, closesAt] = ReadRaceOrder(wish, request.account.id, game.clock.Now());

    const Terms& terms = TermsOf(race.region);
    // With TOKYO's limit of 5, a count of five already refuses the next race.
    if (game.state.races.CreatedOnDayOf(race) >= terms.dailyLimit)
        throw Refusal{400, "You have reached today's limit of races in this region."};
    // An entry fee decides first, whatever the prize. In TOKYO, a race without entry fee costs 10
    // with a prize and 5 without one.
    race.creationFee = race.entryFee > 0 ? terms.paid : race.prize > 0 ? terms.freePrize : terms.free;
    // Fee and payout are charged as one sum, and before publishing, so that a refusal thrown by
    // Charge leaves no race behind.
    Charge(game.state.accounts, race.authorId, Currency, race.creationFee + race.Payout());
    game.calendar.Publish(race, closesAt);
    return Done();
}

Answer Delete(Game& game, const Request& request) {
    const Race race = FindRace(game, request.arguments[0]);
    if (race.guildId)  // whoever created it: the guild has paid
        RequireMaster(game.state, request.account, race.guildId);
    else if (race.authorId != request.account.id)
        throw Refusal{400, "Only its creator can cancel this race."};
    // Past Open, a race can't be cancelled this way, not even by those who have the right to it.
    if (race.status != RaceStatus::Open) throw Refusal{400, "It is too late to cancel this race."};
    game.calendar.Cancel(race, Canceller::Creator);
    return Done();
}

Answer List(Game& game, const Request& request) {
    using enum RaceStatus;
    Races::Filter filter = ReadRaceFilter(request);
    filter.onlyPlayerMade = true;
    // Replaces the statuses and the order that ReadRaceFilter took from the request. "CLOSED" here
    // means all that is past Open, newest first; any other status gives the open races.
    filter.newestFirst = request.Query("status") == "CLOSED";
    filter.statuses = filter.newestFirst ? QList{Scheduling, Waiting, Live, Result, Closed} : QList{Open};
    return ListRaces(game, request, filter);
}

Answer TellLimits(const Request&) {
    Trovenna::LimitRaceCanCreeateEachDayByUserResponse response;
    for (const Terms& terms : AllTerms)
        response.data.race_creation_limit_by_regions.append({terms.dailyLimit, terms.region});
    return Accept(response);
}

Answer TellFees(const Request&) {
    Trovenna::FeeCreeateRaceResponse response;
    // The record wants paid, free and free with prize, which isn't the order in Terms. All are
    // doubles, so the compiler wouldn't notice a swap.
    for (const Terms& terms : AllTerms)
        response.data.fee_create_race.append(
            {{Currency, terms.paid}, {Currency, terms.free}, {Currency, terms.freePrize}, terms.region});
    return Accept(response);
}

}  // namespace

void AddCreatedRaceEndpoints(Router& router, Game& game) {
    router.Add({
        {"GET", "/user-created/creation-limit", TellLimits},
        {"GET", "/user-created/fee", TellFees},
        {"GET", "/user-created/races/list", With(game, List)},
        {"POST", "/user-created/race/create", With(game, Create)},
        {"POST", "/user-created/race/cancel/{0}", With(game, Delete)},
    });
}

}  // namespace server
