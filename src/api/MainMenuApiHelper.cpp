/*
 * Turns the calls of the game's screens about races, horses, items, currencies, lending and mail
 * into web requests. The usual path is the same: ServerRequest takes the method, the API entry and
 * the ids concerned, Query or a body adds the remaining values, and Send passes the answer to the
 * caller's callback. The functions return nothing and keep no state, so a step that depends on an
 * earlier answer has to start from that answer's callback. A few wrap the callback to cover the
 * screen meanwhile, and the picture upload goes through WebRequestManager directly.
 */
#include "api/MainMenuApiHelper.h"

#include "api/NetworkManager.h"
#include "api/ServerRequest.h"
#include "api/UrlHelper.h"
#include "engine/Log.h"
#include "engine/data/JsonWriter.h"
#include "engine/data/Record.h"

namespace Trovenna::MainMenuApiHelper {
namespace {

/// Covers the screen; the answer's callback uncovers it.
RequestCallback Covering(const RequestCallback& callback, bool covers = true) {
    // The rules are looked up on each call, so rules set later take effect from the next request.
    // Without rules the request still goes out, with the caller's callback unwrapped and the
    // screen left as it is.
    const auto& rules = WebRequestManager::Instance()->rules;
    return covers && rules ? rules->CoverScreen(callback) : callback;
}

// LoadTopUser and LoadUserRank both take their period from here, so with the same flag a player's
// rank and the list shown beside it cover the same span.
QString Period(bool isMonth) {
    return isMonth ? "YEAR_MONTH" : "ALL_TIME";
}

}  // namespace

// Races

void GetRaceList(const ParameterTable& param, const CallbackFor<RaceListResponse>& callback) {
    // No page, limit or filter is filled in here or in the other lists that take a table; what the
    // caller leaves out is not sent.
    ServerRequest(METHODE::GET, API::GetListRace).Query(param).Send(callback);
}

void GetRaceById(int raceId, const CallbackFor<RaceDetailResponse>& callback) {
    ServerRequest(METHODE::GET, API::GetRaceById, {raceId}).Send(callback);
}

void GetNextRaceList(const ParameterTable& param, const CallbackFor<RaceListResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetNextRace).Query(param).Send(callback);
}

void GetRaceTypeInfo(const CallbackFor<RaceTypeInfoResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetRaceTypeInfo).Send(callback);
}

void GetAvailableHorseListByRace(const ParameterTable& param,
                                 const CallbackFor<HorseDetailListDataResponse>& callback, bool showLoading) {
    // Covering runs while the argument of Send is worked out, so the screen is covered before the
    // request leaves. With showLoading false the callback goes through as it came, for a refresh
    // that should not block the player.
    ServerRequest(METHODE::GET, API::GetListHorseAvailable)
        .Query(param)
        .Send(Covering(callback, showLoading));
}

void GetAvailableHorseListID(const ParameterTable& param, const RequestCallback& callback) {
    // Has no flag, unlike GetAvailableHorseListByRace, so it covers the screen whenever rules are
    // set.
    ServerRequest(METHODE::GET, API::GetListHorseAvailableId).Query(param).Send(Covering(callback));
}

void GetJoinRace(int raceId, const ParameterTable& param, const DeedCallback& callback) {
    // A POST that enters a horse in the race, in spite of the Get in its name, so it must not be
    // used just to look something up. GetQuotedJsonString decides how the values are written,
    // whereas calls such as ChangeHorseName hand their table to Body.
    ServerRequest(METHODE::POST, API::AcceptHorseIntoTheRace, {raceId})
        .JsonBody(UrlHelper::GetQuotedJsonString(param))
        .Send(callback);
}

void CheckPassword(int id, const ParameterTable& param, const RequestCallback& callback) {
    // Builds its body as GetJoinRace does, so a change to GetQuotedJsonString reaches both.
    // Nothing is compared here: the verdict on the password comes with the answer.
    ServerRequest(METHODE::POST, API::CheckPassword, {id})
        .JsonBody(UrlHelper::GetQuotedJsonString(param))
        .Send(callback);
}

