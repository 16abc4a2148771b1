#pragma once

#include <optional>

#include "api/records/ItemRecords.h"
#include "routes/ItemSignals.h"
#include "ui/frame/WindowProperties.h"

// What the popups about boosters, armour and skins are opened with.

namespace Trovenna {

/// A booster, and the slot of a horse that it is in or is meant for.
struct DopingAPIProperty {
    BoostRecord Record;  ///< its id is that of the player's stack, or of the entry in the horse's slot
    int HorseId = 0;
    int Position = 0;  ///< in an ability's row, from 1; 0 in any other slot
    BoostSlotType SlotType = BoostSlotType::MUSCLE;
    int EquippedId = 0;  ///< the entry that a change replaces
};

/// An armour piece or a skin, and what may be done with it.
struct WeaponAPIProperty {
    Trovenna::WeaponData WeaponData;
    bool CanRemoveWeapon = false;
    bool CanChangeWeapon = false;
    int HorseId = 0;
    // What the tapped card or slot stood for. The cell itself may show another item by now.
    std::optional<ItemData> ItemCardElement;
    std::optional<ItemData> ItemSlotElement;
};

/// For "DopingItemInformationPopup". The item is the first there is of WeaponData, TicketRecord and Data.
struct DopingItemInformationProperties : WindowProperties {
    DopingAPIProperty Data;
    bool IsChangeItem = false;        ///< using it replaces a doping
    bool IsChangeFromOrigin = false;  ///< it is in a slot: it can be changed or removed
    bool IsDopingInShop = false;      ///< it comes from a list of the horse's item window
    bool IsDopingInProfile = false;   ///< and is a doping, which can't be used from there
    std::optional<WeaponAPIProperty> WeaponData;
    std::optional<Trovenna::TicketRecord> TicketRecord;
    bool IsViewOnly = false;
};

/// For "DopingSelectItemPopup".
struct DopingSelectItemProperties : WindowProperties {
    BoostRes BoostResponse;  ///< the first page
    BoostSlotType SlotType = BoostSlotType::MUSCLE;
    int HorseId = 0;
    int Position = 0;
    int EquippedId = 0;
    bool IsChangeItem = false;
    bool IsEnergyList = false;  ///< energy boosters, which go into no slot
};

/// For "DopingUseItemPopup".
struct DopingUseItemProperties : WindowProperties {
    DopingAPIProperty Data;
    bool IsChangeItem = false;
};

/// For "WeaponSelectPopup".
struct WeaponSelectPopupProperties : WindowProperties {
    Trovenna::BodyPart BodyPart = Trovenna::BodyPart::HEAD;
    int HorseId = 0;
    bool IsChangeWeapon = false;  ///< the choice replaces what the horse wears there
};

}  // namespace Trovenna
