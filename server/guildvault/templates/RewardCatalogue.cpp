/*
 * Lists what a reward template can name, narrowing from type to collection to item to rarity, and
 * judges entries by those same lists. What can be chosen and what is accepted therefore can't
 * drift apart.
 */
#include "server/guildvault/templates/RewardCatalogue.h"

#include <cmath>

#include "server/economy/Shelf.h"
#include "server/guildvault/stock/Goods.h"

namespace server::RewardCatalogue {

namespace {

bool Exists(const Trovenna::GuildRewardPackageDetail& entry) {
    const QString kind = entry.item_type.value_or(""), subType = entry.parent_sub_type.value_or("");
    if (kind == "COIN") return Collections("COIN").contains(subType);
    if (kind == "TICKET") return Collections("NFT_TICKET").contains(subType);
    if (kind == "BOOSTER")
        return Collections("NON_NFT").contains(subType) &&
               ItemNames(subType).contains(entry.designated_item.value_or(""));
    // For a piece, item_type is the body part itself, such as HEAD, and parent_sub_type is the
    // set. A field left out becomes an empty text, which no rarity matches.
    return Collections("NFT").contains(kind) && ItemNames(kind).contains(subType) &&
           Rarities(subType).contains(entry.rarity_type.value_or(""));
}

}  // namespace

// SEKO is not among the coins, though vaults can hold it, so a template can't name it. An unknown
// type has no collections.
QStringList Collections(const QString& type) {
    static const QMap<QString, QStringList> byType{{"NFT", {"HEAD", "BODY", "LEG", "SKIN"}},
                                                   {"NON_NFT", {"ENERGY", "DOPING"}},
                                                   {"NFT_TICKET", Goods::TicketTypes},
                                                   {"COIN", {"ORVA_NEW", "TALIN_NEW"}}};
    return byType.value(type);
}

// Body parts and booster kinds are both searched, since the caller gives just a name.
QStringList ItemNames(const QString& collection) {
    QStringList names;
    for (const QString& model : Item::Models())
        if (const Item item{.model = model}; item.Part() == collection) names << item.SetName();
    for (const BoosterKind& kind : BoosterKind::All())
        if (Label(kind).kind == collection) names << kind.name;
    return names;
}

// Every known set comes in all five grades, and an unknown one in none.
QStringList Rarities(const QString& setName) {
    if (std::ranges::none_of(Item::Models(),
                             [&](const QString& model) { return Item{.model = model}.SetName() == setName; }))
        return {};
    QStringList rarities;
    for (int grade = 1; grade <= 5; ++grade) rarities << RarityOf(grade);
    return rarities;
}

QString FaultOf(const Trovenna::GuildRewardPackageDetail& entry) {
    // This goes first because it also makes sure that item_type has a value, which is read below
    // without asking.
    if (!Exists(entry)) return "there is no such item.";
    if (!(entry.amount > 0)) return "the quantity must be above 0.";
    // 7.5 coins pass, 1.5 boosters don't.
    if (entry.item_type != "COIN" && entry.amount != std::round(entry.amount))
        return "the quantity must be a whole number.";
    if (Collections("NFT").contains(*entry.item_type) && entry.amount != 1)
        return "an NFT item comes one at a time.";
    return {};
}

}  // namespace server::RewardCatalogue