void GetCancelRace(int raceId, const RequestCallback& callback) {
    // Sends a DELETE in spite of its name, so calling it cancels rather than asks.
    // PostCancelRaceCreatedByUser is a different request, a POST to an entry of its own for races
    // that a player created.
    ServerRequest(METHODE::DELETE, API::CancelTheRace, {raceId}).Send(callback);
}

void RevealPositions(int raceId, const CallbackFor<RevealPositionsResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiRevealPositions, {raceId}).Send(callback);
}

void GetRaceResultContract(int raceId, const CallbackFor<RaceResultContractResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiRaceResultContract, {raceId}).Send(callback);
}

void GetJackpotRewardInfo(int raceId, int horseId,
                          const CallbackFor<JackbotRaceRewardDetailResponse>& callback) {
    // The ids are matched by position, and here the race comes first, the reverse of
    // GetHorseByIdInRace. For race 12 and horse 5 this call passes {12, 5} and that one {5, 12}.
    ServerRequest(METHODE::GET, API::ApiGetJackpotRewardInfo, {raceId, horseId}).Send(callback);
}

void GetNewRecordRewardInfo(int raceId, int horseId,
                            const CallbackFor<NewRecordRewardDetailResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetNewRecordRewardInfo, {raceId, horseId}).Send(callback);
}

void ApiGetLimitRaceCanCreateEachDayByUser(
    const CallbackFor<LimitRaceCanCreeateEachDayByUserResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetLimitRaceCanCreateEachDayByUser).Send(callback);
}

void GetFeeToCreateRaceByUser(const CallbackFor<FeeCreeateRaceResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetFeeToCreateRaceByUser).Send(callback);
}

void PostUserCreateRace(const CreateRaceSettings& setting, const DeedCallback& callback) {
    // WriteRecord turns the settings into JSON before Send is reached, so changing the record
    // after the call does not alter the request. The fee and the daily limit come from the two
    // requests above and are not looked at here.
    ServerRequest(METHODE::POST, API::ApiPostUserCreateRace).JsonBody(WriteRecord(setting)).Send(callback);
}

void PostCancelRaceCreatedByUser(int raceId, const RequestCallback& callback) {
    ServerRequest(METHODE::POST, API::ApiPostCancelRaceCreatedByUser, {raceId}).Send(callback);
}

void GetListRacesCreatedByUser(const ParameterTable& param, const CallbackFor<RaceListResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetListRacesCreatedByUser).Query(param).Send(callback);
}

// Horses

void GetHorseById(int id, const CallbackFor<HorseDetailResponse>& callback) {
    ServerRequest(METHODE::GET, API::GetHorseById, {id}).Send(callback);
}

void GetHorseByIdInRace(int horseId, int raceId, const CallbackFor<HorseDetailResponse>& callback) {
    ServerRequest(METHODE::GET, API::GetHorseByIdInRace, {horseId, raceId}).Send(callback);
}

void GetHorseRaceHistory(int horseId, const ParameterTable& param,
                         const CallbackFor<HorseRaceHistoryResponse>& callback) {
    // Passes values in both ways: the horse goes beside the API entry, where the request cannot do
    // without it, and the table goes into the query.
    ServerRequest(METHODE::GET, API::GetListHorseCareer, {horseId}).Query(param).Send(callback);
}

void GetStats(const CallbackFor<horseStat>& callback) {
    ServerRequest(METHODE::GET, API::GetStats).Send(callback);
}

void UpdateHorseStat(int horseId, const QList<PointUpdate>& data, const DeedCallback& callback) {
    // Written once, so that the log line and the request hold the very same text. An empty list is
    // logged and sent like any other.
    const QByteArray steps = WriteRecord(data);
    Log::Line(QString::fromUtf8(steps));
    ServerRequest(METHODE::POST, API::UpdateStatPoint, {horseId}).JsonBody(steps).Send(callback);
}

