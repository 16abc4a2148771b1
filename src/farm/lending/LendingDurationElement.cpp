/*
 * Shows one offered duration and reports it by signal when it is ticked; a market row adds the
 * price or share and decides who may tick.
 */
#include "farm/lending/LendingDurationElement.h"

#include "farm/lending/LendingTerms.h"
#include "kit/GameConstant.h"

namespace Trovenna {

LendingDurationElementInGuild::LendingDurationElementInGuild(ToggleGroup* rivals) {
    tgDuration.SetGroup(rivals);
    tgDuration.changed.AddListener(this, &LendingDurationElementInGuild::OnValueChanged);
}

void LendingDurationElementInGuild::Init(const PriceConfig& config) {
    _currentConfig = config;
    txtDuration.SetText(QString::number(config.day) + ' ' + LendingTerms::DayUnit(config.day));
}

void LendingDurationElementInGuild::OnValueChanged(bool isOn) {
    // Within a group a new pick also turns the old row off; only the row turned on reports.
    if (isOn) Signals::Get<OnDurationChangeSinal>().Dispatch(_currentConfig);
}

void LendingDurationElement::Init(const PriceConfig& config, const LendingInfo& data) {
    LendingDurationElementInGuild::Init(config);
    txtPrice.SetText(QString::number(config.value) +
                     (LendingTerms::IsPricing(data.lending_type) ? "" : " %"));
    // Owners, and anyone looking at a rental, see the row but cannot change it.
    tgDuration.SetInteractable(data.lending_status == GameConstant::STATUS_LENDING && !data.is_owner);
}

}  // namespace Trovenna
