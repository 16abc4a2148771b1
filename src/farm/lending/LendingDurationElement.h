#pragma once

#include "api/records/LendingRecords.h"
#include "engine/controls/Text.h"
#include "engine/controls/Toggle.h"
#include "engine/objects/Component.h"

namespace Trovenna {
using namespace engine;

/// The player has picked one of the durations on offer.
struct OnDurationChangeSinal : Signal<const PriceConfig&> {};

/// One duration of an offer, as a guild lends its horses: without a price, and for anybody to pick. It is a
/// row of `Rows`; its looks are an OfferedDuration.
class LendingDurationElementInGuild : public Component {
public:
    explicit LendingDurationElementInGuild(ToggleGroup* rivals);

    Toggle tgDuration{this, "tgDuration"};
    Text txtDuration{this, "txtDuration"};

    void Init(const PriceConfig& config);

private:
    void OnValueChanged(bool isOn);

    PriceConfig _currentConfig;
};

/// The same on the market: with its price or share, and only for a renter to pick.
class LendingDurationElement : public LendingDurationElementInGuild {
public:
    using LendingDurationElementInGuild::LendingDurationElementInGuild;

    Text txtPrice{this, "txtPrice"};

    void Init(const PriceConfig& config, const LendingInfo& data);
};

}  // namespace Trovenna
