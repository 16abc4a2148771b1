/*
 * Keeps the screens in one macro list of names and record types, and expands it twice. The first
 * pass makes a typed constant for each screen, the second gathers the same constants in the array
 * All, so a new entry reaches both. The type of an id carries its record, which lets a template
 * that takes a ScreenId<Record> work out at compile time which record belongs to the screen. The
 * ids declared by hand after the list have no record type and are not in All. An entry needs a
 * backslash at its end unless it is the last.
 */
#pragma once

#include <QLatin1String>

namespace Trovenna {

/// The id of a screen that takes this kind of record. It is the name of the template that makes the screen.
template <class Record>
struct ScreenId : QLatin1String {
    using QLatin1String::QLatin1String;
};

// clang-format off
#define TROVENNA_SCREENS(SCREEN) \
    SCREEN(SplashUI, PanelProperties) \
    SCREEN(BGPanel, BGPanelProperties) \
    SCREEN(LoginAppPanel, PanelProperties) \
    SCREEN(LoginWebPanel, PanelProperties) \
    SCREEN(FogotAppPanel, PanelProperties) \
    SCREEN(RegisAppPanel, PanelProperties) \
    SCREEN(YourProfileWindow, YourProfileProperties) \
    SCREEN(MyHorseInfoWindow, MyHorseInfoWindowProperties) \
    SCREEN(MainMenuStreamPanel, StreamPanelProperties) \
    SCREEN(MainMenuRaceListWindow, MainMenuRaceListWindowProperties) \
    SCREEN(MainMenuRaceDetailWindow, MainMenuRaceDetailProperties) \
    SCREEN(MainMenuSelectHorseWindow, SelectHorseWindowProperties) \
    SCREEN(MainMenuLeaderboardWindow, MainLeaderboardProperties) \
    SCREEN(ListHorseNewRecordWindow, ListHorseNewRecordWindowProperties) \
    SCREEN(MailBoxWindow, MailBoxWindowProperties) \
    SCREEN(LendingWindow, LendingWindowProperties) \
    SCREEN(LendingDetailWindow, LendingDetailProperties) \
    SCREEN(LendingInFarmWindow, LendingInFarmProperties) \
    SCREEN(LendingProfitSharingWindow, LendingProfitSharingProperties) \
    SCREEN(BalanceWindow, BalanceProperties) \
    SCREEN(SpecialRaceWindow, SpecialRaceProperties) \
    SCREEN(SpecialRaceHorseDetailWindow, SpecialRaceHorseDetailProperties) \
    SCREEN(SpecialRaceSelectHorseWindow, SpecialRaceSelectHorseProperties) \
    SCREEN(ShopAPWindow, ShopAPProperties) \
    SCREEN(SelectOptionGuildWindow, SelectOptionGuildWindowProperties) \
    SCREEN(CreateGuildWindow, CreateGuildWindowProperties) \
    SCREEN(JoinGuildGuildListWindow, JoinGuildGuildListWindowProperties) \
    SCREEN(GuildWindow, GuildProperties) \
    SCREEN(GuildDetailWindow, GuildDetailProperties) \
    SCREEN(GuildInfoWindow, GuildInfoProperties) \
    SCREEN(GuildMemberProfileWindow, GuildMemberProperties) \
    SCREEN(GuildMyHorseWindow, GuildMyHorseWindowProperties) \
    SCREEN(GuildHorseInfoWindow, GuildHorseInfoWindowProperties) \
    SCREEN(GuildHorseInBlackListInfoWindow, GuildHorseInfoWindowProperties) \
    SCREEN(GuildRegisterHorseToGuildWindow, GuildRegisterHorseToGuildWindowProperties) \
    SCREEN(GuildRankingWindow, GuildRankingProperties) \
    SCREEN(GuildManagementWindow, GuildManagementProperties) \
    SCREEN(GuildLendingWindow, GuildLendingWindowProperties) \
    SCREEN(GuildSettingWindow, GuildSettingProperties) \
    SCREEN(GuildListRaceWindow, GuildListRaceWindowProperties) \
    SCREEN(GuildJoinRequirementsWindow, GuildJoinRequirementsWindowProperties) \
    SCREEN(GuildCreateRaceWindow, GuildCreateRaceWindowProperties) \
    SCREEN(GuildVaultSettingWindow, GuildVaultSettingWindowProperties) \
    SCREEN(GuildRankingContributorsWindow, GuildRankingContributorsWindowProperties) \
    SCREEN(MainMenuCreateRaceWindow, MainMenuCreateRaceWindowProperties) \
    SCREEN(WatchAndEarnWindow, WatchAndEarnWindowProperties) \
    SCREEN(RaceHistoryWindow, RaceHistoryWindowProperties) \
    SCREEN(SearchPopup, SearchPopupProperties) \
    SCREEN(MessegerPopup, MessegerPopupProperties) \
    SCREEN(MessegerPopup2, MessegerPopupProperties) \
    SCREEN(PopupQuitRace, MessegerPopupProperties) \
    SCREEN(MessegerPopupM, MessegerPopupProperties) \
    SCREEN(ChangeHorseNamePopUp, ChangeHorseNameProperties) \
    SCREEN(ExchangePopup, ExchangeProperties) \
    SCREEN(HorseViewPopUp, HorsePopupProperties) \
    SCREEN(RacePassword, RacePassPopupProperties) \
    SCREEN(SettingsPopup, SettingsPopUpProperties) \
    SCREEN(InputPopup, InputPopupProperties) \
    SCREEN(ExpPopup, ExpPopupProperties) \
    SCREEN(MiniPopup, MiniPopupProperties) \
    SCREEN(SearchRacePopup, SearchRacePopupProperties) \
    SCREEN(LendingBorrowPopup, LendingBorrowProperties) \
    SCREEN(PushNotificationPopup, PushNotificationPopupProperties) \
    SCREEN(CancelLendingPopup, CancelLendingProperties) \
    SCREEN(WarningPopup, WarningPopupProperties) \
    SCREEN(FarmingConfirmPopup, FarmingConfirmProperties) \
    SCREEN(ConnectVRXPopup, ConnectVRXProperties) \
    SCREEN(DopingSelectItemPopup, DopingSelectItemProperties) \
    SCREEN(DopingItemInformationPopup, DopingItemInformationProperties) \
    SCREEN(DopingUseItemPopup, DopingUseItemProperties) \
    SCREEN(EnergyRecoverPopup, EnergyRecoverProperties) \
    SCREEN(ShopItemInformationPopup, ShopItemInformationProperties) \
    SCREEN(ShopSellItemPopup, ShopSellItemProperties) \
    SCREEN(ShopBuyItemPopup, ShopBuyItemProperties) \
    SCREEN(SearchShopAPPopup, SearchShopAPPopupProperties) \
    SCREEN(InfoPanel, InfoPanelProperties) \
    SCREEN(ArmorSkinInfoPopup, ArmorSkinInfoPopupProperties) \
    SCREEN(ResetHorseStatsPointPopup, ResetHorseStatsPointPopupProperties) \
    SCREEN(RaceRewardInfoPopup, RaceRewardInfoPopupProperties) \
    SCREEN(RaceNewRecordsInfoPopup, RaceNewRecordsInfoProperties) \
    SCREEN(LoadingPopup, LoadingPopupProperties) \
    SCREEN(DateTimePickerPopup, DateTimePickerPopupProperties) \
    SCREEN(GuildChooseItemFromListItemsPopup, GuildChooseItemFromListItemsPopupProperties) \
    SCREEN(GuildConfirmDonationPopup, GuildConfirmDonationPopupProperties) \
    SCREEN(GuildVaultDonationDetailPopup, GuildVaultDonationDetailPopupProperties) \
    SCREEN(UserInfoPopup, UserInfoPopupProperties) \
    SCREEN(RewardCollectionPopup, RewardCollectionPopupProperties) \
    SCREEN(LumacastAdPopup, LumacastAdPopupProperties) \
    SCREEN(WeaponSelectPopup, WeaponSelectPopupProperties)
// clang-format on

#define SCREEN_ID(name, Record)                    \
    struct Record;                                 \
    namespace ScreenIds {                          \
    inline constexpr ScreenId<Record> name(#name); \
    }
// First pass. BalanceWindow with BalanceProperties becomes a declaration of struct
// BalanceProperties and a constant ScreenIds::BalanceWindow, whose type is
// ScreenId<BalanceProperties> and whose text is "BalanceWindow". The text is made from the name,
// so renaming an entry renames the template that is looked for. The records are only declared,
// which spares this header their includes; whoever fills one needs its full definition. Several
// screens may share a record, as the MessegerPopup kinds do, because a struct can be declared
// repeatedly. The macro is undefined afterwards, since All gives it another body.
TROVENNA_SCREENS(SCREEN_ID)
#undef SCREEN_ID

namespace ScreenIds {

// These stand in a scene of their own, or nowhere.
inline constexpr QLatin1String SettingWindow("SettingWindow"), GuildListWindow("GuildListWindow"),
    MainMenuUserProfileWindow("MainMenuUserProfileWindow"), MainHomePanel("MainHomePanel");

/// All that a frame has to hold.
inline constexpr QLatin1String All[] = {
#define SCREEN_ID(name, Record) name,
    TROVENNA_SCREENS(SCREEN_ID)
#undef SCREEN_ID
};

}  // namespace ScreenIds

}  // namespace Trovenna
