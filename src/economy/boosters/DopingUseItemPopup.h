/*
 * Holds the popup's controls and the one value they share, the amount that the buttons change and
 * the use button sends.
 */
#pragma once

#include "economy/items/ItemProperties.h"
#include "kit/WholeAmountField.h"
#include "kit/item/ItemCard.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// Asks how many of a doping go into the slot.
class DopingUseItemPopup : public AWindowController<DopingUseItemProperties> {
private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void SetAmount(int amount);
    void CheckAmount(int amount);
    void OnUse();

    ItemCard card{this, "card"};
    WholeAmountField inputFieldAmount{this, "inputFieldAmount"};
    Text txtError{this, "txtError"};
    Button btnAdd{this, "btnAdd"};
    Button btnMinus{this, "btnMinus"};
    Button btnUse{this, "btnUse"};
    Button btnClose{this, "btnClose"};
    // Follows the field even out of range; btnUse is disabled while it is 0 or more than the stack
    // holds.
    int _amount = 1;
};

}  // namespace Trovenna
