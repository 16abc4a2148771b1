/*
 * Puts an item on the horse when its card is dropped here or a UseWeaponSignal asks for it. Both
 * ways meet in Wear, which sends the request and announces success by OnUseWeaponSignal; the base
 * class fills the slot from that.
 */
#include "profile/items/GroupSlotArmor.h"

#include "economy/items/ItemController.h"
#include "profile/items/ItemCardElement.h"

namespace Trovenna {

GroupSlotArmor::GroupSlotArmor(Control* window, const QString& name, ItemCardElementShorter& ghost)
    : EquipmentSlots(window, name) {
    Signals::Get<UseWeaponSignal>().AddListener(this, &GroupSlotArmor::OnUseWeapon);
    drop.dropped.AddListener(this, [this, &ghost](Draggable& what) {
        // A slot's own item also travels with the ghost, but it has no card as owner, so dropping
        // it back here doesn't wear it again.
        if (ghost.Carried() && dynamic_cast<ItemCardElement*>(what.Owner()))
            OnUseWeapon(*ghost.Carried(), false);
    });
    for (ItemSlotElement& slot : places)
        slot.drag.began.AddListener(this, [&](QPointF at) { ghost.Follow(slot.drag, *slot.ItemData(), at); });
}

void GroupSlotArmor::InitUI(bool showSkin) {
    for (ItemSlotElement& slot : places) slot.SetShown((slot.Type() == BodyPart::SKIN) == showSkin);
}

void GroupSlotArmor::OnUseWeapon(const ItemData& card, bool showConfirmation) {
    if (!card.Data) return;
    if (!showConfirmation) return Wear(card);
    Ask({"CONFIRMATION", "Are you sure using this item?"}, {this, [this, card] { Wear(card); }});
}

void GroupSlotArmor::Wear(const ItemData& card) {
    // Read before the request, while the slot still shows what was worn until now.
    const bool isChange = GetSlotByBodyPart(card.BodyPart).HasItem();
    ItemController::Instance()->UseWeapon(
        card.Data->item_token, card.HorseId, isChange,
        {this, [card] { Signals::Get<OnUseWeaponSignal>().Dispatch(card, true); }});
}

}  // namespace Trovenna