void GetFeeToChangeHorseName(int horseId, const CallbackFor<HorseFeeResponse>& callback) {
    ServerRequest(METHODE::GET, API::GetFeeToChangeHorseNameByHorseId, {horseId}).Send(callback);
}

void ValidateHorseName(int id, const ParameterTable& param, const RequestCallback& callback) {
    // ChangeHorseName takes the same arguments but does not run this check itself. A caller that
    // wants the verdict first has to wait for this callback before asking for the change.
    ServerRequest(METHODE::POST, API::ValidateHorseName, {id}).Body(param).Send(callback);
}

void ChangeHorseName(int id, const ParameterTable& param, const DeedCallback& callback) {
    ServerRequest(METHODE::POST, API::ChangeHorseName, {id}).Body(param).Send(callback);
}

void GetFeeToUpHorseLevel(int horseId, const CallbackFor<HorseFeeResponse>& callback) {
    ServerRequest(METHODE::GET, API::GetFeeToUpHorseLevelByHorseId, {horseId}).Send(callback);
}

void LevelUpHorse(int horseId, const DeedCallback& callback) {
    // Sends the horse and nothing else, neither the fee that GetFeeToUpHorseLevel reports nor a
    // target level, so both are left to the server.
    ServerRequest(METHODE::POST, API::ApiLevelUpHorse, {horseId}).Send(callback);
}

void GetFeeToResetHorseStatsPoint(const CallbackFor<ResetHorseStatsPointFeeResponse>& callback) {
    // Names no horse, unlike the fees for a new name and for a level, so one answer serves
    // whichever horse is reset afterwards.
    ServerRequest(METHODE::GET, API::ApiGetFeeToResetHorseStatsPoint).Send(callback);
}

void PostResetHorseStatsPoint(int horseId, const DeedCallback& callback) {
    ServerRequest(METHODE::POST, API::ApiPostResetHorseStatsPoint, {horseId}).Send(callback);
}

void CheckHorseInRace(int horseId, const ParameterTable& param,
                      const CallbackFor<CheckHorseInRaceRespone>& callback) {
    ServerRequest(METHODE::GET, API::ApiCheckHorseInRace, {horseId}).Query(param).Send(callback);
}

void GetListHorseNewRecords(const ParameterTable& param,
                            const CallbackFor<HorseNewRecordResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetListHorseNewRecords).Query(param).Send(callback);
}

void GetHorseNewRecordDetail(const ParameterTable& param, int horseId,
                             const CallbackFor<HorseNewRecordHolderResponse>& callback) {
    // The table comes before the horse in this signature, the other way round from
    // GetHorseRaceHistory.
    ServerRequest(METHODE::GET, API::ApiGetHorseNewRecordDetail, {horseId}).Query(param).Send(callback);
}

// Leaderboards

void LoadTopHorse(const ParameterTable& param, const CallbackFor<HorseLeaderBoardResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiTopHorse).Query(param).Send(callback);
}

void LoadTopUser(bool isMonth, const CallbackFor<UserLeaderBoardResponse>& callback) {
    // The length of the list is fixed, so the caller chooses only the period. LoadTopUser(true,
    // ...) asks with limit 50, period YEAR_MONTH and top 50.
    ServerRequest(METHODE::GET, API::ApiTopStable)
        .Query({{"limit", 50}, {"period", Period(isMonth)}, {"top", 50}})
        .Send(callback);
}

void LoadUserRank(bool isMonth, const CallbackFor<UserRankResponse>& callback) {
    // No player is named, so whose rank is meant has to follow from who is signed in.
    ServerRequest(METHODE::GET, API::ApiUserRank).Query({{"period", Period(isMonth)}}).Send(callback);
}

// The player

