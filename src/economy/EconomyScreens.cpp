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

Screens EconomyScreens() {
    using namespace Templates;
    Screens screens;
    screens.popups = {
        Notice<ArmorSkinInfoPopup>("economy/armour/ArmorSkinInfoPopup.qml"),
        Popup<WeaponSelectPopup>("economy/armour/WeaponSelectPopup.qml"),
        Popup<DopingSelectItemPopup>("economy/boosters/DopingSelectItemPopup.qml"),
        Popup<DopingUseItemPopup>("economy/boosters/DopingUseItemPopup.qml"),
        Popup<EnergyRecoverPopup>("economy/boosters/EnergyRecoverPopup.qml"),
        Popup<ExchangePopup>("economy/exchange/ExchangePopup.qml"),
        Popup<DopingItemInformationPopup>("economy/items/DopingItemInformationPopup.qml"),
        Popup<SearchShopAPPopup>("economy/shop/SearchShopAPPopup.qml"),
        Popup<ShopBuyItemPopup>("economy/shop/ShopBuyItemPopup.qml"),
        Popup<ShopItemInformationPopup>("economy/shop/ShopItemInformationPopup.qml"),
        Popup<ShopSellItemPopup>("economy/shop/ShopSellItemPopup.qml"),
    };
    screens.menuScreens = {
        Window<BalanceWindow>("economy/exchange/BalanceWindow.qml"),
        Window<ShopAPWindow>("economy/shop/ShopAPWindow.qml"),
    };
    screens.menuObjects = {Manager<ItemController>("ItemController"),
                           Manager<ShopController>("ShopController")};
    return screens;
}

}  // namespace Trovenna
