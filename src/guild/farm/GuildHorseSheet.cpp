/*
 * Fills the common horse sheet as read-only, then writes the guild farm's own name, owner,
 * borrowed mark and traits over it, so the base Init has to run first.
 */
#include "guild/farm/GuildHorseSheet.h"

#include "guild/farm/GuildFarmTexts.h"
#include "kit/Texts.h"

namespace Trovenna {

void GuildHorseSheet::Init(const HorseDetailData& horse, const Trovenna::Owner& owner) {
    HorseSheet::Init(horse, ReadOnly);
    txtName.SetText(Texts::Name(horse.name));
    SetOwner(owner.id, {}, {});
    txtOwner.SetText("Owner: " + GuildFarmTexts::Name(owner.name));
    objBorrowed.SetShown(false);
    traits.bloodline.SetShown(horse.bloodline.id > 0);
    traits.colour.SetShown(QColor(horse.bloodline.ColorCode()).isValid());
}

}  // namespace Trovenna
