#pragma once

#include "farm/lending/LendingTerms.h"
#include "routes/FarmRoutes.h"

namespace Trovenna {

/// A horse with its contract, and the tab that the player has come from.
struct LendingHorseProperties : WindowProperties {
    LendingHorseProperties(LendingScreen tab = LendingScreen::NONE, Trovenna::LendingDetailData detail = {})
        : LendingType(tab), LendingDetailData(std::move(detail)) {}

    /// Whether this is the same horse, with the same renter or none.
    bool Holds(const Trovenna::LendingDetailData& now) const {
        const LendingInfo &shown = LendingDetailData.lending_info, &info = now.lending_info;
        return LendingDetailData.horse.id == now.horse.id && shown.lending_status == info.lending_status &&
               shown.renter.id == info.renter.id;
    }

    LendingScreen LendingType;
    Trovenna::LendingDetailData LendingDetailData;
};

struct LendingDetailProperties : LendingHorseProperties {
    using LendingHorseProperties::LendingHorseProperties;
};
struct OnShowLendingDetailWindow : ShowSignal<LendingDetailProperties> {};

struct LendingInFarmProperties : LendingHorseProperties {
    using LendingHorseProperties::LendingHorseProperties;
};
struct OnShowLendingInFarmWindow : ShowSignal<LendingInFarmProperties> {};

struct LendingProfitSharingProperties : WindowProperties {};
struct OnShowLendingProfitSharingWindow : ShowSignal<LendingProfitSharingProperties> {};

/// This is how a horse's contract stands by now: whoever shows it takes new terms in place.
struct OnContractRead : Signal<const LendingDetailData&> {};

/// The player may have done it by a deal that got no answer: whoever shows another contract gives way.
struct OnContractInDoubt : Signal<const LendingDetailData&> {};

/// Why the server hasn't taken an offer.
struct ShowWarningMessageSignal : Signal<QString> {};

// Lock and unlock the farm window's buttons.
struct OnSetBtnInFarmInteractable : Signal<bool> {};
struct OnSetWithdrawInteractable : Signal<bool> {};

}  // namespace Trovenna
