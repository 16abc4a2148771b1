/*
 * Sends every request about guilds: members, farm, races, reward packages and vault. Each function
 * builds one ServerRequest from a method, an endpoint and the values for its path, adds a query or
 * a body where there is one, and passes the callback to Send. Nothing is kept between calls, and
 * arguments go out unchecked. The callback's type tells how a request may be used: CallbackFor
 * names the record of the answer, and DeedCallback marks what costs something.
 */
#include "api/GuildApiHelper.h"

#include "api/ServerRequest.h"
#include "engine/data/Record.h"

namespace Trovenna::GuildApiHelper {
namespace {

/// The guild sets the price, so only the duration is sent.
QByteArray Day(const PriceConfig& price) {
    // A day of 7 gives {"day":7}. It is a bare number, so nothing has to be quoted or escaped.
    return "{\"day\":" + QByteArray::number(price.day) + '}';
}

}  // namespace

// Guilds and their members

void GetGuildList(const ParameterTable& param, const CallbackFor<GuildListResponse>& callback) {
    // The filters go into the query as they are. There is no guild in the path, since the list is
    // about all of them.
    ServerRequest(METHODE::GET, API::ApiGetGuildList).Query(param).Send(callback);
}

void GetGuildMasterData(const CallbackFor<GuildMasterResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGuildMasterData).Send(callback);
}

// The guild's id is the path's only segment. Where there are several, their order here has to fit
// the placeholders "{0}", "{1}" and "{2}" of the endpoint in APIConfig.
void GetGuildDetail(int guildId, const CallbackFor<GuildInformationResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGuildDetail, {guildId}).Send(callback);
}

// Members, horse owners, applications and the blacklist of users all come as a
// GuildMemberResponse, so a change to that record touches four requests.
void GetGuildMember(int guildId, const ParameterTable& param,
                    const CallbackFor<GuildMemberResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGuildMember, {guildId}).Query(param).Send(callback);
}

void GetGuildHorseOwner(int guildId, const ParameterTable& param,
                        const CallbackFor<GuildMemberResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGuildHorseOwner, {guildId}).Query(param).Send(callback);
}

// The user comes before the guild here, while the functions that change a member take the guild
// first. Both are plain ints, so the compiler won't notice when they are swapped.
void GetGuildMemberDetail(int userId, int guildId, const CallbackFor<GuildMemberDetailResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGuildMemberDetail, {userId, guildId}).Send(callback);
}

void GetUserApplication(int guildId, const ParameterTable& param,
                        const CallbackFor<GuildMemberResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetUserApplication, {guildId}).Query(param).Send(callback);
}

void GetUserBlacklist(int guildId, const ParameterTable& param,
                      const CallbackFor<GuildMemberResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetUserBlacklist, {guildId}).Query(param).Send(callback);
}

// Horses have a blacklist of their own, with a record of its own. It isn't a variant of the one
// for users.
void GetHorseBlacklist(int guildId, const ParameterTable& param,
                       const CallbackFor<GuildHorseBlacklistResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetHorseBlacklist, {guildId}).Query(param).Send(callback);
}

// Only an Action can make a DeedCallback, so this can't be called with an ordinary callback. The
// keys of `body` are up to the caller.
void CreateGuild(const ParameterTable& body, const DeedCallback& callback) {
    ServerRequest(METHODE::POST, API::ApiCreateGuild).Body(body).Send(callback);
}

// Takes the same kind of table as CreateGuild, but names the guild in the path and accepts any
// RequestCallback.
void UpdateGuildInformation(int guildId, const ParameterTable& body, const RequestCallback& callback) {
    ServerRequest(METHODE::PUT, API::ApiUpdateGuildInformation, {guildId}).Body(body).Send(callback);
}

// Only the guild is named. Joining and leaving pass no user, unlike the functions below that act
// on another member.
void JoinGuild(int guildId, const RequestCallback& callback) {
    ServerRequest(METHODE::POST, API::ApiJoinGuild, {guildId}).Send(callback);
}

// This is a PUT, though joining is a POST. The method belongs to the endpoint, so don't infer it
// from a neighbour.
void LeaveGuild(int guildId, const RequestCallback& callback) {
    ServerRequest(METHODE::PUT, API::ApiLeaveGuild, {guildId}).Send(callback);
}

// `param` goes into the body here, whereas in the requests that fetch lists a table of that name
// goes into the query.
void UpdateUserRole(int guildId, int userId, const ParameterTable& param, const RequestCallback& callback) {
    ServerRequest(METHODE::PUT, API::ApiUpdateUserRole, {guildId, userId}).Body(param).Send(callback);
}

