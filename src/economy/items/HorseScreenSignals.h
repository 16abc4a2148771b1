#pragma once

#include "routes/ItemSignals.h"

// What the item popups ask of the screen that shows the horse.

namespace Trovenna {

enum class ShopMenu;

/// The horse's outfit is being changed, or no longer.
struct SetActiveLoadingPanelSignal : Signal<bool> {};
/// This horse has grown or been dressed: whoever shows it asks for it again.
struct ReloadHoreDataSignal : Signal<int> {};
/// A booster may have been used for this horse without an answer: what offers it is out of date. Of energy it
/// is told anew whenever more is known, then with false: the player may be choosing again.
struct OnBoostersInDoubt : Signal<int, BoostType, bool> {};
/// The player wants more of something, from this tab of the shop.
struct OnOpenShop : Signal<ShopMenu> {};
/// The horse's profile is to go back, as by its own button.
struct OnLeaveHorseProfile : Signal<> {};
/// A page of what a horse could wear has come.
struct ReloadHorseItemSignal : Signal<const WeaponRes&> {};
/// The player wants to put on the item of a card; whether to ask them first.
struct UseWeaponSignal : Signal<const ItemData&, bool> {};
/// The player wants to take off the item of a slot; whether to ask them first.
struct RemoveWeaponSignal : Signal<const ItemData&, bool> {};

}  // namespace Trovenna
