/*
 * Moves a small picture of an item along with a drag and remembers that item for whoever receives
 * the drop. Follow starts it, and the end of the drag hides it and forgets the item.
 */
#include "profile/items/ItemCardElementShorter.h"

#include "api/DownloadSpriteManager.h"
#include "kit/Pictures.h"

namespace Trovenna {

ItemData ItemDataOf(const WeaponData& piece, int horseId) {
    const BodyPart part = piece.BodyPart();
    return {piece, part == BodyPart::SKIN ? ItemType::SKIN : ItemType::ARMOR, part, horseId};
}

void ItemCardElementShorter::Follow(Draggable& drag, const ItemData& item, QPointF from) {
    InitData(item);
    SetShown(true);
    SetPosition(from);
    drag.moved.AddListener(this, [this](QPointF to, QPointF) { SetPosition(to); });
    drag.ended.AddListener(this, [this, &drag](QPointF) {
        // The ghost is shared by many drags, so it leaves this one; otherwise listeners would pile
        // up with each new drag.
        drag.moved.RemoveListener(this);
        drag.ended.RemoveListener(this);
        m_carried.reset();
        SetShown(false);
    });
}

// Needs an item with `Data`, which the shop card lacks.
void ItemCardElementShorter::InitData(const ItemData& item) {
    m_carried = item;
    txtName.SetText(RichText::Escape(item.Data->name));
    DownloadSpriteManager::Instance()->GetDopingAvatar(item.Data->img, Awaited(imgAvatar));
}

}  // namespace Trovenna
