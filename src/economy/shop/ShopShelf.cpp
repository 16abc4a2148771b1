/*
 * Turns one shelf of the shop into what the server is asked: the query's parameters and the sort
 * orders on offer, both depending on the branch and on whether the kind is a booster.
 */
#include "economy/shop/ShopShelf.h"

#include "core/GameApp.h"

namespace Trovenna {

using enum ShopItemInformationSpace;

bool ShopShelf::HoldsBoosters() const {
    return kind == ShopMenu::ENERGY || kind == ShopMenu::DOPING;
}

ParameterTable ShopShelf::Query() const {
    ParameterTable query{{"limit", 20}, {"page", 1}};
    // Boosters are tested first: ENERGY goes under `boostType` even in Inventory, while HEAD goes
    // under `type` there and under `bodyPart` in Buy or Selling.
    query[HoldsBoosters() ? "boostType" : space == Inventory ? "type" : "bodyPart"] = kind;
    if (space == Selling) query["yourItems"] = true;
    return query;
}

QList<ShopShelf::Sort> ShopShelf::Sorts() const {
    using Sorts = QList<Sort>;
    Sorts sorts{{"Default", ""}};
    if (space != Inventory) sorts += Sorts{{"Lowest Price", "price"}, {"Highest Price", "price-desc"}};
    if (space == Inventory)
        sorts += Sorts{{"Name ASC", "name"}, {"Name DESC", "name-desc"}};
    else if (HoldsBoosters())
        sorts += Sorts{{"Name ASC", "boost_name"}, {"Name DESC", "boost_name-desc"}};
    else
        sorts += Sorts{{"Name ASC", "item_name"}, {"Name DESC", "item_name-desc"}};
    if (!HoldsBoosters()) sorts += Sorts{{"Lowest Rarity", "rarity"}, {"Highest Rarity", "rarity-desc"}};
    return sorts;
}

}  // namespace Trovenna