void GetUserInfo(const CallbackFor<UserInfomationResponse>& callback, bool loading) {
    // Without an id the request is about the signed-in player; GetUserInfoById is the one that
    // names a player. The loading flag decides only whether the screen is covered, not what is
    // asked.
    ServerRequest(METHODE::GET, API::GetUserInfo).Send(Covering(callback, loading));
}

void GetUserInfoById(int userId, const CallbackFor<UserInfomationResponse>& callback) {
    ServerRequest(METHODE::GET, API::GetUserInfoById, {userId}).Send(callback);
}

void GetResource(const CallbackFor<ResourceResponse>& callback) {
    ServerRequest(METHODE::GET, API::GetResource).Send(callback);
}

void GetUserTokens(const CallbackFor<UserTokensResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiUserTokens).Send(callback);
}

void GetUserListHorse(const ParameterTable& param, const CallbackFor<HorseDetailListDataResponse>& callback) {
    ServerRequest(METHODE::GET, API::GetUserListHorse).Query(param).Send(callback);
}

void ChangeUserInfo(const ParameterTable& param, const RequestCallback& callback) {
    // Covers the screen until the answer comes, if rules are set, which keeps the player from
    // entering a second change meanwhile.
    ServerRequest(METHODE::POST, API::UpdateInfomation).Body(param).Send(Covering(callback));
}

void UpdateAva(const QString& name, const QImage& image, const QString& playerName,
               const RequestCallback& callback) {
    // SendImage stands in for ServerRequest here, so the headers and the full URL that
    // ServerRequest would otherwise see to are put together by hand. Both managers must exist by
    // now, since their instances are used at once.
    const NetworkManager& network = *NetworkManager::Instance();
    WebRequestManager::Instance()->SendImage(network.CreateHeaders(false),
                                             network.GetURL(API::UpdateInfomationForm), name, image,
                                             playerName, callback);
}

void SyncHorse(const RequestCallback& callback, bool isLogin) {
    // The flag is part of the query and is sent in both cases, so a sync outside the sign-in says
    // loginFlag false rather than leaving it out.
    ServerRequest(METHODE::GET, API::SyncHorse).Query({{"loginFlag", isLogin}}).Send(callback);
}

// Items

void GetItemMasterData(const CallbackFor<ItemMasterDataResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetItemMasterData).Send(callback);
}

void GetBoost(const ParameterTable& param, const CallbackFor<BoostResponse>& callback) {
    // GetDoping, GetDopingForChanging and GetOwningNonNftItems answer with the same BoostResponse,
    // so a change to that record reaches all four calls.
    ServerRequest(METHODE::GET, API::ApiGetUserBoost).Query(param).Send(callback);
}

void GetDoping(const ParameterTable& param, const CallbackFor<BoostResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetDoping).Query(param).Send(callback);
}

void GetDopingForChanging(const ParameterTable& param, const CallbackFor<BoostResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetDopingForChanging).Query(param).Send(callback);
}

void UseBoost(int boostId, int horseId, const ParameterTable& param, const DeedCallback& callback) {
    // The first id names the boost to put on, while ChangeBoost and RemoveBoost expect the id of
    // one already equipped. All are ints, so mixing them up compiles.
    ServerRequest(METHODE::PUT, API::ApiUseBoost, {boostId, horseId}).Body(param).Send(callback);
}

void ChangeBoost(int equippedId, int horseId, const ParameterTable& param, const DeedCallback& callback) {
    // The two ids say what is equipped and on which horse, so the boost that replaces it has to be
    // named in param.
    ServerRequest(METHODE::PUT, API::ApiChangeBoost, {equippedId, horseId}).Body(param).Send(callback);
}

void RemoveBoost(int equippedId, int horseId, const RequestCallback& callback) {
    ServerRequest(METHODE::DELETE, API::ApiRemoveBoost, {equippedId, horseId}).Send(callback);
}

void GetAmountBoost(int boostId, const RequestCallback& callback) {
    ServerRequest(METHODE::GET, API::ApiCheckAmountBoost, {boostId}).Send(callback);
}

