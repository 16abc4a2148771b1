/*
 * Fills a card from any item record: looks by rarity, stars by level, then the texts and a picture
 * that is requested last.
 */
#include "kit/item/ItemCard.h"

#include "content/GameDataConfig.h"
#include "kit/Pictures.h"

namespace Trovenna {

void ItemCard::Init(const IItemData& item, const QString& footer) {
    const GameDataConfig& config = GameDataConfig::Instance();
    // An empty rarity counts as NONE, which still picks a background but hides the rarity mark.
    const RarityType rarity = item.rarity_type.isEmpty() ? RarityType::NONE : item.RarityType();
    imgBackground.SetSprite(config.GetBackgroundCardItem(rarity));
    imgRarity.SetSprite(config.GetRarityImage(rarity));
    imgRarity.SetShown(rarity != RarityType::NONE);
    stars.Init(item.level);
    txtName.SetText(RichText::Escape(item.name));
    txtFooter.SetText(footer);
    DownloadSpriteManager::Instance()->GetDopingAvatar(item.img, Awaited(imgItem));
}

}  // namespace Trovenna