void RemoveFromGuild(int guildId, int userId, const RequestCallback& callback) {
    ServerRequest(METHODE::PUT, API::ApiRemoveMemberFromGuild, {guildId, userId}).Send(callback);
}

// A POST among PUTs, with the same two segments as the functions around it.
void CedeGuildMaster(int guildId, int userId, const RequestCallback& callback) {
    ServerRequest(METHODE::POST, API::ApiCedeGuildMaster, {guildId, userId}).Send(callback);
}

// Approving and rejecting differ in nothing but the endpoint, so mixing up the two constants would
// compile and do the opposite.
void ApproveUserToGuild(int guildId, int userId, const RequestCallback& callback) {
    ServerRequest(METHODE::PUT, API::ApiApproveUserToGuild, {guildId, userId}).Send(callback);
}

void RejectUserToGuild(int guildId, int userId, const RequestCallback& callback) {
    ServerRequest(METHODE::PUT, API::ApiRejectUserToGuild, {guildId, userId}).Send(callback);
}

// Takes a user's id. The function for horses has the same shape, and an id of the wrong kind would
// still compile.
void SendToBlacklist(int guildId, int userId, const RequestCallback& callback) {
    ServerRequest(METHODE::PUT, API::ApiSendToBlacklist, {guildId, userId}).Send(callback);
}

void RemoveUserFromBlacklist(int guildId, int userId, const RequestCallback& callback) {
    ServerRequest(METHODE::PUT, API::ApiRemoveUserFromBlacklist, {guildId, userId}).Send(callback);
}

// The second segment is a horse's id here, not a user's.
void AddHorseToBlacklist(int guildId, int horseId, const RequestCallback& callback) {
    ServerRequest(METHODE::PUT, API::ApiSendHorseToBlacklist, {guildId, horseId}).Send(callback);
}

void RemoveHorseFromBlacklist(int guildId, int horseId, const RequestCallback& callback) {
    ServerRequest(METHODE::PUT, API::ApiRemoveHorseFromBlacklist, {guildId, horseId}).Send(callback);
}

// The new values travel in the body, and the guild in the path.
void EditIncome(int guildId, const ParameterTable& param, const RequestCallback& callback) {
    ServerRequest(METHODE::PUT, API::ApiEditIncome, {guildId}).Body(param).Send(callback);
}

// No id goes into the path, so whatever the request has to say about the withdrawal must stand in
// `param`.
void WithdrawCurrencyByGuildMaster(const ParameterTable& param, const DeedCallback& callback) {
    ServerRequest(METHODE::PUT, API::ApiWithdrawCurrencyByGuildMaster).Body(param).Send(callback);
}

// Only reads, so an ordinary callback will do, whereas UpgradeGuild needs an Action.
void GetGuildUpgradingInfo(int guildId, const CallbackFor<GuildUpgradingResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetGuildUpgradingInfo, {guildId}).Send(callback);
}

// There is no body: the guild's id is all that this function passes on about the upgrade.
void UpgradeGuild(int guildId, const DeedCallback& callback) {
    ServerRequest(METHODE::POST, API::ApiPostUpgradeGuild, {guildId}).Send(callback);
}

// The request goes out at once. A caller that wants the player to confirm has to ask before this
// call.
void DisbandGuild(int guildId, const RequestCallback& callback) {
    ServerRequest(METHODE::POST, API::ApiDisbandGuild, {guildId}).Send(callback);
}

// Guild farm

void GetGuildFarmMyHorse(const ParameterTable& param, const CallbackFor<GuildFarmMyHorseResponse>& callback) {
    // No guild is passed, unlike in GetGuildHorseFarm, though both are answered with the same
    // record.
    ServerRequest(METHODE::GET, API::ApiGuildFarmMyHorse).Query(param).Send(callback);
}

void GetGuildHorseFarm(int guildId, const ParameterTable& param,
                       const CallbackFor<GuildFarmMyHorseResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGuildHorseFarm, {guildId}).Query(param).Send(callback);
}

// Unlike the lists around it, this is about one horse and has a record of its own.
void GetHorseDetailInGuildFarm(int horseId, const CallbackFor<GuildHorseDetailResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGuildFarmHorseDetail, {horseId}).Send(callback);
}

void GetHorseAvailable(const ParameterTable& param, const RequestCallback& callback) {
    ServerRequest(METHODE::GET, API::ApiGuildFarmHorseDetail).Query(param).Send(callback);
}

