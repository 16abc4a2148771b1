#include "farm/lending/LendingInputDurationElement.h"

#include "farm/lending/LendingTerms.h"
#include "kit/GameConstant.h"

namespace Trovenna {

void LendingInputDurationElement::Listen() {
    for (InputField* field : {&inputDay, &inputPrice}) {
        field->SetContent(InputField::WholeNumber);
        field->SetLimit(9);  // what an int surely holds
    }
    txtPrice.SetText("%");
    txtPrice.SetShown(false);
    SetInteractable(false);

    tgDuration.changed.AddListener(this, &LendingInputDurationElement::OnValueChanged);
    inputDay.changed.AddListener(this, &LendingInputDurationElement::OnValueDayChanged);
    inputPrice.changed.AddListener(this, &LendingInputDurationElement::OnValuePriceChanged);
    Signals::Get<ShowTextPercentSignal>().AddListener(this,
                                                      [this](bool isShown) { txtPrice.SetShown(isShown); });
    Signals::Get<ResetDurationDataSignal>().AddListener(this, &LendingInputDurationElement::ResetData);
}

void LendingInputDurationElement::ResetData() {
    tgDuration.SetOnSilently(false);
    SetInteractable(false);
    inputPrice.SetTextSilently("0");
    OnValueDayChanged(QStringList{"1", "3", "5", "7"}.value(m_index, "30"));
}

void LendingInputDurationElement::Open() {
    ResetData();
    OnValuePriceChanged("0");
}

void LendingInputDurationElement::SetInteractable(bool isEditable) {
    inputDay.SetInteractable(isEditable);
    inputPrice.SetInteractable(isEditable);
}

void LendingInputDurationElement::OnValueChanged(bool isOn) {
    SetInteractable(isOn);
    Tell(isOn ? GameConstant::ACTION_ADD : GameConstant::ACTION_REMOVE);
}

void LendingInputDurationElement::OnValueDayChanged(const QString& text) {
    const int days = std::clamp(text.toInt(), 1, 364);
    inputDay.SetTextSilently(QString::number(days));
    txtDay.SetText(LendingTerms::DayUnit(days));
    Tell(GameConstant::ACTION_MODIFY);
}

void LendingInputDurationElement::OnValuePriceChanged(const QString& text) {
    const int price = txtPrice.IsShown() ? std::clamp(text.toInt(), 0, 100) : std::max(text.toInt(), 1);
    inputPrice.SetTextSilently(QString::number(price));
    Tell(GameConstant::ACTION_MODIFY);
}

void LendingInputDurationElement::Tell(const QString& action) const {
    const PriceConfig shown{inputDay.GetText().toInt(), inputPrice.GetText().toInt()};
    Signals::Get<OnInputDurationSinal>().Dispatch(action, m_index, shown);
}

}  // namespace Trovenna
