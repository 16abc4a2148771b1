/*
 * Fills in the picture, names, badges and career of one horse in a gate. Init sets all but the
 * career and remembers the owner's id for the user info button; ShowCareer is separate, because
 * the career may arrive later than the horse.
 */
#include "hub/detail/GateRunner.h"

#include "api/NetworkManager.h"
#include "base/StringUtils.h"
#include "content/SpriteManager.h"
#include "kit/GameConstant.h"
#include "kit/Navigation.h"
#include "kit/Pictures.h"
#include "kit/Texts.h"

namespace Trovenna {

// May be called again and again with different horses, so what depends on the horse is set both
// ways, on and off. An id of 0 or less means an empty gate.
void GateRunner::Init(const Horse& horse, int longestOwnerName) {
    const bool isOwn = horse.id > 0 && horse.user.id == NetworkManager::Instance()->UserInfo().user_id;
    objOwn.SetShown(isOwn);
    SetShown(horse.id > 0);
    // For an empty gate the texts, pictures and m_ownerId keep their former values; they are out
    // of sight until the next horse replaces them.
    if (!IsShown()) return;

    m_ownerId = horse.user.id;
    m_textHorse.SetText(Texts::Name(horse.name, horse.guild.guild_tag));
    m_textOwner.SetText(
        Texts::Name(StringUtils::GetStringName(horse.user.name, longestOwnerName), horse.user.guild_tag));
    // The default QColor is needed for other players' horses, or the green of an own horse shown
    // here earlier would stay.
    for (Text* text : {&m_textHorse, &m_textOwner})
        text->SetColour(isOwn ? GameConstant::COLOR_GREEN_LIGHT : QColor());

    DownloadSpriteManager::Instance()->GetHorseSubAvatar(horse.sub_avatar, Awaited(m_imageAva));
    m_imgHorseGender.SetSprite(SpriteManager::Instance()->GetHorseGenderSprite(horse.gender));
    m_imgHorseFlagIcon.SetSprite(SpriteManager::Instance()->GetFlagSprite(horse.region));
    imgIconHighlight.SetShown(horse.highlight);
    objNewRecordIcon.SetShown(horse.is_new_record);
    dicArmorSkinUIs.UpdateArmorSkinUI(horse.weapon_items_equipped);
}

// The second line holds two shares of all races: first places, then places one to three. With 20
// races and 5, 3 and 2 such places they are 5 of 20 and 10 of 20. A null career empties the text.
void GateRunner::ShowCareer(const Career* career) {
    if (!career) return m_textCareer.SetText({});
    const int races = career->total_number_of_races;
    const int placed = career->first_count + career->second_count + career->third_count;
    m_textCareer.SetText(QString::number(races) + "\n" +
                         Texts::Coloured(Texts::Percent(career->first_count, races) + " - ", "#FFF566") +
                         Texts::Coloured(Texts::Percent(placed, races), "#E791A7"));
}

void GateRunner::OnShowUserInfo() const {
    ShowUserInfo(m_ownerId);
}

}  // namespace Trovenna
