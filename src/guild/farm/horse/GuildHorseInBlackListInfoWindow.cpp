/*
 * Draws a blacklisted horse's own details from the record in the window's properties. The base
 * window calls ShowHorse at the start of each redraw and fills the shared rest itself.
 * AddListeners has to call the base version too, or the shared buttons would stay dead.
 */
#include "guild/farm/horse/GuildHorseInBlackListInfoWindow.h"

#include "base/DateTimeUtils.h"
#include "base/FunctionUtils.h"
#include "content/SpriteManager.h"
#include "guild/farm/GuildFarmTexts.h"
#include "kit/Navigation.h"
#include "kit/Texts.h"

namespace Trovenna {

void GuildHorseInBlackListInfoWindow::AddListeners() {
    GuildHorseWindow::AddListeners();
    m_btnShowOwnerInfo.clicked.AddListener(this, [this] { ShowUserInfo(Shown().horse.owner.id); });
}

void GuildHorseInBlackListInfoWindow::ShowHorse() {
    const HorseDetailData& horse = Shown().horse;
    const SpriteManager& sprites = *SpriteManager::Instance();
    _horseAvatarUIController.SetAvatar(horse);
    objNewRecordIcon.SetShown(horse.is_new_record);
    objVipPassIcon.SetShown(horse.msp_details.msp);
    _txtHorseName.SetText(Texts::Name(FunctionUtils::ConvertLongString(horse.name, 15, "...")));
    _imgGender.SetSprite(sprites.GetHorseGenderSprite(horse.gender));
    _imgFlag.SetSprite(sprites.GetFlagSprite(horse.region));
    _txtOwner.SetText(GuildFarmTexts::Name(horse.owner.name));
    txtBlockSince.SetText(DateTimeUtils::GetDateOnly(horse.block_since));
    // The date is written in either case, but it is in sight only when the properties say that the
    // blacklist opened the window.
    txtBlockSince.SetShown(Properties().IsOpenFromBlacklist);
}

}  // namespace Trovenna
