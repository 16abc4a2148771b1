#pragma once

#include "api/records/AccountRecords.h"
#include "engine/objects/Callback.h"
#include "routes/ShowSignal.h"

namespace Trovenna {

/// The player picked this horse out of a strip.
struct LoadHorseProfile : Signal<int> {};

/// The horse on the screen has changed on the server: whoever shows it asks for it again.
struct ReloadCurrentHorseSignal : Signal<> {};

/// The same for the horse of this id, which has grown or been dressed: it is celebrated.
struct ReloadHoreDataSignal : Signal<int> {};

// The horse profile, for the popups that open over it.

struct HorseDetailData;
enum class ShopMenu;

/// The horse that the profile shows.
struct ShownHorse {
    static std::shared_ptr<const HorseDetailData> Get() { return record.lock(); }  ///< none elsewhere

    static inline std::weak_ptr<const HorseDetailData> record;
};

/// Covers or uncovers the profile while an item is put on or taken off.
struct SetActiveLoadingPanelSignal : Signal<bool> {};

/// Leaves the profile for this tab of the shop.
struct OnOpenShopFromProfile : Signal<ShopMenu> {};

/// Leaves the profile as its Back button does.
struct OnLeaveHorseProfile : Signal<> {};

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
