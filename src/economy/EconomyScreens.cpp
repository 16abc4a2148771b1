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
#include "ui/ScreenIds.h"
#include "ui/ScreenTemplates.h"

namespace Trovenna {

Screens EconomyScreens() {
    using namespace Templates;
    namespace Id = ScreenIds;
    Screens screens;
    screens.popups = {
        Notice<ArmorSkinInfoPopup>(Id::ArmorSkinInfoPopup, "economy/armour/ArmorSkinInfoPopup.qml"),
        Popup<WeaponSelectPopup>(Id::WeaponSelectPopup, "economy/armour/WeaponSelectPopup.qml"),
        Popup<DopingSelectItemPopup>(Id::DopingSelectItemPopup, "economy/boosters/DopingSelectItemPopup.qml"),
        Popup<DopingUseItemPopup>(Id::DopingUseItemPopup, "economy/boosters/DopingUseItemPopup.qml"),
        Popup<EnergyRecoverPopup>(Id::EnergyRecoverPopup, "economy/boosters/EnergyRecoverPopup.qml"),
        Popup<ExchangePopup>(Id::ExchangePopup, "economy/exchange/ExchangePopup.qml"),
        Popup<DopingItemInformationPopup>(Id::DopingItemInformationPopup,
                                          "economy/items/DopingItemInformationPopup.qml"),
        Popup<SearchShopAPPopup>(Id::SearchShopAPPopup, "economy/shop/SearchShopAPPopup.qml"),
        Popup<ShopBuyItemPopup>(Id::ShopBuyItemPopup, "economy/shop/ShopBuyItemPopup.qml"),
        Popup<ShopItemInformationPopup>(Id::ShopItemInformationPopup,
                                        "economy/shop/ShopItemInformationPopup.qml"),
        Popup<ShopSellItemPopup>(Id::ShopSellItemPopup, "economy/shop/ShopSellItemPopup.qml"),
    };
    screens.menuScreens = {
        Window<BalanceWindow>(Id::BalanceWindow, "economy/exchange/BalanceWindow.qml"),
        Window<ShopAPWindow>(Id::ShopAPWindow, "economy/shop/ShopAPWindow.qml"),
    };
    screens.menuObjects = {Manager<ItemController>("ItemController"),
                           Manager<ShopController>("ShopController")};
    return screens;
}

}  // namespace Trovenna
