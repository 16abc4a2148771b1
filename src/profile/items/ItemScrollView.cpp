/*
 * Lists the pieces that fit one body part of one horse, and takes pieces off it. ListFor stores
 * the horse and the part before it filters, because the request and every item built from an
 * answer read them. A removal starts with a signal or a drop, goes through OnRemoveWeapon and ends
 * in TakeOff, which tells the rest of the game from the callback it gives the controller.
 */
#include "profile/items/ItemScrollView.h"

#include "economy/items/ItemController.h"
#include "profile/items/AddMore.h"

namespace Trovenna {

ItemScrollView::ItemScrollView(Control* window, const QString& name, ItemCardElementShorter& ghost)
    : PagedList(window, name, {.cellSize = 310, .spacing = 12, .columns = 2}, Paging::Scroll) {
    manner = Reading::Quiet;
    query = {{"limit", 5}};
    rows.SharedContext().Ghost = &ghost;
    From(
        [this](const ParameterTable& asked, const CallbackFor<WeaponResponse>& answer) {
            ItemController::Instance()->GetWeaponByHorse(m_horseId, asked, answer);
        },
        [this](const WeaponData& piece, int) {
            return std::make_shared<ItemData>(ItemDataOf(piece, m_horseId));
        });
    loaded.AddListener(this, [this] { PutLast(*this, {{}, ItemType::ADD_MORE, _currentBodyTab}); });

    Signals::Get<RemoveWeaponSignal>().AddListener(this, &ItemScrollView::OnRemoveWeapon);
    drop.dropped.AddListener(this, [this, &ghost](Draggable& what) {
        // A card of a list has an ItemCardElement as its owner and is ignored, so that dropping it
        // back here takes nothing off.
        if (ghost.Carried() && !dynamic_cast<ItemCardElement*>(what.Owner()))
            OnRemoveWeapon(*ghost.Carried(), false);
    });
}

void ItemScrollView::ListFor(int horseId, BodyPart part) {
    m_horseId = horseId;
    _currentBodyTab = part;
    Filter("type", part);
}

void ItemScrollView::OnRemoveWeapon(const ItemData& slot, bool showConfirmation) {
    if (!slot.Data) return;
    if (!showConfirmation) return TakeOff(slot);
    // The slot is captured by value, so the answer does not depend on the caller's reference.
    Ask(Parting({"CONFIRMATION", "Are you sure remove this item?"}), {this, [this, slot] { TakeOff(slot); }});
}

void ItemScrollView::TakeOff(const ItemData& slot) {
    ItemController::Instance()->RemoveWeapon(
        slot.Data->item_token, slot.HorseId,
        {this, [slot] { Signals::Get<OnRemoveWeaponSignal>().Dispatch(slot); }});
}

}  // namespace Trovenna
