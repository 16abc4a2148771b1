#pragma once

#include "api/records/AccountRecords.h"
#include "routes/ShowSignal.h"

namespace Trovenna {

/// The player picked this horse out of a strip.
struct LoadHorseProfile : Signal<int> {};

/// The horse on the screen has changed on the server: whoever shows it asks for it again.
struct ReloadCurrentHorseSignal : Signal<> {};

/// For "YourProfileWindow".
struct YourProfileProperties : WindowProperties {
    Trovenna::UserInfomation UserInfomation;
};
struct OnShowYourProfileWindow : ShowSignal<YourProfileProperties> {};

/// For "RaceHistoryWindow".
struct RaceHistoryWindowProperties : WindowProperties {
    int HorseId = 0;
};
struct OnShowRaceHistoryWindow : ShowSignal<RaceHistoryWindowProperties> {};

}  // namespace Trovenna
