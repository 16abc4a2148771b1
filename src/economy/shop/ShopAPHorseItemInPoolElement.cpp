/*
 * Draws one shop cell from its record: the card, a footer that depends on whether the item is on
 * offer or owned, and a background by rarity.
 */
#include "economy/shop/ShopAPHorseItemInPoolElement.h"

#include "base/FunctionUtils.h"
#include "base/StringUtils.h"
#include "content/GameDataConfig.h"

namespace Trovenna {

namespace {

QString Footer(const ItemShopRecord& record, ShopItemInformationSpace space) {
    if (space != ShopItemInformationSpace::Inventory)
        return FunctionUtils::GetIconCurrency(record.currency) + " " +
               StringUtils::GetNumberFormat(record.price);
    // An owned item with an amount of 3 shows "3"; only when amount and price are both 0 does it
    // read "SELL NOW".
    return record.amount != 0 || record.price != 0 ? QString::number(record.amount) : "SELL NOW";
}

}  // namespace

void ShopAPHorseItemInPoolElement::OnCreated() {
    card.button.clicked.AddListener(this, [this] { Clicked(); });
}

void ShopAPHorseItemInPoolElement::UpdateContent(const std::shared_ptr<Item>& item) {
    const ItemShopRecord& record = *item->Data;
    card.Init(ItemOf(record), Footer(record, item->shopItemInformationSpace));
    // The rarity is read from the armour piece or skin in the record, so a booster gets NONE and
    // no rarity picture.
    const RarityType rarity = IsBooster(record) ? RarityType::NONE : record.item.RarityType();
    card.imgBackground.SetSprite(GameDataConfig::Instance().GetBackgroundShopItem(rarity));
    if (IsBooster(record)) card.imgRarity.SetShown(false);
}

}  // namespace Trovenna
