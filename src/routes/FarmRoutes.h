#pragma once

#include "api/records/LendingRecords.h"
#include "routes/ShowSignal.h"

namespace Trovenna {

/// For the panel "LendingWindow": the page that it opens with.
struct LendingWindowProperties : PanelProperties {
    LendingData Data;
};
struct OnShowLendingWindow : ShowSignal<LendingWindowProperties> {};

struct SpecialRaceProperties : WindowProperties {};
struct OnShowSpecialRaceWindow : ShowSignal<SpecialRaceProperties> {};

}  // namespace Trovenna
