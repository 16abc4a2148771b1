#pragma once

#include "economy/shop/ShopOffer.h"
#include "engine/data/ParameterTable.h"

namespace Trovenna {

enum class ShopMenu;

/// One list of the shop: a kind of item in one branch.
struct ShopShelf {
    struct Sort {
        const char* title;
        const char* value;
    };

    ShopItemInformationSpace space = ShopItemInformationSpace::None;
    ShopMenu kind{};

    bool HoldsBoosters() const;
    /// Armour and skins to buy: they have several sellers, and take a wallet.
    bool IsMarket() const { return space == ShopItemInformationSpace::Buy && !HoldsBoosters(); }
    engine::ParameterTable Query() const;  ///< without filters
    QList<Sort> Sorts() const;

    friend bool operator==(const ShopShelf&, const ShopShelf&) = default;
};

}  // namespace Trovenna
