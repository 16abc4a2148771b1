/*
 * Lays out the lending detail window: the controls that show a horse and its contract, and the
 * small state kept beside the properties. The contract itself lives in the properties, and the
 * private accessors read it from there each time, so replacing the properties is enough for the
 * methods to see new terms. Which group of controls is visible depends on the contract's status.
 */
#pragma once

#include "engine/controls/DropDown.h"
#include "engine/controls/Rows.h"
#include "farm/lending/DurationInputs.h"
#include "farm/lending/LendingDurationElement.h"
#include "farm/lending/LendingSignals.h"
#include "farm/lending/RenterChoice.h"
#include "kit/Action.h"
#include "kit/horse/HorseSheet.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// A horse with its contract: an owner sets up an offer here, a renter takes it, and either calls it off.
class LendingDetailWindow : public AWindowController<LendingDetailProperties> {
public:
    Button btnBack{this, "btnBack"};
    Text txtLendingStatus{this, "txtLendingStatus"};
    Text txtBalance{this, "txtBalance"};
    HorseSheet horse{this, "horse"};

    // The contract.
    Text txtContractType{this, "txtContractType"};
    Control objORVA{this, "objORVA"};
    Control objTALIN{this, "objTALIN"};
    // An offer fills this with one row per duration, a rental with the one row that was taken.
    Rows<LendingDurationElement> durationParent{this, "durationParent"};
    Text txtPrizeBorrower{this, "txtPrizeBorrower"};
    RenterChoice objGroupUser{this, "objGroupUser"};
    Button btnBorrow{this, "btnBorrow"};
    Button btnCancelLending{this, "btnCancelLending"};

    // While it is set up.
    DropDown drSelectType{this, "drSelectType"};
    DurationInputs objInputDuration{this, "objInputDuration"};
    // Written by several sources: the renter choice, a warning signal, the price check before
    // lending and the balance check before borrowing.
    Text txtWarning{this, "txtWarning"};
    Button btnLending{this, "btnLending"};

    // While the horse is rented.
    Control objRental{this, "objRental"};
    Text txtBorrowerName{this, "txtBorrowerName"};
    Button m_btnShowBorrowerInfo{this, "m_btnShowBorrowerInfo"};
    Text txtStartAt{this, "txtStartAt"};
    Text txtEndAt{this, "txtEndAt"};
    Button btnCancelBorrow{this, "btnCancelBorrow"};
    Text txtBtnCancelBorrow{this, "txtBtnCancelBorrow"};

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    const HorseDetailData& HorseShown() const { return Properties().LendingDetailData.horse; }
    const LendingInfo& Contract() const { return Properties().LendingDetailData.lending_info; }
    bool Is(const char* status) const { return Contract().lending_status == status; }

    void ShowHorse();
    void TakeNewTerms(const LendingDetailData& now);
    void InitLendingTypeUI(const QString& lendingType);
    void ShowSetUp();
    void ShowOffer();
    void ShowRental();
    void ShowRentersShare(const PriceConfig& config);

    QString SelectedType() const;
    void SetLendingInteractable();
    void OnClickLending();

    void OnDurationChange(const PriceConfig& config);
    void ShowBalance();
    void OnClickBorrow();

    Callback<> Cancellation();
    void OnClickCancelBorrow();
    void OnClickBack();

    // Shared by the rows of durationParent, so that ticking one duration unticks another.
    ToggleGroup m_durations;
    // Empty until a duration is picked, and emptied again by OnPropertiesSet; btnBorrow stays
    // disabled as long as it is.
    std::optional<PriceConfig> _priceConfigSelected;
    Action m_raceCheck{this};
};

}  // namespace Trovenna