void RecoverEnergy(int horseId, const ParameterTable& param, const DeedCallback& callback) {
    ServerRequest(METHODE::PUT, API::ApiRecoverEnergy, {horseId}).Body(param).Send(callback);
}

void GetWeapon(const ParameterTable& param, const CallbackFor<WeaponResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetUserWeapon).Query(param).Send(callback);
}

void GetWeaponByHorse(int horseId, const ParameterTable& param, const CallbackFor<WeaponResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetWeaponByHorseId, {horseId}).Query(param).Send(callback);
}

void UseWeapon(int itemId, int horseId, const RequestCallback& callback) {
    ServerRequest(METHODE::PUT, API::ApiUseWeapon, {itemId, horseId}).Send(callback);
}

void RemoveWeapon(int itemId, int horseId, const RequestCallback& callback) {
    ServerRequest(METHODE::DELETE, API::ApiRemoveWeapon, {itemId, horseId}).Send(callback);
}

void ChangeWeapon(int horseId, int newItemId, const RequestCallback& callback) {
    // The horse comes first here and the item second, the reverse of UseWeapon and RemoveWeapon:
    // item 31 for horse 5 is UseWeapon(31, 5, ...) but ChangeWeapon(5, 31, ...). Only the new item
    // is named, so finding the one it replaces is left to the server.
    ServerRequest(METHODE::PUT, API::ApiChangeWeapon, {horseId, newItemId}).Send(callback);
}

void GetTickets(const ParameterTable& param, const CallbackFor<TicketRecordResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetTickets).Query(param).Send(callback);
}

void GetDetailTickets(int ticketId, const CallbackFor<TicketDetailResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetDetailTicket, {ticketId}).Send(callback);
}

void GetOwningNftItems(const ParameterTable& param,
                       const CallbackFor<GuildVaultNftDetailResponse>& callback) {
    // Shares its response type with GuildApiHelper's GetGuildVaultNftDetail, so a change made to
    // that record for the vault also changes what is read here.
    ServerRequest(METHODE::GET, API::ApiGetOwningNftItems).Query(param).Send(callback);
}

void GetOwningNonNftItems(const ParameterTable& param, const CallbackFor<BoostResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetOwningNonNftItems).Query(param).Send(callback);
}

// Currencies

void Exchange(double amount, const DeedCallback& callback) {
    // The amount goes out as given, here as in the other exchanges and the two withdrawals, so its
    // bounds are for the caller and the server to keep.
    ServerRequest(METHODE::POST, API::Exchange).Body({{"amount", amount}}).Send(callback);
}

void ExchangeTalinToSeko(double amount, const DeedCallback& callback) {
    // The API entry fixes the pair of currencies and its direction; the body holds just the
    // amount. A new pair therefore needs an entry and a function of its own, and OrvaToSeko and
    // SekoToOrva are not interchangeable.
    ServerRequest(METHODE::POST, API::ApiExchangeTalinToSeko).Body({{"amount", amount}}).Send(callback);
}

void ExchangeOrvaToSeko(double amount, const DeedCallback& callback) {
    ServerRequest(METHODE::POST, API::ApiExchangeOrvaToSeko).Body({{"amount", amount}}).Send(callback);
}

void ExchangeSekoToOrva(double amount, const DeedCallback& callback) {
    ServerRequest(METHODE::POST, API::ApiExchangeSekoToOrva).Body({{"amount", amount}}).Send(callback);
}

void WithdrawZOMI(double amount, const DeedCallback& callback) {
    ServerRequest(METHODE::POST, API::ApiClaimZOMI).Body({{"amount", amount}}).Send(callback);
}

void WithdrawDORRA(double amount, const DeedCallback& callback) {
    ServerRequest(METHODE::POST, API::ApiClaimDORRA).Body({{"amount", amount}}).Send(callback);
}

// Lending

