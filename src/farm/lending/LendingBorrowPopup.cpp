/*
 * Shows the days and the price of one offer and hands an approval to LendingController. Approval
 * doesn't close the popup here, because BorrowHorse takes a popup that is still open as the sign
 * that the terms hold, and the controller closes it later.
 */
#include "farm/lending/LendingBorrowPopup.h"

#include "farm/lending/LendingController.h"
#include "kit/Texts.h"

namespace Trovenna {

void LendingBorrowPopup::AddListeners() {
    btnApprove.clicked.AddListener(this, &LendingBorrowPopup::OnClickApprove);
    btnClose.clicked.AddListener(this, [this] { UI_Close(); });
}

void LendingBorrowPopup::OnPropertiesSet() {
    const LendingBorrowProperties& deal = Properties();
    const bool isPricing = LendingTerms::IsPricing(deal.LendingType);
    txtHorseName.SetText(Texts::Name(deal.HorseName));
    txtRentalDay.SetText(QString::number(deal.PriceConfig.day));
    // A pricing deal of 12 reads 12 with the icon shown, another one reads 12%.
    txtRentalPrice.SetText(QString::number(deal.PriceConfig.value) + (isPricing ? "" : "%"));
    objIconORVA.SetShown(isPricing);
    txtMeshExpiredDate.SetShown(deal.IsMsp);
    txtMeshExpiredDate.SetText(deal.MspExpiredDate);
}

void LendingBorrowPopup::OnClickApprove() {
    const LendingBorrowProperties& deal = Properties();
    if (LendingController* lending = LendingController::Instance())
        lending->BorrowHorse(deal.horseID, deal.PriceConfig.day);
    deal.Callback();
}

}  // namespace Trovenna
