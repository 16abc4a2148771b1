#pragma once

#include <optional>

#include "api/records/ItemRecords.h"
#include "engine/Signals.h"

// What a horse puts on and takes off.
namespace Trovenna {
using namespace engine;

enum class ItemType { SKIN, ARMOR, ENERGY, DOPING, ADD_MORE };

/// What stands behind an item's card or a horse's slot.
struct ItemData {
    std::optional<WeaponData> Data;  ///< none for the card that leads to the shop
    ItemType Type = ItemType::ARMOR;
    Trovenna::BodyPart BodyPart = Trovenna::BodyPart::HEAD;
    int HorseId = 0;
};

/// The server has accepted that the horse wears the item; whether that filled the slot.
struct OnUseWeaponSignal : Signal<const ItemData&, bool> {};

/// The server has accepted that the horse takes the item off.
struct OnRemoveWeaponSignal : Signal<const ItemData&> {};

}  // namespace Trovenna