void GetMarket(const ParameterTable& param, const CallbackFor<LendingResponse>& callback) {
    // GetMyAsset, GetMyBorrow and GetMyLending answer with the same LendingResponse, so one list
    // handler can read all four, but it cannot tell from the type which list it was given.
    ServerRequest(METHODE::GET, API::ApiGetMarket).Query(param).Send(callback);
}

void GetMyAsset(const ParameterTable& param, const CallbackFor<LendingResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiMyAsset).Query(param).Send(callback);
}

void GetMyBorrow(const ParameterTable& param, const CallbackFor<LendingResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiMyBorrow).Query(param).Send(callback);
}

void GetMyLending(const ParameterTable& param, const CallbackFor<LendingResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiMyLending).Query(param).Send(callback);
}

void GetLendingHorseDetailByToken(int horseId, const CallbackFor<LendingDetailResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetLendingHorseDetailByTokenId, {horseId}).Send(callback);
}

void OnGetProfitHistory(const ParameterTable& param, const CallbackFor<LendingProfitRespone>& callback) {
    ServerRequest(METHODE::GET, API::ApiProfitHistory).Query(param).Send(callback);
}

void OnGetProfitActive(const ParameterTable& param, const CallbackFor<LendingProfitRespone>& callback) {
    ServerRequest(METHODE::GET, API::ApiProfitActive).Query(param).Send(callback);
}

void SendToMarket(int horseId, const QString& lendingType, const QList<PriceConfig>& priceConfigs,
                  const QString& targetUserAddress, const RequestCallback& callback) {
    // Put together by hand because one field is sometimes left out. JsonString has to supply the
    // quotes around the text, as none are written here, and the whole list of prices goes into the
    // one offer. The object stays open until Send.
    QByteArray offer =
        "{\"lending_type\": " + JsonString(lendingType) + ", \"price_configs\": " + WriteRecord(priceConfigs);
    // Without a target the key is left out rather than sent empty. Type "A" with target "B" gives
    // {"lending_type": "A", "price_configs": ..., "target_user": "B"}. The closing brace is added
    // on the next line, so a further field must be appended before that.
    if (!targetUserAddress.isEmpty()) offer += ", \"target_user\": " + JsonString(targetUserAddress);
    ServerRequest(METHODE::POST, API::ApiSendToMarket, {horseId}).JsonBody(offer + '}').Send(callback);
}

void RentHorse(int horseID, const ParameterTable& param, const DeedCallback& callback) {
    // The price has no argument of its own, unlike GuildApiHelper's RentHorse with its
    // PriceConfig, so it has to be in param.
    ServerRequest(METHODE::POST, API::ApiRentHorse, {horseID}).Body(param).Send(callback);
}

void CancelLending(int horseId, const ParameterTable& param, const RequestCallback& callback) {
    ServerRequest(METHODE::POST, API::ApiCancelLending, {horseId}).Body(param).Send(callback);
}

void LeaseHorse(const ParameterTable& param, const CallbackFor<LendingTransactionResponse>& callback) {
    // Neither this nor WithDrawHorse takes a horse id, unlike CancelLending, so param has to say
    // which horse is meant. Both answer with a transaction record for the caller to handle.
    ServerRequest(METHODE::POST, API::ApiChainLeaseHorse).Body(param).Send(callback);
}

void WithDrawHorse(const ParameterTable& param, const CallbackFor<LendingTransactionResponse>& callback) {
    ServerRequest(METHODE::POST, API::ApiChainWithdrawHorse).Body(param).Send(callback);
}

void CheckNone(const ParameterTable& param, const CallbackFor<CheckNonceResponse>& callback) {
    // Answers with the same record as CheckNonceCurrentFarm but asks at another entry, so the
    // check has to be the one that belongs to the transaction at hand.
    ServerRequest(METHODE::POST, API::ApiChainCheckNonce).Body(param).Send(callback);
}

// Special races

