/*
 * Lets the rest of the game talk to the server through plain functions that return nothing and
 * leave the outcome to the callback. CallbackFor names the record that a good answer holds, yet
 * its handler still gets a status and raw bytes. A RequestCallback's handler also runs for status
 * 400 and 500, so it must look at the status before it reads the body as that record. If the
 * request ends without an answer, that handler does not run, and a button disabled for the wait
 * has to be restored through WhenEnded or Finally.
 */
#pragma once

#include <QImage>

#include "api/DeedCallback.h"
#include "api/records/AccountRecords.h"
#include "api/records/GuildVaultRecords.h"
#include "api/records/HorseRecords.h"
#include "api/records/ItemRecords.h"
#include "api/records/LendingRecords.h"
#include "api/records/MailRecords.h"
#include "api/records/NewRecordRecords.h"
#include "api/records/RaceCreationRecords.h"
#include "api/records/RaceRecords.h"
#include "api/records/RewardRecords.h"
#include "api/records/TournamentRecords.h"
#include "api/records/WeatherRecords.h"
#include "engine/data/ParameterTable.h"

/// Requests about races, horses, the player, items, lending and mail.
namespace Trovenna::MainMenuApiHelper {

// Races

void GetRaceList(const ParameterTable& param, const CallbackFor<RaceListResponse>& callback);
void GetRaceById(int raceId, const CallbackFor<RaceDetailResponse>& callback);
// Shares RaceListResponse with GetRaceList, so one handler can serve both, but its arguments don't
// tell it which of the two requests was answered.
void GetNextRaceList(const ParameterTable& param, const CallbackFor<RaceListResponse>& callback);
void GetRaceTypeInfo(const CallbackFor<RaceTypeInfoResponse>& callback);
/// Covers the screen if wanted; the callback must uncover it.
void GetAvailableHorseListByRace(const ParameterTable& param,
                                 const CallbackFor<HorseDetailListDataResponse>& callback, bool showLoading);
/// Covers the screen; the callback must uncover it.
void GetAvailableHorseListID(const ParameterTable& param, const RequestCallback& callback);
// The name reads like a lookup, but the DeedCallback puts it beside calls that change something,
// such as PostUserCreateRace and LevelUpHorse.
void GetJoinRace(int raceId, const ParameterTable& param, const DeedCallback& callback);
// No record is tied to the answer, so the signature gives the handler only the status to go by.
void CheckPassword(int id, const ParameterTable& param, const RequestCallback& callback);
void GetCancelRace(int raceId, const RequestCallback& callback);
void RevealPositions(int raceId, const CallbackFor<RevealPositionsResponse>& callback);
void GetRaceResultContract(int raceId, const CallbackFor<RaceResultContractResponse>& callback);
// Race first, then horse, the reverse of GetHorseByIdInRace. Both are plain ints, so a mix-up
// compiles: race 12 and horse 7 passed the wrong way round ask about race 7 and horse 12.
void GetJackpotRewardInfo(int raceId, int horseId,
                          const CallbackFor<JackbotRaceRewardDetailResponse>& callback);
void GetNewRecordRewardInfo(int raceId, int horseId,
                            const CallbackFor<NewRecordRewardDetailResponse>& callback);
void ApiGetLimitRaceCanCreateEachDayByUser(
    const CallbackFor<LimitRaceCanCreeateEachDayByUserResponse>& callback);
void GetFeeToCreateRaceByUser(const CallbackFor<FeeCreeateRaceResponse>& callback);
// The fee and the daily limit are asked for by separate requests above, and neither answer is an
// argument here.
void PostUserCreateRace(const CreateRaceSettings& setting, const DeedCallback& callback);
void PostCancelRaceCreatedByUser(int raceId, const RequestCallback& callback);
void GetListRacesCreatedByUser(const ParameterTable& param, const CallbackFor<RaceListResponse>& callback);

// Horses

void GetHorseById(int id, const CallbackFor<HorseDetailResponse>& callback);
void GetHorseByIdInRace(int horseId, int raceId, const CallbackFor<HorseDetailResponse>& callback);
void GetHorseRaceHistory(int horseId, const ParameterTable& param,
                         const CallbackFor<HorseRaceHistoryResponse>& callback);
// Takes no horse, unlike UpdateHorseStat, so a caller can't ask for the values of one particular
// horse.
void GetStats(const CallbackFor<horseStat>& callback);
// One callback covers the whole list, so there is no separate answer for a single PointUpdate.
void UpdateHorseStat(int horseId, const QList<PointUpdate>& data, const DeedCallback& callback);
// The fee is asked for one horse and comes in the same record as that of GetFeeToUpHorseLevel,
// whereas GetFeeToResetHorseStatsPoint takes no horse and has a record of its own.
void GetFeeToChangeHorseName(int horseId, const CallbackFor<HorseFeeResponse>& callback);
// Checking and renaming are two requests, so a name that passes here can still be refused by
// ChangeHorseName, and the handler there must be ready for it.
void ValidateHorseName(int id, const ParameterTable& param, const RequestCallback& callback);
void ChangeHorseName(int id, const ParameterTable& param, const DeedCallback& callback);
void GetFeeToUpHorseLevel(int horseId, const CallbackFor<HorseFeeResponse>& callback);
// Takes no fee, so an amount shown earlier from GetFeeToUpHorseLevel is not handed back for
// comparison.
void LevelUpHorse(int horseId, const DeedCallback& callback);
void GetFeeToResetHorseStatsPoint(const CallbackFor<ResetHorseStatsPointFeeResponse>& callback);
void PostResetHorseStatsPoint(int horseId, const DeedCallback& callback);
void CheckHorseInRace(int horseId, const ParameterTable& param,
                      const CallbackFor<CheckHorseInRaceRespone>& callback);
void GetListHorseNewRecords(const ParameterTable& param, const CallbackFor<HorseNewRecordResponse>& callback);
// The table comes before the id here, unlike in GetHorseRaceHistory and CheckHorseInRace.
void GetHorseNewRecordDetail(const ParameterTable& param, int horseId,
                             const CallbackFor<HorseNewRecordHolderResponse>& callback);

// Leaderboards

void LoadTopHorse(const ParameterTable& param, const CallbackFor<HorseLeaderBoardResponse>& callback);
// Give LoadUserRank the same flag, or the player's rank will belong to another period than the
// list shown with it.
void LoadTopUser(bool isMonth, const CallbackFor<UserLeaderBoardResponse>& callback);
void LoadUserRank(bool isMonth, const CallbackFor<UserRankResponse>& callback);

// The player

/// Covers the screen if wanted; the callback must uncover it.
void GetUserInfo(const CallbackFor<UserInfomationResponse>& callback, bool loading);
// Answers with the same record as GetUserInfo, but has no flag for covering the screen.
void GetUserInfoById(int userId, const CallbackFor<UserInfomationResponse>& callback);
void GetResource(const CallbackFor<ResourceResponse>& callback);
void GetUserTokens(const CallbackFor<UserTokensResponse>& callback);
void GetUserListHorse(const ParameterTable& param, const CallbackFor<HorseDetailListDataResponse>& callback);
/// Covers the screen; the callback must uncover it.
void ChangeUserInfo(const ParameterTable& param, const RequestCallback& callback);
// The two strings around the picture are different things, and swapping `name` and `playerName`
// still compiles.
void UpdateAva(const QString& name, const QImage& image, const QString& playerName,
               const RequestCallback& callback);
void SyncHorse(const RequestCallback& callback, bool isLogin);

// Items

void GetItemMasterData(const CallbackFor<ItemMasterDataResponse>& callback);
// Both doping lists and GetOwningNonNftItems answer with BoostResponse as well, so a change to
// that record reaches all four.
void GetBoost(const ParameterTable& param, const CallbackFor<BoostResponse>& callback);
void GetDoping(const ParameterTable& param, const CallbackFor<BoostResponse>& callback);
void GetDopingForChanging(const ParameterTable& param, const CallbackFor<BoostResponse>& callback);
void UseBoost(int boostId, int horseId, const ParameterTable& param, const DeedCallback& callback);
// Wants the id of what is already equipped, not the boostId that UseBoost takes. The replacement
// has no argument of its own, which leaves `param` to name it.
void ChangeBoost(int equippedId, int horseId, const ParameterTable& param, const DeedCallback& callback);
void RemoveBoost(int equippedId, int horseId, const RequestCallback& callback);
/// The answer is a bare number.
void GetAmountBoost(int boostId, const RequestCallback& callback);
void RecoverEnergy(int horseId, const ParameterTable& param, const DeedCallback& callback);
void GetWeapon(const ParameterTable& param, const CallbackFor<WeaponResponse>& callback);
void GetWeaponByHorse(int horseId, const ParameterTable& param, const CallbackFor<WeaponResponse>& callback);
void UseWeapon(int itemId, int horseId, const RequestCallback& callback);
void RemoveWeapon(int itemId, int horseId, const RequestCallback& callback);
// Horse first, then item, the reverse of UseWeapon and RemoveWeapon, and with two ints the
// compiler won't notice a mix-up. The old weapon is not named, whereas ChangeBoost does name the
// equipped boost.
void ChangeWeapon(int horseId, int newItemId, const RequestCallback& callback);
void GetTickets(const ParameterTable& param, const CallbackFor<TicketRecordResponse>& callback);
void GetDetailTickets(int ticketId, const CallbackFor<TicketDetailResponse>& callback);
// These items come in the guild vault's record, so changing it for the vault also changes what is
// read here.
void GetOwningNftItems(const ParameterTable& param, const CallbackFor<GuildVaultNftDetailResponse>& callback);
void GetOwningNonNftItems(const ParameterTable& param, const CallbackFor<BoostResponse>& callback);

// Currencies

void Exchange(double amount, const DeedCallback& callback);
// A double can't hold most decimal fractions exactly: 0.1 + 0.2 comes out slightly above 0.3, so a
// total added up that way can exceed a balance of 0.3.
void ExchangeTalinToSeko(double amount, const DeedCallback& callback);
void ExchangeOrvaToSeko(double amount, const DeedCallback& callback);
// Has the same signature as ExchangeOrvaToSeko, so the direction lies in the name alone.
void ExchangeSekoToOrva(double amount, const DeedCallback& callback);
void WithdrawZOMI(double amount, const DeedCallback& callback);
void WithdrawDORRA(double amount, const DeedCallback& callback);

// Lending

void GetMarket(const ParameterTable& param, const CallbackFor<LendingResponse>& callback);
// GetMarket, GetMyBorrow and GetMyLending share this record. A window that switches between these
// lists can get a late answer for the one it has left; While on the callback drops it.
void GetMyAsset(const ParameterTable& param, const CallbackFor<LendingResponse>& callback);
void GetMyBorrow(const ParameterTable& param, const CallbackFor<LendingResponse>& callback);
void GetMyLending(const ParameterTable& param, const CallbackFor<LendingResponse>& callback);
void GetLendingHorseDetailByToken(int horseId, const CallbackFor<LendingDetailResponse>& callback);
// Despite the prefix this is no handler: it is called with a callback like the other requests.
void OnGetProfitHistory(const ParameterTable& param, const CallbackFor<LendingProfitRespone>& callback);
void OnGetProfitActive(const ParameterTable& param, const CallbackFor<LendingProfitRespone>& callback);
/// Without an address anybody may rent the horse.
void SendToMarket(int horseId, const QString& lendingType, const QList<PriceConfig>& priceConfigs,
                  const QString& targetUserAddress, const RequestCallback& callback);
void RentHorse(int horseID, const ParameterTable& param, const DeedCallback& callback);
void CancelLending(int horseId, const ParameterTable& param, const RequestCallback& callback);
// Has no horse argument, unlike SendToMarket and RentHorse, so the horse has to be named in
// `param`.
void LeaseHorse(const ParameterTable& param, const CallbackFor<LendingTransactionResponse>& callback);
void WithDrawHorse(const ParameterTable& param, const CallbackFor<LendingTransactionResponse>& callback);
// The answer is a CheckNonceResponse, as for CheckNonceCurrentFarm, whatever the name suggests.
void CheckNone(const ParameterTable& param, const CallbackFor<CheckNonceResponse>& callback);

// Special races

void GetTournamentStatus(const CallbackFor<TournamentStatusResponse>& callback);
void GetOldTournamentStatus(int eventId, const CallbackFor<TournamentStatusResponse>& callback);
// Wants a race id where GetOldTournamentStatus wants an event id, though both answer with the same
// record.
void GetEventDayinfo(int raceId, const CallbackFor<TournamentStatusResponse>& callback);
void GetHorseCurrentFarm(const ParameterTable& param, const CallbackFor<HorseInStableResponse>& callback);
void GetMyHorse(const ParameterTable& param, const CallbackFor<HorseDetailListDataResponse>& callback);
void GetMyHorseInCurrentFarm(const ParameterTable& param,
                             const CallbackFor<HorseDetailListDataResponse>& callback);
void GetCurrentFarmHorseDetail(int horseId, int tounamentId,
                               const CallbackFor<LendingDetailResponse>& callback);
void GetHorseOldFarm(const ParameterTable& param, const CallbackFor<HorseInStableResponse>& callback);
void GetMyHorseInOldFarm(const ParameterTable& param,
                         const CallbackFor<HorseDetailListDataResponse>& callback);
void GetOldFarmHorseDetail(int horseId, int tournamentId, const CallbackFor<LendingDetailResponse>& callback);
void AddHorseToStable(const QList<int>& horseIds,
                      const CallbackFor<SpecialRaceTransactionResponse>& callback);
void WithdrawHorseFromStable(const QList<int>& horseIds,
                             const CallbackFor<SpecialRaceTransactionResponse>& callback);
// Differs from WithdrawHorseFromStable only in name, so the compiler can't tell when the wrong one
// is called.
void WithdrawOldHorseFromStable(const QList<int>& horseIds,
                                const CallbackFor<SpecialRaceTransactionResponse>& callback);
void CheckNonceCurrentFarm(const ParameterTable& param, const CallbackFor<CheckNonceResponse>& callback);
// The plain RequestCallback names no record, unlike CheckNonceCurrentFarm, so a handler can't take
// the type from here.
void CheckNonceOldFarm(const ParameterTable& param, const RequestCallback& callback);
void GetCurrentEventList(const ParameterTable& param, const CallbackFor<RaceListResponse>& callback);
void GetEventHistoryList(const ParameterTable& param, const CallbackFor<RaceListResponse>& callback);
// This one answers with the event history record, while GetEventHistoryList answers with a
// RaceListResponse.
void GetEventList(const ParameterTable& param, const CallbackFor<SpecialRaceEventHistoryResponse>& callback);
void GetRaceListInEvent(int eventId, const ParameterTable& param,
                        const CallbackFor<RaceListResponse>& callback);
void GetHorseOfAEvent(int eventId, const ParameterTable& param,
                      const CallbackFor<HorseInStableResponse>& callback);

// Mail, push messages and weather

void GetUserEmail(const ParameterTable& param, const CallbackFor<MailBoxResponse>& callback);
// Takes no filter and answers with MailBoxUnread, not with the MailBoxResponse of GetUserEmail.
void ReceiveMails(const CallbackFor<MailBoxUnread>& callback);
void ReadEmail(int emailId, const RequestCallback& callback);
void ReadAllEmail(const ParameterTable& body, const RequestCallback& callback);
void DeleteEmail(int emailId, const RequestCallback& callback);
void ClaimRewardInEmail(int emailId, const RequestCallback& callback);
// Topic first, then token; both are strings, so swapping them compiles.
void SubscribeFCM(const QString& topic, const QString& token, const CallbackFor<FCMResponse>& callback);
void UnsubscribeFCM(const QString& topic, const QString& token, const CallbackFor<FCMResponse>& callback);
void TestBroadcast(const QString& topic, const CallbackFor<FCMResponse>& callback);
void GetWarningNotification(const CallbackFor<WarningNotificationResponse>& callback);
void GetCurrentWeather(const CallbackFor<GetWeatherResponse>& callback);

// Sign-in of broadcasters

void CheckAccountWhiteList(const QString& username, const RequestCallback& callback);

}  // namespace Trovenna::MainMenuApiHelper
