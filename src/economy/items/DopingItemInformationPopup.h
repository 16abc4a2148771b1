/*
 * Declares the popup for an item the player holds. It keeps no state besides its controls: what it
 * shows and allows is worked out from the properties.
 */
#pragma once

#include "economy/items/ItemDetails.h"
#include "economy/items/ItemProperties.h"
#include "engine/controls/Button.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// Shows any item that the player holds, with the actions that fit the place it was opened from.
class DopingItemInformationPopup : public AWindowController<DopingItemInformationProperties> {
private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void OnInDoubt(int horseId, BoostType used, bool isFirst);
    void ShowItem();
    void ShowActions();
    bool IsBooster() const { return !Properties().WeaponData && !Properties().TicketRecord; }
    bool IsEnergyBooster() const;
    // Used both for sending a recovery and for matching a signal about doubtful boosters, so that
    // the two agree on the horse.
    int HorseToRecover() const;
    void OnUse();
    void OnChangeWeapon();
    // Needs both WeaponData and its slot element.
    void OnRemoveWeapon();

    ItemDetails item{this, "item"};
    Text _txtAttention{this, "_txtAttention"};
    Button btnUse{this, "btnUse"};
    Text txtUse{this, "txtUse"};
    Button btnChange{this, "btnChange"};
    Button btnRemove{this, "btnRemove"};
    Button btnChangeWeapon{this, "btnChangeWeapon"};
    Button btnRemoveWeapon{this, "btnRemoveWeapon"};
    Button btnClose{this, "btnClose"};
};

}  // namespace Trovenna