void GetTournamentStatus(const CallbackFor<TournamentStatusResponse>& callback) {
    // Needs no id because it asks about the current tournament. GetOldTournamentStatus takes an
    // event and GetEventDayinfo a race, and all three answer with the same record type.
    ServerRequest(METHODE::GET, API::ApiCurrentFarmTournamentStatus).Send(callback);
}

void GetOldTournamentStatus(int eventId, const CallbackFor<TournamentStatusResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiOldFarmTournamentStatus, {eventId}).Send(callback);
}

void GetEventDayinfo(int raceId, const CallbackFor<TournamentStatusResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetEventDayInfo, {raceId}).Send(callback);
}

void GetHorseCurrentFarm(const ParameterTable& param, const CallbackFor<HorseInStableResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiCurrentFarmSearchHorse).Query(param).Send(callback);
}

void GetMyHorse(const ParameterTable& param, const CallbackFor<HorseDetailListDataResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiCurrentFarmMyHorse).Query(param).Send(callback);
}

void GetMyHorseInCurrentFarm(const ParameterTable& param,
                             const CallbackFor<HorseDetailListDataResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiCurrentFarmMyHorseInStable).Query(param).Send(callback);
}

void GetCurrentFarmHorseDetail(int horseId, int tounamentId,
                               const CallbackFor<LendingDetailResponse>& callback) {
    // Takes the same pair as GetOldFarmHorseDetail, horse first, and differs only in its API
    // entry. The caller has to know whether the tournament is the current one or a past one.
    ServerRequest(METHODE::GET, API::ApiCurrentFarmHorseDetail, {horseId, tounamentId}).Send(callback);
}

void GetHorseOldFarm(const ParameterTable& param, const CallbackFor<HorseInStableResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiOldFarmSearchHorse).Query(param).Send(callback);
}

void GetMyHorseInOldFarm(const ParameterTable& param,
                         const CallbackFor<HorseDetailListDataResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiOldFarmMyHorseInStable).Query(param).Send(callback);
}

void GetOldFarmHorseDetail(int horseId, int tournamentId,
                           const CallbackFor<LendingDetailResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiOldFarmHorseDetail, {horseId, tournamentId}).Send(callback);
}

void AddHorseToStable(const QList<int>& horseIds,
                      const CallbackFor<SpecialRaceTransactionResponse>& callback) {
    // The whole list travels in one request and gets one answer, so the callback runs for the
    // group and not for each horse. An empty list is passed on too, so a caller with nothing
    // selected should not call.
    ServerRequest(METHODE::POST, API::ApiCurrentFarmAddHorse).HorseIds(horseIds).Send(callback);
}

void WithdrawHorseFromStable(const QList<int>& horseIds,
                             const CallbackFor<SpecialRaceTransactionResponse>& callback) {
    ServerRequest(METHODE::POST, API::ApiCurrentFarmWithdrawHorse).HorseIds(horseIds).Send(callback);
}

void WithdrawOldHorseFromStable(const QList<int>& horseIds,
                                const CallbackFor<SpecialRaceTransactionResponse>& callback) {
    // Takes horses out of the farm of a past event; WithdrawHorseFromStable does it for the
    // current one. The signatures are alike, so the compiler does not notice the wrong choice.
    ServerRequest(METHODE::POST, API::ApiOldFarmWithdrawHorse).HorseIds(horseIds).Send(callback);
}

void CheckNonceCurrentFarm(const ParameterTable& param, const CallbackFor<CheckNonceResponse>& callback) {
    ServerRequest(METHODE::POST, API::ApiCurrentFarmCheckNonce).Body(param).Send(callback);
}

void CheckNonceOldFarm(const ParameterTable& param, const RequestCallback& callback) {
    // Takes a plain RequestCallback, where CheckNonceCurrentFarm names CheckNonceResponse, so this
    // signature promises no record type for the answer.
    ServerRequest(METHODE::POST, API::ApiOldFarmCheckNonce).Body(param).Send(callback);
}

void GetCurrentEventList(const ParameterTable& param, const CallbackFor<RaceListResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetCurrentEventList).Query(param).Send(callback);
}

