#pragma once

#include "engine/controls/DropZone.h"
#include "kit/PagedList.h"
#include "profile/items/ItemCardElement.h"

namespace Trovenna {

/// What a horse could wear on one body part. It takes items off the horse: those of slots that are dropped on
/// it, and, also while it is hidden, those that a popup names.
class ItemScrollView : public PagedList<ItemCardElement> {
public:
    ItemScrollView(Control* window, const QString& name, ItemCardElementShorter& ghost);

    void ListFor(int horseId, BodyPart part);
    void OnRemoveWeapon(const ItemData& slot, bool showConfirmation);

private:
    void TakeOff(const ItemData& slot);

    DropZone drop{this, "drop"};
    int m_horseId = 0;
    BodyPart _currentBodyTab = BodyPart::HEAD;
};

}  // namespace Trovenna