// Shares its record with GetGuildMyHorseOnFarm. Neither passes a guild's id apart from what
// `param` may hold.
void GetGuildHorseAvailable(const ParameterTable& param,
                            const CallbackFor<HorseDetailListDataResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGuildHorseAvailable).Query(param).Send(callback);
}

void GetGuildMyHorseOnFarm(const ParameterTable& param,
                           const CallbackFor<HorseDetailListDataResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetGuildMyHorseOnFarm).Query(param).Send(callback);
}

// HorseIds takes a list, so the single id is wrapped in one. The answer is a transaction's record,
// as it is for WithDrawHorse.
void AddHorse(int horseId, const CallbackFor<SpecialRaceTransactionResponse>& callback) {
    ServerRequest(METHODE::POST, API::ApiGuildAddHorse).HorseIds({horseId}).Send(callback);
}

// Three functions take a horse back, each with its own endpoint: this one sends the id as a list,
// while WithDrawFromGuild and WithDrawFromMarket put it into the path.
void WithDrawHorse(int horseId, const CallbackFor<SpecialRaceTransactionResponse>& callback) {
    ServerRequest(METHODE::POST, API::ApiWithDrawHorse).HorseIds({horseId}).Send(callback);
}

// The vault has its own endpoint for this, in PostGuildVaultCheckNonce, with the same record as
// its answer.
void CheckNonce(const ParameterTable& param, const CallbackFor<CheckNonceResponse>& callback) {
    ServerRequest(METHODE::POST, API::ApiGuildCheckNonce).Body(param).Send(callback);
}

// Several horses can go in one request. The list is passed on as it is, even when it is empty.
void PutHorseToGuildFarm(int guildId, const QList<int>& horseIds, const RequestCallback& callback) {
    ServerRequest(METHODE::PUT, API::ApiPutHorseToGuildFarm, {guildId}).HorseIds(horseIds).Send(callback);
}

// The path holds the horse's id and not the guild's, the other way round from PutHorseToGuildFarm.
void WithDrawFromGuild(int horseId, const RequestCallback& callback) {
    ServerRequest(METHODE::PUT, API::ApiWithDrawFromGuild, {horseId}).Send(callback);
}

// For 1 and 7 days the body is {"price_configs":[{"day":1},{"day":7}]}. Without any price the list
// is empty, but the key is still there.
void SendHorseToMarket(int horseId, const QList<PriceConfig>& priceConfigs, const RequestCallback& callback) {
    QByteArrayList days;
    // On a QByteArrayList, += adds an element and doesn't lengthen the text. The commas come from
    // join, so none is left over at the end.
    for (const PriceConfig& price : priceConfigs) days += Day(price);
    ServerRequest(METHODE::POST, API::ApiGuildLendingSendHorseToMarket, {horseId})
        .JsonBody("{\"price_configs\":[" + days.join(',') + "]}")
        .Send(callback);
}

// The body is the single object that Day gives, such as {"day":7}, without the list that
// SendHorseToMarket puts around it. Renting costs something, hence the DeedCallback.
void RentHorse(int horseId, const PriceConfig& priceConfig, const DeedCallback& callback) {
    ServerRequest(METHODE::POST, API::ApiRentGuildHorse, {horseId}).JsonBody(Day(priceConfig)).Send(callback);
}

void WithDrawFromMarket(int horseId, const RequestCallback& callback) {
    ServerRequest(METHODE::POST, API::ApiGuildWithDrawFromMarket, {horseId}).Send(callback);
}

// Has the same shape as WithDrawFromMarket, but another endpoint. Both need nothing but the
// horse's id.
void BackToFarm(int horseId, const RequestCallback& callback) {
    ServerRequest(METHODE::POST, API::ApiGuildBackToFarm, {horseId}).Send(callback);
}

// Guild races

void GetListGuildRaces(int guildId, const ParameterTable& param,
                       const CallbackFor<RaceListResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetListGuildRace, {guildId}).Query(param).Send(callback);
}

// The fee is asked for without a guild, while the limit below is asked for one guild.
void GetFeeToCreateRaceByGuild(const CallbackFor<FeeCreeateRaceResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetFeeToCreateRaceByGuild).Send(callback);
}

void GetLimitGuildRaceCanCreate(int guildId, const CallbackFor<GuildCreateRaceLimitResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetLimitGuildRaceCanCreate, {guildId}).Send(callback);
}

