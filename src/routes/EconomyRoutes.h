#pragma once

#include <QPointF>
#include <optional>

#include "api/records/HorseRecords.h"
#include "routes/ShowSignal.h"

namespace Trovenna {

/// The tabs of the item shop.
enum class ShopMenu;

/// For "ShopAPWindow".
struct ShopAPProperties : WindowProperties {
    ShopMenu StartMenu{};
};
struct OnShowShopAPWindow : ShowSignal<ShopAPProperties> {};

struct BalanceProperties : WindowProperties {};
struct OnShowBalanceWindow : ShowSignal<BalanceProperties> {};

enum class BalanceType { SEKO_TO_ORVA, TALIN_TO_ORVA, TALIN_TO_SEKO, ORVA_TO_SEKO };

/// For "ExchangePopup".
struct ExchangeProperties : WindowProperties {
    explicit ExchangeProperties(Trovenna::BalanceType type = Trovenna::BalanceType::SEKO_TO_ORVA)
        : BalanceType(type) {}
    Trovenna::BalanceType BalanceType;
};

/// For "EnergyRecoverPopup".
struct EnergyRecoverProperties : WindowProperties {
    std::shared_ptr<HorseDetailData> HorseData;
};

/// For "ArmorSkinInfoPopup".
struct ArmorSkinInfoPopupProperties : WindowProperties {
    QList<WeaponData> listWeaponData;  ///< all that the horse wears
    QPointF position;                  ///< of the icon that was tapped, in screen units
    BodyPart bodyPart = BodyPart::HEAD;
};

/// One place of a horse that takes a doping.
struct DopingSlot {
    int horseId = 0;
    BoostSlotType type = BoostSlotType::PLUS;
    int position = 0;  ///< in an ability's row, from 1
    std::optional<BoostEquippedData> equipped;
};

/// The player wants to fill the slot, or to see what is in it.
struct OnDopingSlotTapped : Signal<const DopingSlot&> {};

}  // namespace Trovenna
