#pragma once

#include <QLatin1String>

/// The ids of all windows and panels. Each is the name of the template that makes the screen.
namespace Trovenna::ScreenIds {

#define SCREEN_ID(name) inline constexpr QLatin1String name(#name)

SCREEN_ID(SplashUI);
SCREEN_ID(BGPanel);
SCREEN_ID(LoginAppPanel);
SCREEN_ID(LoginWebPanel);
SCREEN_ID(FogotAppPanel);
SCREEN_ID(RegisAppPanel);
SCREEN_ID(SettingWindow);
SCREEN_ID(MainMenuUserProfileWindow);
SCREEN_ID(YourProfileWindow);
SCREEN_ID(MyHorseInfoWindow);
SCREEN_ID(MainMenuStreamPanel);
SCREEN_ID(MainMenuRaceListWindow);
SCREEN_ID(MainMenuRaceDetailWindow);
SCREEN_ID(MainMenuSelectHorseWindow);
SCREEN_ID(MainMenuLeaderboardWindow);
SCREEN_ID(ListHorseNewRecordWindow);
SCREEN_ID(MailBoxWindow);
SCREEN_ID(LendingWindow);
SCREEN_ID(LendingDetailWindow);
SCREEN_ID(LendingInFarmWindow);
SCREEN_ID(LendingProfitSharingWindow);
SCREEN_ID(BalanceWindow);
SCREEN_ID(SpecialRaceWindow);
SCREEN_ID(SpecialRaceHorseDetailWindow);
SCREEN_ID(SpecialRaceSelectHorseWindow);
SCREEN_ID(ShopAPWindow);
SCREEN_ID(SelectOptionGuildWindow);
SCREEN_ID(CreateGuildWindow);
SCREEN_ID(JoinGuildGuildListWindow);
SCREEN_ID(GuildListWindow);
SCREEN_ID(GuildWindow);
SCREEN_ID(GuildDetailWindow);
SCREEN_ID(GuildInfoWindow);
SCREEN_ID(GuildMemberProfileWindow);
SCREEN_ID(GuildMyHorseWindow);
SCREEN_ID(GuildHorseInfoWindow);
SCREEN_ID(GuildHorseInBlackListInfoWindow);
SCREEN_ID(GuildRegisterHorseToGuildWindow);
SCREEN_ID(GuildRankingWindow);
SCREEN_ID(GuildManagementWindow);
SCREEN_ID(GuildLendingWindow);
SCREEN_ID(GuildSettingWindow);
SCREEN_ID(GuildListRaceWindow);
SCREEN_ID(GuildJoinRequirementsWindow);
SCREEN_ID(GuildCreateRaceWindow);
SCREEN_ID(GuildVaultSettingWindow);
SCREEN_ID(GuildRankingContributorsWindow);
SCREEN_ID(MainHomePanel);
SCREEN_ID(MainMenuCreateRaceWindow);
SCREEN_ID(WatchAndEarnWindow);
SCREEN_ID(RaceHistoryWindow);
SCREEN_ID(SearchPopup);
SCREEN_ID(MessegerPopup);
SCREEN_ID(MessegerPopup2);
SCREEN_ID(PopupQuitRace);
SCREEN_ID(MessegerPopupM);
SCREEN_ID(ChangeHorseNamePopUp);
SCREEN_ID(ExchangePopup);
SCREEN_ID(HorseViewPopUp);
SCREEN_ID(RacePassword);
SCREEN_ID(SettingsPopup);
SCREEN_ID(InputPopup);
SCREEN_ID(ExpPopup);
SCREEN_ID(MiniPopup);
SCREEN_ID(SearchRacePopup);
SCREEN_ID(LendingBorrowPopup);
SCREEN_ID(PushNotificationPopup);
SCREEN_ID(CancelLendingPopup);
SCREEN_ID(WarningPopup);
SCREEN_ID(FarmingConfirmPopup);
SCREEN_ID(ConnectVRXPopup);
SCREEN_ID(DopingSelectItemPopup);
SCREEN_ID(DopingItemInformationPopup);
SCREEN_ID(DopingUseItemPopup);
SCREEN_ID(EnergyRecoverPopup);
SCREEN_ID(ShopItemInformationPopup);
SCREEN_ID(ShopSellItemPopup);
SCREEN_ID(ShopBuyItemPopup);
SCREEN_ID(SearchShopAPPopup);
SCREEN_ID(InfoPanel);
SCREEN_ID(ArmorSkinInfoPopup);
SCREEN_ID(ResetHorseStatsPointPopup);
SCREEN_ID(RaceRewardInfoPopup);
SCREEN_ID(RaceNewRecordsInfoPopup);
SCREEN_ID(LoadingPopup);
SCREEN_ID(DateTimePickerPopup);
SCREEN_ID(GuildChooseItemFromListItemsPopup);
SCREEN_ID(GuildConfirmDonationPopup);
SCREEN_ID(GuildVaultDonationDetailPopup);
SCREEN_ID(UserInfoPopup);
SCREEN_ID(RewardCollectionPopup);
SCREEN_ID(LumacastAdPopup);
SCREEN_ID(WeaponSelectPopup);

#undef SCREEN_ID

}  // namespace Trovenna::ScreenIds
