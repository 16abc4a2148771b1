/*
 * Fills a card from a horse record; on a reused card the four marks are shown or hidden anew, but
 * txtStatus is left to the caller.
 */
#include "kit/horse/HorseCard.h"

#include "content/SpriteManager.h"
#include "kit/Texts.h"

namespace Trovenna {

void HorseCard::Init(const HorseDetailData& horse) {
    const SpriteManager& sprites = *SpriteManager::Instance();
    avatar.SetAvatar(horse);
    // InitClassUI would leave the last horse's badge on a reused card when the class has no
    // number.
    classBadge.InitOrFreeStyle(horse.racing_class);
    imgGender.SetSprite(sprites.GetHorseGenderSprite(horse.gender));
    imgFlag.SetSprite(sprites.GetFlagSprite(horse.region));
    txtName.SetText(Texts::Name(horse.name, horse.guild.guild_tag));
    txtCareer.SetText(horse.career.total_number_of_races > 0 ? Texts::Career(horse.career) : Texts::None);
    txtWinRate.SetText(Texts::WinRates(horse.career));
    objDoping.SetShown(horse.equipped_boost_item);
    objNewRecord.SetShown(horse.is_new_record);
    objVipPass.SetShown(horse.msp_details.msp);
    // An empty status counts as the player's own.
    objBorrowed.SetShown(!horse.own_status.isEmpty() && horse.own_status != "OWNER");
}

}  // namespace Trovenna
