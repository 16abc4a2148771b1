#pragma once

#include "api/records/AccountRecords.h"
#include "engine/objects/Callback.h"
#include "routes/ShowSignal.h"

namespace Trovenna {

struct HorseDetailData;

/// The player picked this horse out of a strip.
struct LoadHorseProfile : Signal<int> {};

/// The horse on the screen has changed on the server: whoever shows it asks for it again.
struct ReloadCurrentHorseSignal : Signal<> {};

/// This is how the horse stands by now: whoever shows it takes the new figures.
struct OnHorseRead : Signal<const HorseDetailData&> {};

/// The player leaves the main menu for a horse's profile: windows forget where they stood.
struct OnResetUIStatus : Signal<> {};

/// For "MyHorseInfoWindow".
struct MyHorseInfoWindowProperties : WindowProperties {
    int HorseId = 0;
    Callback<std::shared_ptr<HorseDetailData>> CloseCallback;  ///< as last loaded; none if it never was
};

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