// WriteRecord makes the body from the struct, so a change to GuildCreateRaceSettings changes what
// is sent.
void PostCreateRaceByGuild(int guildId, const GuildCreateRaceSettings& setting,
                           const DeedCallback& callback) {
    ServerRequest(METHODE::POST, API::ApiPostCreateRaceByGuild, {guildId})
        .JsonBody(WriteRecord(setting))
        .Send(callback);
}

// Answered with the same record as PostConditionsToJoinGuildRace, so a caller can treat conditions
// that were fetched and conditions that were just set alike.
void GetConditionsToJoinGuildRace(int guildId,
                                  const CallbackFor<GuildCreateRaceConditionResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetConditionsToJoinGuildRace, {guildId}).Send(callback);
}

// Sends a GuildCreateRaceConditionInfo but gets a GuildCreateRaceConditionResponse back.
void PostConditionsToJoinGuildRace(int guildId, const GuildCreateRaceConditionInfo& setting,
                                   const CallbackFor<GuildCreateRaceConditionResponse>& callback) {
    ServerRequest(METHODE::POST, API::ApiPostConditionsToJoinGuildRace, {guildId})
        .JsonBody(WriteRecord(setting))
        .Send(callback);
}

// Reward packages

void GetListItemRewardSettings(int guildId, const ParameterTable& param,
                               const CallbackFor<GuildRewardPackageSettingResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetListItemRewardSettings, {guildId}).Query(param).Send(callback);
}

// The segment is the package's id. The guild's id, which the list of packages takes, is not
// passed.
void GetRewardPackageSettingDetail(int packageId,
                                   const CallbackFor<GuildRewardPackageDetailResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetRewardPackageSettingDetail, {packageId}).Send(callback);
}

// The same record serves for a new package and for an edited one. Only PutEditRewardPackage says
// which package is meant, by the id in its path.
void PostNewRewardPackage(const GuildRewardPackageInfoToAdd& setting, const RequestCallback& callback) {
    ServerRequest(METHODE::POST, API::ApiPostNewRewardPackage).JsonBody(WriteRecord(setting)).Send(callback);
}

void PutEditRewardPackage(int rewardPackageId, const GuildRewardPackageInfoToAdd& setting,
                          const RequestCallback& callback) {
    ServerRequest(METHODE::PUT, API::ApiPutEditRewardPackage, {rewardPackageId})
        .JsonBody(WriteRecord(setting))
        .Send(callback);
}

// Deleting is a POST to an endpoint of its own, with the id in the path and no body.
void PostDeleteRewardPackage(int rewardPackageId, const RequestCallback& callback) {
    ServerRequest(METHODE::POST, API::ApiPostDeleteRewardPackage, {rewardPackageId}).Send(callback);
}

// The first of three requests that narrow a reward down: an item type leads to collections, a
// collection to item names, and an item name to rarity types. Each takes the text chosen before as
// its segment.
void GetRewardSettingCollection(const QString& itemType,
                                const CallbackFor<ItemRewardMasterDataResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetRewardSettingCollection, {itemType}).Send(callback);
}

// Answered with the same record as the collections, so the two lists can be read in the same way.
void GetRewardSettingItemName(const QString& collection,
                              const CallbackFor<ItemRewardMasterDataResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetRewardSettingItemName, {collection}).Send(callback);
}

void GetRewardSettingRarityType(const QString& itemName,
                                const CallbackFor<RewardSettingRarityTypeResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetRewardSettingRarityType, {itemName}).Send(callback);
}

// DownloadSpriteManager calls this and reads the body itself. It expects `data` to map each item's
// name to the address of its picture.
void GetRewardSettingCollectionAvatarUrl(const QString& collection,
                                         const CallbackFor<CollectionAvatarUrlResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetRewardSettingCollectionAvatarUrl, {collection}).Send(callback);
}

// Guild vault

void GetGuildVaultCoinReward(int guildId, const ParameterTable& param,
                             const CallbackFor<GuildVaultCoinRewardResponse>& callback) {
    // The requests that list the vault's contents share this shape, with the guild in the path and
    // the filters in the query. They differ in endpoint and record, and those two have to be
    // changed together.
    ServerRequest(METHODE::GET, API::ApiGetGuildVaultCoinReward, {guildId}).Query(param).Send(callback);
}

void GetGuildVaultNonNftReward(int guildId, const ParameterTable& param,
                               const CallbackFor<GuildVaultNonNftRewardResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetGuildVaultNonNftReward, {guildId}).Query(param).Send(callback);
}

