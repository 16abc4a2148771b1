/*
 * Extends the card to a full sheet: Init fills the card first, then owner, traits, armour, stats,
 * abilities and energy from the same record.
 */
#include "kit/horse/HorseSheet.h"

#include "base/StringUtils.h"
#include "content/GameDataConfig.h"
#include "kit/Navigation.h"
#include "kit/Texts.h"

namespace Trovenna {

void HorseSheet::Listen() {
    btnAddEnergy.SetShown(false);
    // m_ownerId is read at the tap, so a later SetOwner also changes who is shown.
    btnOwner.clicked.AddListener(this, [this] { ShowUserInfo(m_ownerId); });
}

void HorseSheet::Init(const HorseDetailData& horse, Slots slots) {
    HorseCard::Init(horse);
    // Without a user name the owner stands in; the guild tag is the owner's either way.
    if (horse.user.name.isEmpty())
        SetOwner(horse.owner.id, horse.owner.name, horse.owner.guild_tag);
    else
        SetOwner(horse.user.id, horse.user.name, horse.owner.guild_tag);
    txtLevel.SetText(QString::number(horse.level.level));
    txtLastRaces.SetText(Texts::LastRaces(horse.last_races_position));
    traits.Init(horse);
    armour.UpdateArmorSkinUI(horse.weapon_items_equipped);
    stats.Init(horse.list_horse_stats);
    abilities.Init(horse, slots == ReadOnly);

    // 3 of 5 fills 0.6, where whole-number division would give 0; a maximum of 0 leaves the bar
    // empty.
    imgEnergy.SetFill(horse.max_energy > 0 ? double(horse.current_energy) / horse.max_energy : 0);
    imgEnergy.SetTint(GameDataConfig::Instance().GetEnergyBarColor(horse.current_energy));
    // Stopped first, so that a countdown the window had started doesn't write over the text.
    txtEnergy.Stop();
    txtEnergy.SetText(QString("%1/%2").arg(horse.current_energy).arg(horse.max_energy));
}

void HorseSheet::SetOwner(int userId, const QString& name, const QString& guildTag) {
    m_ownerId = userId;
    txtOwner.SetText("Owner: " + Texts::Name(StringUtils::GetStringName(name, 20), guildTag));
}

}  // namespace Trovenna
