#pragma once

#include <QImage>

#include "api/RequestCallback.h"
#include "engine/data/ParameterTable.h"

namespace Trovenna {
struct CreateRaceSettings;
struct PointUpdate;
struct PriceConfig;
}  // namespace Trovenna

/// Requests about races, horses, the player, items, lending and mail. Where an answer has data, the record to
/// read it into stands above the request.
namespace Trovenna::MainMenuApiHelper {

// Races

/// RaceListResponse
void GetRaceList(const ParameterTable& param, const RequestCallback& callback);
/// RaceDetailResponse
void GetRaceById(int raceId, const RequestCallback& callback);
/// RaceListResponse
void GetNextRaceList(const ParameterTable& param, const RequestCallback& callback);
/// RaceTypeInfoResponse
void GetRaceTypeInfo(const RequestCallback& callback);
/// HorseDetailListDataResponse. Covers the screen if wanted; the callback must uncover it.
void GetAvailableHorseListByRace(const ParameterTable& param, const RequestCallback& callback,
                                 bool showLoading);
/// Covers the screen; the callback must uncover it.
void GetAvailableHorseListID(const ParameterTable& param, const RequestCallback& callback);
void GetJoinRace(int raceId, const ParameterTable& param, const RequestCallback& callback);
void CheckPassword(int id, const ParameterTable& param, const RequestCallback& callback);
void GetCancelRace(int raceId, const RequestCallback& callback);
/// RevealPositionsResponse
void RevealPositions(int raceId, const RequestCallback& callback);
/// RaceResultContractResponse
void GetRaceResultContract(int raceId, const RequestCallback& callback);
/// JackbotRaceRewardDetailResponse
void GetJackpotRewardInfo(int raceId, int horseId, const RequestCallback& callback);
/// NewRecordRewardDetailResponse
void GetNewRecordRewardInfo(int raceId, int horseId, const RequestCallback& callback);
/// LimitRaceCanCreeateEachDayByUserResponse
void ApiGetLimitRaceCanCreateEachDayByUser(const RequestCallback& callback);
/// FeeCreeateRaceResponse
void GetFeeToCreateRaceByUser(const RequestCallback& callback);
void PostUserCreateRace(const CreateRaceSettings& setting, const RequestCallback& callback);
void PostCancelRaceCreatedByUser(int raceId, const RequestCallback& callback);
/// RaceListResponse
void GetListRacesCreatedByUser(const ParameterTable& param, const RequestCallback& callback);

// Horses

/// HorseDetailResponse
void GetHorseById(int id, const RequestCallback& callback);
/// HorseDetailResponse
void GetHorseByIdInRace(int horseId, int raceId, const RequestCallback& callback);
/// HorseRaceHistoryResponse
void GetHorseRaceHistory(int horseId, const ParameterTable& param, const RequestCallback& callback);
/// horseStat
void GetStats(const RequestCallback& callback);
void UpdateHorseStat(int horseId, const QList<PointUpdate>& data, const RequestCallback& callback);
/// HorseFeeResponse
void GetFeeToChangeHorseName(int horseId, const RequestCallback& callback);
void ValidateHorseName(int id, const ParameterTable& param, const RequestCallback& callback);
void ChangeHorseName(int id, const ParameterTable& param, const RequestCallback& callback);
/// HorseFeeResponse
void GetFeeToUpHorseLevel(int horseId, const RequestCallback& callback);
void LevelUpHorse(int horseId, const RequestCallback& callback);
/// ResetHorseStatsPointFeeResponse
void GetFeeToResetHorseStatsPoint(const RequestCallback& callback);
void PostResetHorseStatsPoint(int horseId, const RequestCallback& callback);
/// CheckHorseInRaceRespone
void CheckHorseInRace(int horseId, const ParameterTable& param, const RequestCallback& callback);
/// HorseNewRecordResponse
void GetListHorseNewRecords(const ParameterTable& param, const RequestCallback& callback);
/// HorseNewRecordHolderResponse
void GetHorseNewRecordDetail(const ParameterTable& param, int horseId, const RequestCallback& callback);

// Leaderboards

/// HorseLeaderBoardResponse
void LoadTopHorse(const ParameterTable& param, const RequestCallback& callback);
/// UserLeaderBoardResponse
void LoadTopUser(bool isMonth, const RequestCallback& callback);
/// UserRankResponse
void LoadUserRank(bool isMonth, const RequestCallback& callback);

// The player

/// UserInfomationResponse. Covers the screen if wanted; the callback must uncover it.
void GetUserInfo(const RequestCallback& callback, bool loading);
/// UserInfomationResponse
void GetUserInfoById(int userId, const RequestCallback& callback);
/// ResourceResponse
void GetResource(const RequestCallback& callback);
/// UserTokensResponse
void GetUserTokens(const RequestCallback& callback);
/// HorseDetailListDataResponse
void GetUserListHorse(const ParameterTable& param, const RequestCallback& callback);
/// Covers the screen; the callback must uncover it.
void ChangeUserInfo(const ParameterTable& param, const RequestCallback& callback);
void UpdateAva(const QString& name, const QImage& image, const QString& playerName,
               const RequestCallback& callback);
void SyncHorse(const RequestCallback& callback, bool isLogin);

// Items

/// ItemMasterDataResponse
void GetItemMasterData(const RequestCallback& callback);
/// BoostResponse
void GetBoost(const ParameterTable& param, const RequestCallback& callback);
/// BoostResponse
void GetDoping(const ParameterTable& param, const RequestCallback& callback);
/// BoostResponse
void GetDopingForChanging(const ParameterTable& param, const RequestCallback& callback);
void UseBoost(int boostId, int horseId, const ParameterTable& param, const RequestCallback& callback);
void ChangeBoost(int equippedId, int horseId, const ParameterTable& param, const RequestCallback& callback);
void RemoveBoost(int equippedId, int horseId, const RequestCallback& callback);
/// The answer is a bare number.
void GetAmountBoost(int boostId, const RequestCallback& callback);
void RecoverEnergy(int horseId, const ParameterTable& param, const RequestCallback& callback);
/// WeaponResponse
void GetWeapon(const ParameterTable& param, const RequestCallback& callback);
/// WeaponResponse
void GetWeaponByHorse(int horseId, const ParameterTable& param, const RequestCallback& callback);
void UseWeapon(int itemId, int horseId, const RequestCallback& callback);
void RemoveWeapon(int itemId, int horseId, const RequestCallback& callback);
void ChangeWeapon(int horseId, int newItemId, const RequestCallback& callback);
/// TicketRecordResponse
void GetTickets(const ParameterTable& param, const RequestCallback& callback);
/// TicketDetailResponse
void GetDetailTickets(int ticketId, const RequestCallback& callback);
/// GuildVaultNftDetailResponse
void GetOwningNftItems(const ParameterTable& param, const RequestCallback& callback);
/// BoostResponse
void GetOwningNonNftItems(const ParameterTable& param, const RequestCallback& callback);

// Currencies

void Exchange(double amount, const RequestCallback& callback);
/// TransactionRespone
void ExchangeTalinToSeko(double amount, const RequestCallback& callback);
/// TransactionRespone
void ExchangeOrvaToSeko(double amount, const RequestCallback& callback);
/// TransactionRespone
void ExchangeSekoToOrva(double amount, const RequestCallback& callback);
void WithdrawZOMI(double amount, const RequestCallback& callback);
void WithdrawDORRA(double amount, const RequestCallback& callback);

// Lending

/// LendingResponse
void GetMarket(const ParameterTable& param, const RequestCallback& callback);
/// LendingResponse
void GetMyAsset(const ParameterTable& param, const RequestCallback& callback);
/// LendingResponse
void GetMyBorrow(const ParameterTable& param, const RequestCallback& callback);
/// LendingResponse
void GetMyLending(const ParameterTable& param, const RequestCallback& callback);
/// LendingDetailResponse
void GetLendingHorseDetailByToken(int horseId, const RequestCallback& callback);
/// LendingProfitRespone
void OnGetProfitHistory(const ParameterTable& param, const RequestCallback& callback);
/// LendingProfitRespone
void OnGetProfitActive(const ParameterTable& param, const RequestCallback& callback);
/// Without an address anybody may rent the horse.
void SendToMarket(int horseId, const QString& lendingType, const QList<PriceConfig>& priceConfigs,
                  const QString& targetUserAddress, const RequestCallback& callback);
void RentHorse(int horseID, const ParameterTable& param, const RequestCallback& callback);
void CancelLending(int horseId, const ParameterTable& param, const RequestCallback& callback);
/// LendingTransactionResponse
void LeaseHorse(const ParameterTable& param, const RequestCallback& callback);
/// LendingTransactionResponse
void WithDrawHorse(const ParameterTable& param, const RequestCallback& callback);
/// CheckNonceResponse
void CheckNone(const ParameterTable& param, const RequestCallback& callback);

// Special races

/// TournamentStatusResponse
void GetTournamentStatus(const RequestCallback& callback);
/// TournamentStatusResponse
void GetOldTournamentStatus(int eventId, const RequestCallback& callback);
/// TournamentStatusResponse
void GetEventDayinfo(int raceId, const RequestCallback& callback);
/// HorseInStableResponse
void GetHorseCurrentFarm(const ParameterTable& param, const RequestCallback& callback);
/// HorseDetailListDataResponse
void GetMyHorse(const ParameterTable& param, const RequestCallback& callback);
/// HorseDetailListDataResponse
void GetMyHorseInCurrentFarm(const ParameterTable& param, const RequestCallback& callback);
/// LendingDetailResponse
void GetCurrentFarmHorseDetail(int horseId, int tounamentId, const RequestCallback& callback);
/// HorseInStableResponse
void GetHorseOldFarm(const ParameterTable& param, const RequestCallback& callback);
/// HorseDetailListDataResponse
void GetMyHorseInOldFarm(const ParameterTable& param, const RequestCallback& callback);
/// LendingDetailResponse
void GetOldFarmHorseDetail(int horseId, int tournamentId, const RequestCallback& callback);
/// SpecialRaceTransactionResponse
void AddHorseToStable(const QList<int>& horseIds, const RequestCallback& callback);
/// SpecialRaceTransactionResponse
void WithdrawHorseFromStable(const QList<int>& horseIds, const RequestCallback& callback);
/// SpecialRaceTransactionResponse
void WithdrawOldHorseFromStable(const QList<int>& horseIds, const RequestCallback& callback);
/// CheckNonceResponse
void CheckNonceCurrentFarm(const ParameterTable& param, const RequestCallback& callback);
void CheckNonceOldFarm(const ParameterTable& param, const RequestCallback& callback);
/// RaceListResponse
void GetCurrentEventList(const ParameterTable& param, const RequestCallback& callback);
/// RaceListResponse
void GetEventHistoryList(const ParameterTable& param, const RequestCallback& callback);
/// SpecialRaceEventHistoryResponse
void GetEventList(const ParameterTable& param, const RequestCallback& callback);
/// RaceListResponse
void GetRaceListInEvent(int eventId, const ParameterTable& param, const RequestCallback& callback);
/// HorseInStableResponse
void GetHorseOfAEvent(int eventId, const ParameterTable& param, const RequestCallback& callback);

// Mail, push messages and weather

/// MailBoxResponse
void GetUserEmail(const ParameterTable& param, const RequestCallback& callback);
/// MailBoxUnread
void ReceiveMails(const RequestCallback& callback);
void ReadEmail(int emailId, const RequestCallback& callback);
void ReadAllEmail(const ParameterTable& body, const RequestCallback& callback);
void DeleteEmail(int emailId, const RequestCallback& callback);
void ClaimRewardInEmail(int emailId, const RequestCallback& callback);
/// FCMResponse
void SubscribeFCM(const QString& topic, const QString& token, const RequestCallback& callback);
/// FCMResponse
void UnsubscribeFCM(const QString& topic, const QString& token, const RequestCallback& callback);
/// FCMResponse
void TestBroadcast(const QString& topic, const RequestCallback& callback);
/// WarningNotificationResponse
void GetWarningNotification(const RequestCallback& callback);
/// GetWeatherResponse
void GetCurrentWeather(const RequestCallback& callback);

// Sign-in of broadcasters

void CheckAccountWhiteList(const QString& username, const RequestCallback& callback);

}  // namespace Trovenna::MainMenuApiHelper
