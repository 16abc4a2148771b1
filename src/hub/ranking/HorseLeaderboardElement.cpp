/*
 * Fills a leaderboard row from a horse record: place, picture, names, career and traits. Init sets
 * the whole row anew and stores the owner for the tap. The career figures come from RankedCareer,
 * and ShowTraits adds the sprites and abilities.
 */
#include "hub/ranking/HorseLeaderboardElement.h"

#include "base/StringUtils.h"
#include "content/SpriteManager.h"
#include "hub/ranking/RankedCareer.h"
#include "kit/Navigation.h"
#include "kit/Pictures.h"

namespace Trovenna {

using namespace RankedCareer;

void HorseLeaderboardElement::OnCreated() {
    btnInfo.clicked.AddListener(this, [this] { ShowUserInfo(m_ownerId); });
}

void HorseLeaderboardElement::Init(int index, const HorseLeaderBoard& horse) {
    m_ownerId = horse.owner_id;
    // The index counts from 0 and places from 1, so index 0 is place 1.
    place.Show(index + 1);
    DownloadSpriteManager::Instance()->GetHorseSubAvatar(horse.sub_avatar, Awaited(imgHorse));
    txtName.SetText(
        Texts::Name(StringUtils::GetStringName(horse.horse_name, LongestName), horse.guild.guild_tag));
    txtOwner.SetText(
        Texts::Name(StringUtils::GetStringName(horse.owner, LongestName), horse.owner_guild_tag));
    txtCareer.SetText(Places(horse, "\n"));
    const QString rates = WinRates(horse);
    // A horse without rates keeps the plain placeholder; real rates are orange.
    txtWinRates.SetText(rates == Texts::None ? rates : Texts::Coloured(rates, Orange));
    newRecord.SetShown(horse.is_new_record);
    vip.SetShown(horse.vip_pass);
    ShowTraits(horse);
}

void HorseLeaderboardElement::ShowTraits(const HorseLeaderBoard& horse) {
    const SpriteManager& sprites = *SpriteManager::Instance();
    imgGender.SetSprite(sprites.GetHorseGenderSprite(horse.gender));
    imgFlag.SetSprite(sprites.GetFlagSprite(horse.region));
    imgBloodline.SetSprite(sprites.GetBloodlineSprite(horse.bloodline.id));
    imgCharacteristic.SetSprite(sprites.GetCharacteristicSprite(horse.characteristic));
    imgRunType.SetSprite(sprites.GetRunTypeSprite(horse.run_type));

    // The number of colours caps the abilities: of three, the first is shown green, the second
    // orange and the third is left out. The list's size before the append picks the colour.
    const QStringList colours{"green", Orange};
    QStringList abilities;
    for (const HorseAbility& ability : horse.ability.mid(0, colours.size()))
        abilities << Texts::Coloured(RichText::Escape(ability.name_en), colours[abilities.size()]);
    txtAbilities.SetText(abilities.join(u'\n'));
}

}  // namespace Trovenna
