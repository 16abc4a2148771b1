/*
 * Draws armour, boosters and tickets on one kind of card and passes a tap on through Clicked.
 * Category decides which record is read, so that record must be set.
 */
#include "profile/player/ProfileItemCardElement.h"

#include "api/records/ItemRecords.h"
#include "engine/data/EnumNames.h"

namespace Trovenna {

// The category is compared first, as ids of different kinds may coincide. Amounts are left out: a
// booster that goes from 3 to 2 is still the same item.
bool ProfileItemCardElement::IsSame(const ProfileItemData& before, const ProfileItemData& now) {
    const auto id = [](const ProfileItemData& item) {
        if (item.WeaponRecord) return item.WeaponRecord->item_token;
        return item.BoostRecord ? item.BoostRecord->id : item.TicketRecord->id;
    };
    return before.Category == now.Category && id(before) == id(now);
}

void ProfileItemCardElement::OnCreated() {
    card.button.clicked.AddListener(this, [this] { Clicked(); });
}

void ProfileItemCardElement::UpdateContent(const std::shared_ptr<ProfileItemData>& item) {
    switch (item->Category) {
        case ProfileItemCategory::ARMOR:
            return RenderWeapon(*item->WeaponRecord);
        case ProfileItemCategory::BOOSTER:
            return RenderStack(item->BoostRecord->boost, item->BoostRecord->amount);
        case ProfileItemCategory::TICKET:
            return RenderStack(*item->TicketRecord, item->TicketRecord->quantity);
    }
}

// Taken by value, so that the rarity written here does not reach the record in the list.
// RenderStack clears it on a copy for the same reason.
void ProfileItemCardElement::RenderWeapon(IItemData weapon) {
    weapon.rarity_type = EnumName(weapon.RarityType());  // one that names none is common
    card.Init(weapon);
}

/// Only armour shows its rarity.
void ProfileItemCardElement::RenderStack(IItemData item, int amount) {
    item.rarity_type.clear();
    card.Init(item, "<size=80%>×</size>" + QString::number(amount));
}

}  // namespace Trovenna