void GetGuildVaultNftReward(int guildId, const ParameterTable& param,
                            const CallbackFor<GuildVaultNftRewardResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetGuildVaultNftReward, {guildId}).Query(param).Send(callback);
}

void GetGuildVaultNftTicketReward(int guildId, const ParameterTable& param,
                                  const CallbackFor<GuildVaultNftTicketRewardResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetGuildVaultNftTicketReward, {guildId}).Query(param).Send(callback);
}

void GetGuildVaultNftDetail(int guildId, const ParameterTable& param,
                            const CallbackFor<GuildVaultNftDetailResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetGuildVaultNftDetail, {guildId}).Query(param).Send(callback);
}

// Answered like GetGuildVaultNftDetail, but the ids to leave out travel in the body, which makes
// it a POST. It is the one function here that sends both a query and a body.
void PostGuildVaultNftDetailExcludeIds(int guildId, const GuildNftItemExcludeIdBody& setting,
                                       const ParameterTable& param,
                                       const CallbackFor<GuildVaultNftDetailResponse>& callback) {
    ServerRequest(METHODE::POST, API::ApiPostGuildVaultNftDetailExcludeIds, {guildId})
        .Query(param)
        .JsonBody(WriteRecord(setting))
        .Send(callback);
}

void GetGuildVaultRankingDonation(int guildId, const ParameterTable& param,
                                  const CallbackFor<GuildVaultRankingDonationResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetGuildVaultRankingDonation, {guildId}).Query(param).Send(callback);
}

// Takes the same arguments as the general ranking, but is answered with a record of its own.
void GetGuildVaultMyRankingDonation(int guildId, const ParameterTable& param,
                                    const CallbackFor<GuildVault_MyRankingDonationResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetGuildVaultMyRankingDonation, {guildId})
        .Query(param)
        .Send(callback);
}

// No guild is passed beside the record, so what the server must know of the donation has to stand
// in `setting`. That holds for the other three kinds of donation too.
void PostGuildVaultNonNftDonation(const GuildVaultDonationBody_NonNft& setting,
                                  const DeedCallback& callback) {
    ServerRequest(METHODE::POST, API::ApiPostGuildVaultNonNftDonation)
        .JsonBody(WriteRecord(setting))
        .Send(callback);
}

// Each kind of donation has its own struct, so a body of the wrong kind doesn't compile. The
// endpoint has no such protection.
void PostGuildVaultCoinDonation(const GuildVaultDonationBody_Coin& setting, const DeedCallback& callback) {
    ServerRequest(METHODE::POST, API::ApiPostGuildVaultCoinDonation)
        .JsonBody(WriteRecord(setting))
        .Send(callback);
}

void PostGuildVaultNftDonation(const GuildVaultDonationBody_Nft& setting, const DeedCallback& callback) {
    ServerRequest(METHODE::POST, API::ApiPostGuildVaultNftDonation)
        .JsonBody(WriteRecord(setting))
        .Send(callback);
}

void PostGuildVaultNftTicketDonation(const GuildVaultDonationBody_NftTicket& setting,
                                     const DeedCallback& callback) {
    ServerRequest(METHODE::POST, API::ApiPostGuildVaultNftTicketDonation)
        .JsonBody(WriteRecord(setting))
        .Send(callback);
}

// The guild's id comes last here, though it is first in the other functions that take one with a
// body. WriteRecord gets the list itself, with no struct around it.
void PostDepositGuildRevenueIntoGuildVault(const QList<GuildDepositFromGuildRevenue_Info>& setting,
                                           int guildId, const DeedCallback& callback) {
    ServerRequest(METHODE::POST, API::ApiPostDepositGuildRevenueIntoGuildVault, {guildId})
        .JsonBody(WriteRecord(setting))
        .Send(callback);
}

void PostGuildVaultCheckNonce(const ParameterTable& param, const CallbackFor<CheckNonceResponse>& callback) {
    ServerRequest(METHODE::POST, API::ApiPostGuildVaultCheckNonce).Body(param).Send(callback);
}

// Everything goes into the path and nothing into a body: the guild, the total and the item type,
// in that order. They fill all three placeholders that a path can have.
void PostGuildVaultDeposit(int guildId, double total, const QString& itemType, const DeedCallback& callback) {
    ServerRequest(METHODE::POST, API::ApiPostGuildVaultDeposit, {guildId, total, itemType}).Send(callback);
}

}  // namespace Trovenna::GuildApiHelper
