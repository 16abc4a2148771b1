/*
 * Answers what the game asks about adverts, and pays boosters for the watched ones. Each of these
 * requests first tells the advert partner which account is asking, then runs a handler that works
 * on the account's duties and its record for the current day. A separate control request, open to
 * anyone, sets an account's duties and the fate of the next advert. All handlers share one partner
 * object.
 */
#include "server/messaging/AdvertEndpoints.h"

#include <QJsonDocument>
#include <QJsonObject>

#include "api/records/AdvertRecords.h"
#include "api/records/CommonRecords.h"
#include "server/http/Fields.h"
#include "server/messaging/AdvertPartner.h"

namespace server {

namespace {

/// What one advert pays. Two sponsors give carrots.
constexpr std::pair<const char*, int> Rewards[] = {
    {"Plain Carrot", 1}, {"Plain Speed Tonic", 1}, {"Plain Carrot", 2}};

// The search result is dereferenced unchecked, so each name in Rewards must be spelled exactly
// like a kind in BoosterKind::All().
const BoosterKind& KindNamed(const QString& name) {
    return *std::ranges::find(BoosterKind::All(), name, &BoosterKind::name);
}

Answer TrackView(Game& game, int player) {
    const Adverts::Duties duties = game.state.adverts.DutiesOf(player);
    const QJsonObject data{{"is_watched", game.state.adverts.DayOf(player, game.clock.Now()).hasWatchedDaily},
                           {"daily_ad_enabled", duties.daily},
                           {"claim_ad_required", duties.claim}};
    return {200, QJsonDocument(QJsonObject{{"code", 200}, {"data", data}}).toJson(QJsonDocument::Compact)};
}

Answer UpdateAdRequired(Game& game, int player) {
    Adverts::Day day = game.state.adverts.DayOf(player, game.clock.Now());
    day.hasWatchedDaily = true;
    game.state.adverts.SaveDay(player, game.clock.Now(), day);
    return Done();
}

Answer IncrementView(Game& game, int player) {
    Adverts::Day day = game.state.adverts.DayOf(player, game.clock.Now());
    // The fifth call of a day raises paid to 5 and passes; a sixth would make it 6 and is refused.
    // Only the local copy has been raised by then, so the stored count stays at 5.
    if (++day.paid > Adverts::DailyLimit) throw Refusal{400, "You have watched all ads for today."};
    game.state.adverts.SaveDay(player, game.clock.Now(), day);
    // Plain Carrot is listed twice, so it is given twice for one advert: first 1, then 2.
    for (const auto& [name, quantity] : Rewards)
        game.state.boosters.Give(player, KindNamed(name).id, quantity);
    return Done();
}

// The account plays no part in the list; the parameter is there because add takes handlers of one
// signature.
Answer RewardBoosters(Game& game, int) {
    Trovenna::RewardBoosterDataWrapper list;
    for (const auto& [name, quantity] : Rewards) {
        const QString picture = game.files.AddressOf("pictures/items/" + KindNamed(name).picture + ".png");
        list.data << Trovenna::RewardBoosterItem{quantity, name, {name, picture}};
    }
    return Accept(list);
}

// An order may carry a fate, an account's duties or both. Duties are set as a pair, and a field
// that is left out reads as empty: an order with "email" and "daily=true" alone switches the claim
// duty off.
Answer Obey(Game& game, AdvertPartner& partner, const QMap<QString, QString>& order) {
    if (order.contains("next")) partner.Doom(order["next"]);
    if (!order.contains("email")) return Done();
    const auto account = game.state.accounts.FindByEmail(order["email"]);
    if (!account) throw Refusal{400, "There is no account with this \"email\"."};
    game.state.adverts.SetDuties(account->id, {order["daily"] == "true", order["claim"] == "true"});
    return Done();
}

}  // namespace

void AddAdvertEndpoints(Router& api, Router& rest, Game& game, Faults& faults) {
    // The partner's own endpoints capture a bare this. The shared pointers copied into the
    // handlers below keep it alive after this function returns.
    const auto partner = std::make_shared<AdvertPartner>(game, faults);
    partner->AddEndpoints(rest);

    const auto add = [&](const QByteArray& method, const QString& path, Answer (*answer)(Game&, int player)) {
        api.Add({{method, path, [&game, partner, answer](const Request& request) {
                      // This comes before the answer, so the player is noticed even if the handler
                      // refuses the request.
                      partner->NoticePlayer(request.account.id);
                      return answer(game, request.account.id);
                  }}});
    };
    add("POST", "/lumacast/track-view", TrackView);
    add("PUT", "/lumacast/update-ad-required", UpdateAdRequired);
    add("PUT", "/lumacast/increment-view", IncrementView);
    add("GET", "/lumacast/reward-boosters", RewardBoosters);

    const auto obey = [&game, partner](const Request& request) {
        return Obey(game, *partner, ReadFields(request.body));
    };
    rest.Add({{"POST", "/control/adverts", obey, Access::Anyone}});
}

}  // namespace server
