/*
 * Serves a player's booster lists, puts dopings into the slots of horses and takes them out, and
 * sells or uses energy recoveries. The lists meet in ListStacks, which turns stacks into cards
 * page by page. The doping routes are built from Fill and Empty, which check the request and then
 * let Boosters move the items between bag and horse. Recover takes its payment first and only then
 * writes the horse's new rested time.
 */
#include "server/economy/BoosterEndpoints.h"

#include "server/Cards.h"
#include "server/economy/Energy.h"
#include "server/economy/ItemCards.h"
#include "server/economy/ItemEndpoints.h"
#include "server/economy/Payments.h"
#include "server/economy/Shelf.h"
#include "server/http/Fields.h"

namespace server {

namespace {

Answer ListStacks(Game& game, const Request& request, const QList<Stack>& stacks) {
    Trovenna::BoostResponse response{200, {}};
    FillPage(response.data, request, stacks, std::mem_fn(&Stack::Kind),
             [&](const Stack& stack) { return ItemCards(game).Record(stack); });
    return Accept(response);
}

Answer ListBoosters(Game& game, const Request& request) {
    return ListStacks(game, request, game.state.boosters.StacksOf(request.account.id));
}

// Dopings

Answer ListFitting(Game& game, const Request& request) {
    QList<Stack> stacks = game.state.boosters.StacksOf(request.account.id);
    // Fits turns down every energy booster, so only dopings stay. For "PLUS" it keeps all stat
    // boosters, and for any other slot those whose effect has the slot's name.
    stacks.removeIf([&](const Stack& stack) { return !stack.Kind().Fits(request.Query("dopingType")); });
    return ListStacks(game, request, stacks);
}

/// The extra slot, and one for each star that an ability lacks.
bool HasSlot(Game& game, const Horse& horse, const QString& slot, int position) {
    // The extra slot has the single position 0, while the slots of an ability count from 1 to 3
    // minus its level. An ability at level 1 has positions 1 and 2, and one at level 3 has none.
    // Only the ability's name is put into upper case, so the slot has to arrive that way.
    if (slot == "PLUS") return position == 0;
    return std::ranges::any_of(Cards(game).Detail(horse).list_horse_ability, [&](const auto& ability) {
        return ability.name_en.toUpper() == slot && position >= 1 && position <= 3 - ability.level;
    });
}

// stackId is the id of a stack in the bag, not of a booster kind. All checks come before Equip,
// the one call that changes something. A missing position reads as 0 and so fits only the extra
// slot.
void Fill(Game& game, const Request& request, int stackId) {
    const auto fields = ReadFields(request.body);
    const Horse horse = HorseInCare(game, request, request.Id(1));
    const QString slot = fields["slot_type"];
    const int position = fields["position"].toInt();
    if (!HasSlot(game, horse, slot, position)) throw Refusal{400, "This horse has no such slot.", "NO_SLOT"};
    // The dopings table allows one row for a horse, slot and position; looking first gives the
    // player a refusal with a code of its own.
    for (const Doping& other : game.state.boosters.CarriedBy(horse.id))
        if (other.slot == slot && other.position == position)
            throw Refusal{400, "There is a doping in this slot already.", "SLOT_TAKEN"};

    const QList<Stack> stacks = game.state.boosters.StacksOf(request.account.id);
    const auto stack = std::ranges::find(stacks, stackId, &Stack::id);
    if (stack == stacks.end()) throw Refusal{400, "You don't have enough items.", "TOO_FEW_ITEMS"};
    if (!stack->Kind().Fits(slot)) throw Refusal{400, "This doping doesn't fit this slot.", "WRONG_SLOT"};
    // The amount isn't checked here: Equip passes it to Take, which refuses 0, and so a missing
    // amount, as well as more than the bag holds. The leading 0 is the id, which a new doping
    // doesn't have yet.
    game.state.boosters.Equip(
        {0, horse.id, request.account.id, stack->kindId, fields["amount"].toInt(), slot, position});
}

void Empty(Game& game, const Request& request) {
    // The doping has to match by its id, the horse and the owner, so whoever else has the horse
    // can't take it out. The return ends the search, and the throw is reached only when nothing
    // matched.
    for (const Doping& doping : game.state.boosters.CarriedBy(request.Id(1)))
        if (doping.id == request.Id(0) && doping.ownerId == request.account.id)
            return game.state.boosters.Unequip(doping);
    throw Refusal{400, "This horse carries no such doping of yours.", "NOT_OWNER"};
}

Answer UseDoping(Game& game, const Request& request) {
    Fill(game, request, request.Id(0));
    return Done();
}

Answer ChangeDoping(Game& game, const Request& request) {
    // The old doping has to go first: while it is there, Fill refuses the slot as taken. This also
    // puts it back into the bag, where Fill can already find it again.
    Empty(game, request);
    Fill(game, request, ReadFields(request.body)["new_boost_id"].toInt());
    return Done();
}

Answer RemoveDoping(Game& game, const Request& request) {
    Empty(game, request);
    return Done();
}

// Energy

/// A recovery for money costs what the plainest booster of its kind does.
const BoosterKind& OfferFor(const QString& recoverType) {
    const auto& kinds = BoosterKind::All();
    // Takes the first kind with this effect, and All() lists the first grade of every family
    // before any second one. So the order of the families sets the price: Plain Carrot at 1.5 for
    // "NOT_FULL" and Plain Oat Mash at 40 for "FULL". The check for energy is needed because
    // "SPEED" would find a tonic.
    const auto offer = std::ranges::find(kinds, recoverType, &BoosterKind::effect);
    if (offer == kinds.end() || !offer->IsEnergy())
        throw Refusal{400, "There is no such recovery.", "BAD_TYPE"};
    return *offer;
}

Answer ShowOffers(Game& game, const Request&) {
    const auto offer = [&](const QString& type) -> Trovenna::ItemEnergyMasterData {
        return {OfferFor(type).id, "1", ItemCards(game).Booster(OfferFor(type))};
    };
    return Accept(Trovenna::ItemMasterDataResponse{200, {{offer("NOT_FULL"), offer("FULL")}}});
}

/// The request doesn't name the booster, so the cheapest of its kind goes.
void Feed(Game& game, int accountId, const QString& recoverType) {
    QList<Stack> stacks = game.state.boosters.StacksOf(accountId);
    stacks.removeIf([&](const Stack& stack) { return stack.Kind().effect != recoverType; });
    if (stacks.isEmpty()) throw Refusal{400, "You don't have enough items.", "TOO_FEW_ITEMS"};
    // Prices are compared as bare numbers, whatever their currency: a Plain Sugar Cube at 1 goes
    // before a Plain Mint Drop at 1.15. The stacks can't be empty here, which min requires.
    const Stack cheapest =
        std::ranges::min(stacks, {}, [](const Stack& stack) { return stack.Kind().price; });
    game.state.boosters.Take(accountId, cheapest.kindId, 1);
}

Answer Recover(Game& game, const Request& request) {
    const auto fields = ReadFields(request.body);
    const Horse horse = HorseInCare(game, request, request.Id(0));
    const BoosterKind& offer = OfferFor(fields["recover_type"]);
    // Checked before the payment, so that nobody pays for a horse that can't gain anything.
    if (Energy(horse, game.clock.Now()).IsFull())
        throw Refusal{400, "This horse has full energy already.", "FULL_ENERGY"};
    if (fields["pay_for_energy"] == "true")
        Charge(game.state.accounts, request.account.id, offer.currency, offer.price);
    else
        Feed(game, request.account.id, offer.effect);
    // A rested time of 0 lies in the past and means full energy. Otherwise the time moves 15 hours
    // closer, which is one point: with 40 hours to go the horse has 97 points, with 25 it has 98.
    // With less than 15 hours to go the time lands in the past, and Energy counts that as full.
    Energy::SetRestedAt(game.state.database, horse.id,
                        offer.effect == "FULL" ? 0 : horse.restedAt - Energy::TimeForPoint);
    return Done();
}

}  // namespace

void AddBoosterEndpoints(Router& router, Game& game) {
    router.Add({
        {"GET", "/items/users/boost", With(game, ListBoosters)},
        {"GET", "/items/users/boost/doping/selection", With(game, ListFitting)},
        {"GET", "/items/users/boost/doping/selection/change", With(game, ListFitting)},
        {"PUT", "/items/{0}/horses/{1}/boost", With(game, UseDoping)},
        {"PUT", "/items/users/boost/doping/{0}/horses/{1}", With(game, ChangeDoping)},
        {"DELETE", "/items/users/boost/doping/{0}/horses/{1}", With(game, RemoveDoping)},
        {"GET", "/items/master-data", With(game, ShowOffers)},
        {"PUT", "/items/horses/{0}/energy", With(game, Recover)},
    });
}

}  // namespace server
