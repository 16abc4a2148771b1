/*
 * Fills a reward row from loose values instead of a record, so that different kinds of reward can
 * share it.
 */
#include "kit/item/RewardInfoElement.h"

#include "api/records/ItemRecords.h"
#include "content/GameDataConfig.h"
#include "engine/data/EnumNames.h"
#include "kit/Pictures.h"

namespace Trovenna {

void RewardInfoElement::Setup(const Sprite& spriteIcon, const QString& iconUrl, const QString& rewardName,
                              const QString& rarity, const QString& amountOfRewards) {
    // Set even when empty, so that a row used before doesn't show its old picture while the
    // download runs.
    _imgRewardIcon.SetSprite(spriteIcon);
    if (!spriteIcon) DownloadSpriteManager::Instance()->GetDopingAvatar(iconUrl, _imgRewardIcon.Later());

    const auto kind = EnumFromName<RarityType>(rarity);
    // The value is turned back into its name and compared: a text that names no rarity fails this
    // and hides the icon.
    _imgRarityIcon.SetShown(EnumName(kind) == rarity);
    _imgRarityIcon.SetSprite(GameDataConfig::Instance().GetRarityImage(kind));
    _textRewardName.SetText(RichText::Escape(rewardName));
    _textRewardName.SetShown(!rewardName.isEmpty());
    _textAmountOfRewards.SetText(amountOfRewards);
    _textAmountOfRewards.SetShown(!amountOfRewards.isEmpty());
}

}  // namespace Trovenna
