/*
 * Fills the slots from a horse's equipped items, then keeps them up to date through the signals
 * for putting on and taking off. Signals about another horse are passed over.
 */
#include "profile/items/EquipmentSlots.h"

#include "profile/items/ItemCardElementShorter.h"

namespace Trovenna {

void EquipmentSlots::Listen() {
    Signals::Get<OnUseWeaponSignal>().AddListener(this, [this](const ItemData& item, bool) {
        if (item.HorseId == m_horseId) GetSlotByBodyPart(item.BodyPart).InitData(item);
    });
    Signals::Get<OnRemoveWeaponSignal>().AddListener(this, [this](const ItemData& item) {
        if (item.HorseId == m_horseId) GetSlotByBodyPart(item.BodyPart).InitData({});
    });
}

void EquipmentSlots::InitData(int horseId, const QList<WeaponData>& equippedWeapons) {
    // Set before ResetSlots, which hands the id to the slots and empties what the last horse wore.
    m_horseId = horseId;
    ResetSlots();
    for (const WeaponData& piece : equippedWeapons)
        GetSlotByBodyPart(piece.BodyPart()).InitData(ItemDataOf(piece, horseId));
}

void EquipmentSlots::ResetSlots() {
    for (ItemSlotElement& slot : places) {
        slot.SetHorseId(m_horseId);
        slot.InitData({});
    }
}

}  // namespace Trovenna
