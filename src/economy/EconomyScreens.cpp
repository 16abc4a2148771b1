/*
 * Lists the screens of the economy for the frame that opens them. Each entry ties a controller
 * class to its screen id and to the QML file with its looks, and the managers behind the screens
 * are listed beside them. The function keeps no state: each call builds the lists anew and returns
 * them.
 */
#include "economy/EconomyScreens.h"

#include "economy/armour/ArmorSkinInfoPopup.h"
#include "economy/armour/WeaponSelectPopup.h"
#include "economy/boosters/DopingSelectItemPopup.h"
#include "economy/boosters/DopingUseItemPopup.h"
#include "economy/boosters/EnergyRecoverPopup.h"
#include "economy/exchange/BalanceWindow.h"
#include "economy/exchange/ExchangePopup.h"
#include "economy/items/DopingItemInformationPopup.h"
#include "economy/items/ItemController.h"
#include "economy/shop/SearchShopAPPopup.h"
#include "economy/shop/ShopAPWindow.h"
#include "economy/shop/ShopBuyItemPopup.h"
#include "economy/shop/ShopController.h"
#include "economy/shop/ShopItemInformationPopup.h"
#include "economy/shop/ShopSellItemPopup.h"
#include "ui/ScreenTemplates.h"

namespace Trovenna {

// Notice, Popup, Window and Manager come from Templates, which is opened only in here so that such
// short names do not spread over the namespace.
Screens EconomyScreens() {
    using namespace Templates;
    Screens screens;
    // The id is what other code gives to OpenPopup, as DopingSelectItemPopup does with
    // ScreenIds::DopingUseItemPopup. A new popup needs its class, id and path to belong together.
    screens.popups = {
        Notice<ArmorSkinInfoPopup>(ScreenIds::ArmorSkinInfoPopup, "economy/armour/ArmorSkinInfoPopup.qml"),
        Popup<WeaponSelectPopup>(ScreenIds::WeaponSelectPopup, "economy/armour/WeaponSelectPopup.qml"),
        Popup<DopingSelectItemPopup>(ScreenIds::DopingSelectItemPopup,
                                     "economy/boosters/DopingSelectItemPopup.qml"),
        Popup<DopingUseItemPopup>(ScreenIds::DopingUseItemPopup, "economy/boosters/DopingUseItemPopup.qml"),
        Popup<EnergyRecoverPopup>(ScreenIds::EnergyRecoverPopup, "economy/boosters/EnergyRecoverPopup.qml"),
        Popup<ExchangePopup>(ScreenIds::ExchangePopup, "economy/exchange/ExchangePopup.qml"),
        Popup<DopingItemInformationPopup>(ScreenIds::DopingItemInformationPopup,
                                          "economy/items/DopingItemInformationPopup.qml"),
        Popup<SearchShopAPPopup>(ScreenIds::SearchShopAPPopup, "economy/shop/SearchShopAPPopup.qml"),
        Popup<ShopBuyItemPopup>(ScreenIds::ShopBuyItemPopup, "economy/shop/ShopBuyItemPopup.qml"),
        Popup<ShopItemInformationPopup>(ScreenIds::ShopItemInformationPopup,
                                        "economy/shop/ShopItemInformationPopup.qml"),
        Popup<ShopSellItemPopup>(ScreenIds::ShopSellItemPopup, "economy/shop/ShopSellItemPopup.qml"),
    };
    screens.menuScreens = {
        Window<BalanceWindow>(ScreenIds::BalanceWindow, "economy/exchange/BalanceWindow.qml"),
        Window<ShopAPWindow>(ScreenIds::ShopAPWindow, "economy/shop/ShopAPWindow.qml"),
    };
    // Popups reach ItemController through its Instance() and not through a screen id, so it is
    // listed by name, without looks.
    screens.menuObjects = {Manager<ItemController>("ItemController"),
                           Manager<ShopController>("ShopController")};
    return screens;
}

}  // namespace Trovenna
