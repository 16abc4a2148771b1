/*
 * Declares the requests a client makes about guilds, from membership and the horses on a guild's
 * farm to its races, reward packages and vault. The functions return nothing, so an answer reaches
 * the caller only through the callback, which comes last in each signature. CallbackFor names the
 * record type of the answer, RequestCallback names none, and DeedCallback goes with calls such as
 * creating a guild or paying into its vault. The interface keeps no current guild: ids come from
 * the caller, and a ParameterTable holds further values whose keys are not fixed here.
 */
#pragma once

#include "api/DeedCallback.h"
#include "api/records/AccountRecords.h"
#include "api/records/GuildRecords.h"
#include "api/records/GuildVaultRecords.h"
#include "api/records/HorseRecords.h"
#include "api/records/LendingRecords.h"
#include "api/records/RaceCreationRecords.h"
#include "api/records/RaceRecords.h"
#include "api/records/RewardPackageRecords.h"
#include "engine/data/ParameterTable.h"

/// Requests about guilds, their farms, races, rewards and vaults.
namespace Trovenna::GuildApiHelper {

// Guilds and their members

void GetGuildList(const ParameterTable& param, const CallbackFor<GuildListResponse>& callback);
void GetGuildMasterData(const CallbackFor<GuildMasterResponse>& callback);
void GetGuildDetail(int guildId, const CallbackFor<GuildInformationResponse>& callback);
void GetGuildMember(int guildId, const ParameterTable& param,
                    const CallbackFor<GuildMemberResponse>& callback);
// GetGuildMember, this call, GetUserApplication and GetUserBlacklist share one response type, so a
// handler written for one compiles for the others. Only the function chosen decides which people
// are listed.
void GetGuildHorseOwner(int guildId, const ParameterTable& param,
                        const CallbackFor<GuildMemberResponse>& callback);
// The user comes first here and the guild second, the reverse of RemoveFromGuild and the other
// calls on a member. Both are plain ints, so a swapped pair compiles: user 7 in guild 3 is
// GetGuildMemberDetail(7, 3, ...) but RemoveFromGuild(3, 7, ...).
void GetGuildMemberDetail(int userId, int guildId, const CallbackFor<GuildMemberDetailResponse>& callback);
void GetUserApplication(int guildId, const ParameterTable& param,
                        const CallbackFor<GuildMemberResponse>& callback);
void GetUserBlacklist(int guildId, const ParameterTable& param,
                      const CallbackFor<GuildMemberResponse>& callback);
void GetHorseBlacklist(int guildId, const ParameterTable& param,
                       const CallbackFor<GuildHorseBlacklistResponse>& callback);
void CreateGuild(const ParameterTable& body, const DeedCallback& callback);
void UpdateGuildInformation(int guildId, const ParameterTable& body, const RequestCallback& callback);
void JoinGuild(int guildId, const RequestCallback& callback);
void LeaveGuild(int guildId, const RequestCallback& callback);
// The new role has no argument of its own, so it has to be named in param; the ids only say whose
// role in which guild.
void UpdateUserRole(int guildId, int userId, const ParameterTable& param, const RequestCallback& callback);
void RemoveFromGuild(int guildId, int userId, const RequestCallback& callback);
void CedeGuildMaster(int guildId, int userId, const RequestCallback& callback);
void ApproveUserToGuild(int guildId, int userId, const RequestCallback& callback);
void RejectUserToGuild(int guildId, int userId, const RequestCallback& callback);
void SendToBlacklist(int guildId, int userId, const RequestCallback& callback);
void RemoveUserFromBlacklist(int guildId, int userId, const RequestCallback& callback);
// The second id is a horse here and a user in SendToBlacklist. Both are ints, so the compiler
// cannot catch an id meant for the other list.
void AddHorseToBlacklist(int guildId, int horseId, const RequestCallback& callback);
void RemoveHorseFromBlacklist(int guildId, int horseId, const RequestCallback& callback);
void EditIncome(int guildId, const ParameterTable& param, const RequestCallback& callback);
// Has no guildId argument, unlike EditIncome, so whatever the request is to say about the guild or
// the amount has to be in param.
void WithdrawCurrencyByGuildMaster(const ParameterTable& param, const DeedCallback& callback);
void GetGuildUpgradingInfo(int guildId, const CallbackFor<GuildUpgradingResponse>& callback);
// Takes the guild alone, with no price or level, so the caller cannot choose either;
// GetGuildUpgradingInfo is where to ask about the upgrade beforehand.
void UpgradeGuild(int guildId, const DeedCallback& callback);
void DisbandGuild(int guildId, const RequestCallback& callback);

// Guild farm

void GetGuildFarmMyHorse(const ParameterTable& param, const CallbackFor<GuildFarmMyHorseResponse>& callback);
void GetGuildHorseFarm(int guildId, const ParameterTable& param,
                       const CallbackFor<GuildFarmMyHorseResponse>& callback);
void GetHorseDetailInGuildFarm(int horseId, const CallbackFor<GuildHorseDetailResponse>& callback);
/// Names no horse in the path of a horse's detail; GetGuildHorseAvailable is what lists available horses.
void GetHorseAvailable(const ParameterTable& param, const RequestCallback& callback);
void GetGuildHorseAvailable(const ParameterTable& param,
                            const CallbackFor<HorseDetailListDataResponse>& callback);
void GetGuildMyHorseOnFarm(const ParameterTable& param,
                           const CallbackFor<HorseDetailListDataResponse>& callback);
// Adding and withdrawing a single horse both answer with a transaction record that the caller has
// to handle. PutHorseToGuildFarm and WithDrawFromGuild are separate calls and promise no such
// record.
void AddHorse(int horseId, const CallbackFor<SpecialRaceTransactionResponse>& callback);
void WithDrawHorse(int horseId, const CallbackFor<SpecialRaceTransactionResponse>& callback);
void CheckNonce(const ParameterTable& param, const CallbackFor<CheckNonceResponse>& callback);
// Several horses go in with one request, while WithDrawFromGuild takes one id at a time: putting
// in horses 4 and 9 is one call, taking both out is two.
void PutHorseToGuildFarm(int guildId, const QList<int>& horseIds, const RequestCallback& callback);
void WithDrawFromGuild(int horseId, const RequestCallback& callback);
// An offer holds a list of price configs, while RentHorse takes a single one, so a rental settles
// on one price.
void SendHorseToMarket(int horseId, const QList<PriceConfig>& priceConfigs, const RequestCallback& callback);
void RentHorse(int horseId, const PriceConfig& priceConfig, const DeedCallback& callback);
void WithDrawFromMarket(int horseId, const RequestCallback& callback);
void BackToFarm(int horseId, const RequestCallback& callback);

// Guild races

void GetListGuildRaces(int guildId, const ParameterTable& param,
                       const CallbackFor<RaceListResponse>& callback);
void GetFeeToCreateRaceByGuild(const CallbackFor<FeeCreeateRaceResponse>& callback);
void GetLimitGuildRaceCanCreate(int guildId, const CallbackFor<GuildCreateRaceLimitResponse>& callback);
// Neither the fee from GetFeeToCreateRaceByGuild nor the limit from GetLimitGuildRaceCanCreate is
// an argument here, so a caller that wants to show them has to ask for them first.
void PostCreateRaceByGuild(int guildId, const GuildCreateRaceSettings& setting, const DeedCallback& callback);
void GetConditionsToJoinGuildRace(int guildId, const CallbackFor<GuildCreateRaceConditionResponse>& callback);
// Answers with the same record type as GetConditionsToJoinGuildRace, so the handler that shows the
// conditions can also take the answer to a change.
void PostConditionsToJoinGuildRace(int guildId, const GuildCreateRaceConditionInfo& setting,
                                   const CallbackFor<GuildCreateRaceConditionResponse>& callback);

// Reward packages

void GetListItemRewardSettings(int guildId, const ParameterTable& param,
                               const CallbackFor<GuildRewardPackageSettingResponse>& callback);
void GetRewardPackageSettingDetail(int packageId,
                                   const CallbackFor<GuildRewardPackageDetailResponse>& callback);
void PostNewRewardPackage(const GuildRewardPackageInfoToAdd& setting, const RequestCallback& callback);
// The record is the one PostNewRewardPackage takes, and it is the separate id, of a package and
// not of a guild, that makes this an edit.
void PutEditRewardPackage(int rewardPackageId, const GuildRewardPackageInfoToAdd& setting,
                          const RequestCallback& callback);
void PostDeleteRewardPackage(int rewardPackageId, const RequestCallback& callback);
// Starts a chain of lookups keyed by text: an item type leads to collections, a collection to item
// names, and an item name to its rarities. A new choice at one step makes the choices after it out
// of date.
void GetRewardSettingCollection(const QString& itemType,
                                const CallbackFor<ItemRewardMasterDataResponse>& callback);
void GetRewardSettingItemName(const QString& collection,
                              const CallbackFor<ItemRewardMasterDataResponse>& callback);
void GetRewardSettingRarityType(const QString& itemName,
                                const CallbackFor<RewardSettingRarityTypeResponse>& callback);
void GetRewardSettingCollectionAvatarUrl(const QString& collection,
                                         const CallbackFor<CollectionAvatarUrlResponse>& callback);

// Guild vault

void GetGuildVaultCoinReward(int guildId, const ParameterTable& param,
                             const CallbackFor<GuildVaultCoinRewardResponse>& callback);
void GetGuildVaultNonNftReward(int guildId, const ParameterTable& param,
                               const CallbackFor<GuildVaultNonNftRewardResponse>& callback);
void GetGuildVaultNftReward(int guildId, const ParameterTable& param,
                            const CallbackFor<GuildVaultNftRewardResponse>& callback);
void GetGuildVaultNftTicketReward(int guildId, const ParameterTable& param,
                                  const CallbackFor<GuildVaultNftTicketRewardResponse>& callback);
void GetGuildVaultNftDetail(int guildId, const ParameterTable& param,
                            const CallbackFor<GuildVaultNftDetailResponse>& callback);
void PostGuildVaultNftDetailExcludeIds(int guildId, const GuildNftItemExcludeIdBody& setting,
                                       const ParameterTable& param,
                                       const CallbackFor<GuildVaultNftDetailResponse>& callback);
void GetGuildVaultRankingDonation(int guildId, const ParameterTable& param,
                                  const CallbackFor<GuildVaultRankingDonationResponse>& callback);
void GetGuildVaultMyRankingDonation(int guildId, const ParameterTable& param,
                                    const CallbackFor<GuildVault_MyRankingDonationResponse>& callback);
// The four donation calls take no guild id, unlike the two deposits further down, so whatever the
// request says of the guild has to come from the record.
void PostGuildVaultNonNftDonation(const GuildVaultDonationBody_NonNft& setting, const DeedCallback& callback);
void PostGuildVaultCoinDonation(const GuildVaultDonationBody_Coin& setting, const DeedCallback& callback);
void PostGuildVaultNftDonation(const GuildVaultDonationBody_Nft& setting, const DeedCallback& callback);
void PostGuildVaultNftTicketDonation(const GuildVaultDonationBody_NftTicket& setting,
                                     const DeedCallback& callback);
// The list comes before the guild id here, the other way round from the other vault calls that
// take one.
void PostDepositGuildRevenueIntoGuildVault(const QList<GuildDepositFromGuildRevenue_Info>& setting,
                                           int guildId, const DeedCallback& callback);
void PostGuildVaultCheckNonce(const ParameterTable& param, const CallbackFor<CheckNonceResponse>& callback);
// The item type is free text, so a misspelt one compiles.
void PostGuildVaultDeposit(int guildId, double total, const QString& itemType, const DeedCallback& callback);

}  // namespace Trovenna::GuildApiHelper
