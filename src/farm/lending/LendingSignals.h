#pragma once

#include "farm/lending/LendingTerms.h"
#include "routes/FarmRoutes.h"

namespace Trovenna {

/// A horse with its contract, and the tab that the player has come from.
struct LendingHorseProperties : WindowProperties {
    LendingHorseProperties(LendingScreen tab = LendingScreen::NONE, Trovenna::LendingDetailData detail = {})
        : LendingType(tab), LendingDetailData(std::move(detail)) {}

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

/// Another contract may hold for this horse by now: whoever shows it reads it again.
struct OnContractInDoubt : Signal<int> {};

/// Why the server hasn't taken an offer.
struct ShowWarningMessageSignal : Signal<QString> {};

// Lock and unlock the farm window's buttons.
struct OnSetBtnInFarmInteractable : Signal<bool> {};
struct OnSetWithdrawInteractable : Signal<bool> {};

}  // namespace Trovenna
