#pragma once

#include "engine/controls/Draggable.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "routes/ItemSignals.h"

namespace Trovenna {

/// The item under the player's finger, for as long as they drag a card or a slot.
class ItemCardElementShorter : public Control {
public:
    ItemCardElementShorter(Control* whole, const QString& name) : Control(whole, name) { SetShown(false); }

    /// Goes with this drag, which has just begun, until it ends.
    void Follow(Draggable& drag, const ItemData& item, QPointF from);
    const std::optional<ItemData>& Carried() const { return m_carried; }

private:
    void InitData(const ItemData& item);

    Image imgAvatar{this, "imgAvatar"};
    Text txtName{this, "txtName"};
    std::optional<ItemData> m_carried;  ///< the card's cell may show another item by the time it is dropped
};

/// What stands behind the card or the slot of a piece.
ItemData ItemDataOf(const WeaponData& piece, int horseId);

}  // namespace Trovenna
