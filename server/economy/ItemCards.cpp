/*
 * Turns items, boosters and tickets into the records that the client shows, and adds equipment and
 * energy to a horse's card. Piece and Booster build the basic cards; Record and the two methods
 * for horses wrap them. Nothing here changes the state, it is only read through m_game. Which
 * stats and texts a card shows follows from the grade and the kind, so they aren't stored
 * anywhere.
 */
#include "server/economy/ItemCards.h"

#include "engine/data/EnumNames.h"
#include "server/Cards.h"
#include "server/economy/Energy.h"

namespace server {

Trovenna::WeaponData ItemCards::Piece(const Item& item) const {
    Trovenna::WeaponData piece;
    piece.id = piece.item_token = item.token;
    piece.name = item.Name();
    piece.level = item.grade;
    piece.rarity_type = RarityOf(item.grade);
    piece.body_part = item.Part();
    piece.description = piece.body_part == "SKIN" ? "A coat that the stands know from afar."
                                                  : "Light enough to race in, and made to be seen.";
    piece.img = m_game.files.AddressOf("pictures/items/" + item.model + ".png");
    piece.active = true;
    piece.own_status = "OWNER";
    // Being worn goes before being on sale, so a piece to which both apply shows as EQUIPPED.
    piece.status = item.horseId != 0 ? "EQUIPPED" : item.IsOnSale() ? "ON_SALE" : "AVAILABLE";
    piece.model_name = item.model;
    piece.material_type = "NONE";
    // A piece adds twice its grade to its stat, so grade 3 shows "+6" and carries 6.
    piece.effect.attributes = {
        {QString("+%1").arg(item.grade * 2), Horse::StatNames.at(std::size_t(item.stat)), item.grade * 2}};
    // From grade 4 on a piece also raises an ability. An odd token gives TURF and an even one
    // DIRT, so a piece keeps the same ability for good.
    if (item.grade >= 4) piece.effect.attributes.append({"Ability +1", item.token % 2 ? "TURF" : "DIRT", 1});
    return piece;
}

Trovenna::BoostData ItemCards::Booster(const BoosterKind& kind) const {
    Trovenna::BoostData booster;
    booster.id = kind.id;
    booster.name = kind.name;
    booster.level = kind.grade;
    booster.rarity_type = RarityOf(kind.grade);
    booster.boost_type = engine::EnumName(kind.type);
    booster.price = kind.price;
    booster.currency = kind.currency;
    booster.img = m_game.files.AddressOf("pictures/items/" + kind.picture + ".png");
    if (kind.IsEnergy()) {
        booster.effect_type = "ENERGY";
        booster.effect.recover = kind.effect;
        booster.attribute = kind.effect == "FULL" ? "Recovers full energy" : "Recovers 1 energy level";
        booster.description = "A treat for a tired horse.";
    } else {
        const bool isForStat = kind.type == Trovenna::BoostType::STATS;
        booster.effect_type = kind.effect;
        // A stat booster gives three times its grade, so a Fine Speed Tonic reads "SPEED: +6". One
        // for an ability gives 1 at every grade.
        booster.attribute = QString("%1: +%2").arg(kind.effect).arg(isForStat ? kind.grade * 3 : 1);
        booster.description =
            isForStat ? "Goes into a horse's extra slot." : "Goes into a slot of its ability.";
    }
    return booster;
}

Trovenna::BoostRecord ItemCards::Record(const Stack& stack) const {
    // Two ids travel here: the one inside the booster names its kind, and the last one names the
    // stack. The stack's is the one that Fill looks for when a doping is put on a horse.
    return {stack.amount, Booster(stack.Kind()), stack.id};
}

Trovenna::TicketRecord ItemCards::Record(const Ticket& ticket) const {
    Trovenna::TicketRecord record;
    record.id = record.ticket_token = ticket.id;
    // Keeps the first letter and lowers the rest, so a type "GOLD" would read "Gold Ticket". The
    // picture's path uses the type unchanged.
    record.name = ticket.type.left(1) + ticket.type.mid(1).toLower() + " Ticket";
    record.description = "The finer its metal, the rarer the armor or skin that it stands for.";
    record.img = m_game.files.AddressOf("icons/ticket/" + ticket.type + ".png");
    record.type = ticket.type;
    record.quantity = ticket.quantity;
    return record;
}

void ItemCards::Equip(Trovenna::HorseDetailData& card, const Horse& horse) const {
    // Both energy fields come from one Energy, so they belong to the same moment. With 20 hours to
    // rest the card shows 98 points and 5 hours to the next one.
    const Energy energy(horse, m_game.clock.Now());
    card.max_energy = Energy::Most;
    card.current_energy = energy.Points();
    card.remaining_time_to_next_energy = energy.TimeToNextPoint();
    for (const Item& item : m_game.state.items.WornBy(horse.id)) card.weapon_items_equipped << Piece(item);
    // Tells only whether there are dopings; NameDopings lists them.
    card.equipped_boost_item = !m_game.state.boosters.CarriedBy(horse.id).isEmpty();
}

void ItemCards::NameDopings(Trovenna::HorseDetailData& card) const {
    // Looks the dopings up by card.id, so the card must have its id already. Each shows its own
    // owner, who may not be the one who has the horse. value() throws if that account isn't found;
    // the table declares owner_id as a reference to accounts.
    for (const Doping& doping : m_game.state.boosters.CarriedBy(card.id))
        card.boost_items_equipped.append(
            {doping.amount, Booster(BoosterKind::Of(doping.kindId)), doping.id, doping.position, doping.slot,
             Cards(m_game).Owner(m_game.state.accounts.Find(doping.ownerId).value())});
}

}  // namespace server