void GetEventHistoryList(const ParameterTable& param, const CallbackFor<RaceListResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetEventHistoryList).Query(param).Send(callback);
}

void GetEventList(const ParameterTable& param, const CallbackFor<SpecialRaceEventHistoryResponse>& callback) {
    // Answers with a record of events, whereas the two calls above come back as race lists. An
    // event's id is what GetRaceListInEvent and GetHorseOfAEvent then need.
    ServerRequest(METHODE::GET, API::ApiGetEventList).Query(param).Send(callback);
}

void GetRaceListInEvent(int eventId, const ParameterTable& param,
                        const CallbackFor<RaceListResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetRaceListInEvent, {eventId}).Query(param).Send(callback);
}

void GetHorseOfAEvent(int eventId, const ParameterTable& param,
                      const CallbackFor<HorseInStableResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetHorseOfAEvent, {eventId}).Query(param).Send(callback);
}

// Mail, push messages and weather

void GetUserEmail(const ParameterTable& param, const CallbackFor<MailBoxResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetUserEmail).Query(param).Send(callback);
}

void ReceiveMails(const CallbackFor<MailBoxUnread>& callback) {
    // Asks for the number of unread mails and not for the mails, which come from GetUserEmail.
    ServerRequest(METHODE::GET, API::ApiGetNumberOfUnread).Send(callback);
}

void ReadEmail(int emailId, const RequestCallback& callback) {
    // Nothing held by the client is changed here or in the calls below that delete a mail or claim
    // its reward. A mail list on screen has to be updated from the callback or asked for again.
    ServerRequest(METHODE::POST, API::ApiReadEmail, {emailId}).Send(callback);
}

void ReadAllEmail(const ParameterTable& body, const RequestCallback& callback) {
    ServerRequest(METHODE::POST, API::ApiReadAllEmail).Body(body).Send(callback);
}

void DeleteEmail(int emailId, const RequestCallback& callback) {
    ServerRequest(METHODE::POST, API::ApiDeleteEmail, {emailId}).Send(callback);
}

void ClaimRewardInEmail(int emailId, const RequestCallback& callback) {
    ServerRequest(METHODE::POST, API::ApiClaimRewardInEmail, {emailId}).Send(callback);
}

void SubscribeFCM(const QString& topic, const QString& token, const CallbackFor<FCMResponse>& callback) {
    // Topic and token go beside the API entry, without a body. Both are strings, so their order is
    // all that keeps them apart. UnsubscribeFCM takes them in the same order and needs the same
    // pair to undo this.
    ServerRequest(METHODE::POST, API::ApiSubscribeFCM, {topic, token}).Send(callback);
}

void UnsubscribeFCM(const QString& topic, const QString& token, const CallbackFor<FCMResponse>& callback) {
    ServerRequest(METHODE::POST, API::ApiUnsubscribeFCM, {topic, token}).Send(callback);
}

void TestBroadcast(const QString& topic, const CallbackFor<FCMResponse>& callback) {
    // Takes no token, since a message to a topic is meant for the devices subscribed to it and not
    // for a single one.
    ServerRequest(METHODE::POST, API::ApiTestBroadcast, {topic}).Send(callback);
}

void GetWarningNotification(const CallbackFor<WarningNotificationResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiWarningNotification).Send(callback);
}

void GetCurrentWeather(const CallbackFor<GetWeatherResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetCurrentWeather).Send(callback);
}

// Sign-in of broadcasters

void CheckAccountWhiteList(const QString& username, const RequestCallback& callback) {
    // Goes out without headers, as it is asked before anyone is signed in. The name is sent under
    // the key email, with blanks at its ends removed, so " ann " is looked up as "ann".
    ServerRequest(METHODE::POST, API::CheckWhiteList)
        .WithoutHeaders()
        .Body({{"email", username.trimmed()}})
        .Send(callback);
}

}  // namespace Trovenna::MainMenuApiHelper
