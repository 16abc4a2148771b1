/*
 * Runs one input row of a lending set-up. Edits, ticks and resets are told by OnInputDurationSinal
 * with the row's index and both current amounts, while two other signals switch the rows between
 * price and share or put them back to their defaults.
 */
#include "farm/lending/LendingInputDurationElement.h"

#include "farm/lending/LendingTerms.h"
#include "kit/GameConstant.h"

namespace Trovenna {

void LendingInputDurationElement::Listen() {
    inputDay.cap = [] { return 364; };
    inputDay.least = 1;
    txtPrice.SetText("%");
    ShowPercent(false);
    SetInteractable(false);

    tgDuration.changed.AddListener(this, &LendingInputDurationElement::OnValueChanged);
    inputDay.edited.AddListener(this, [this](double) {
        ShowUnit();
        Tell(GameConstant::ACTION_MODIFY);
    });
    inputPrice.edited.AddListener(this, [this](double) { Tell(GameConstant::ACTION_MODIFY); });
    Signals::Get<ShowTextPercentSignal>().AddListener(this, &LendingInputDurationElement::ShowPercent);
    Signals::Get<ResetDurationDataSignal>().AddListener(this, &LendingInputDurationElement::ResetData);
}

void LendingInputDurationElement::ShowPercent(bool isShare) {
    txtPrice.SetShown(isShare);
    // A price runs from 1 to INT_MAX, a share from 0 to 100.
    inputPrice.cap = [isShare] { return isShare ? 100 : INT_MAX; };
    inputPrice.least = isShare ? 0 : 1;
}

void LendingInputDurationElement::ShowUnit() {
    txtDay.SetText(LendingTerms::DayUnit(inputDay.Amount()));
}

void LendingInputDurationElement::ResetData() {
    // Silent, so OnValueChanged does not run and the fields must be locked by hand.
    tgDuration.SetOnSilently(false);
    SetInteractable(false);
    inputPrice.SetAmount(0);
    // Indexes 0 to 3 start with 1, 3, 5 and 7 days, higher ones with 30.
    inputDay.SetAmount(QList{1, 3, 5, 7}.value(m_index, 30));
    ShowUnit();
    Tell(GameConstant::ACTION_MODIFY);
}

void LendingInputDurationElement::Open() {
    ResetData();
    // ResetData left 0 here; for a price this makes it 1.
    inputPrice.SetAmount(*inputPrice.least);
    Tell(GameConstant::ACTION_MODIFY);
}

void LendingInputDurationElement::SetInteractable(bool isEditable) {
    inputDay.SetInteractable(isEditable);
    inputPrice.SetInteractable(isEditable);
}

void LendingInputDurationElement::OnValueChanged(bool isOn) {
    SetInteractable(isOn);
    Tell(isOn ? GameConstant::ACTION_ADD : GameConstant::ACTION_REMOVE);
}

void LendingInputDurationElement::Tell(const QString& action) const {
    Signals::Get<OnInputDurationSinal>().Dispatch(action, m_index, {inputDay.Amount(), inputPrice.Amount()});
}

}  // namespace Trovenna
