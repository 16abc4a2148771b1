#pragma once

#include "api/RequestCallback.h"
#include "engine/data/ParameterTable.h"

namespace Trovenna {
struct GuildCreateRaceConditionInfo;
struct GuildCreateRaceSettings;
struct GuildDepositFromGuildRevenue_Info;
struct GuildNftItemExcludeIdBody;
struct GuildRewardPackageInfoToAdd;
struct GuildVaultDonationBody_Coin;
struct GuildVaultDonationBody_Nft;
struct GuildVaultDonationBody_NftTicket;
struct GuildVaultDonationBody_NonNft;
struct PriceConfig;
}  // namespace Trovenna

/// Requests about guilds, their farms, races, rewards and vaults. Where an answer has data, the record to
/// read it into stands above the request.
namespace Trovenna::GuildApiHelper {

// Guilds and their members

/// GuildListResponse
void GetGuildList(const ParameterTable& param, const RequestCallback& callback);
/// GuildMasterResponse
void GetGuildMasterData(const RequestCallback& callback);
/// GuildInformationResponse
void GetGuildDetail(int guildId, const RequestCallback& callback);
/// GuildMemberResponse
void GetGuildMember(int guildId, const ParameterTable& param, const RequestCallback& callback);
/// GuildMemberResponse
void GetGuildHorseOwner(int guildId, const ParameterTable& param, const RequestCallback& callback);
/// GuildMemberDetailResponse
void GetGuildMemberDetail(int userId, int guildId, const RequestCallback& callback);
/// GuildMemberResponse
void GetUserApplication(int guildId, const ParameterTable& param, const RequestCallback& callback);
/// GuildMemberResponse
void GetUserBlacklist(int guildId, const ParameterTable& param, const RequestCallback& callback);
/// GuildHorseBlacklistResponse
void GetHorseBlacklist(int guildId, const ParameterTable& param, const RequestCallback& callback);
/// CreateGuildResponse
void CreateGuild(const ParameterTable& body, const RequestCallback& callback);
void UpdateGuildInformation(int guildId, const ParameterTable& body, const RequestCallback& callback);
void JoinGuild(int guildId, const RequestCallback& callback);
void LeaveGuild(int guildId, const RequestCallback& callback);
void UpdateUserRole(int guildId, int userId, const ParameterTable& param, const RequestCallback& callback);
void RemoveFromGuild(int guildId, int userId, const RequestCallback& callback);
void CedeGuildMaster(int guildId, int userId, const RequestCallback& callback);
void ApproveUserToGuild(int guildId, int userId, const RequestCallback& callback);
void RejectUserToGuild(int guildId, int userId, const RequestCallback& callback);
void SendToBlacklist(int guildId, int userId, const RequestCallback& callback);
void RemoveUserFromBlacklist(int guildId, int userId, const RequestCallback& callback);
void AddHorseToBlacklist(int guildId, int horseId, const RequestCallback& callback);
void RemoveHorseFromBlacklist(int guildId, int horseId, const RequestCallback& callback);
void EditIncome(int guildId, const ParameterTable& param, const RequestCallback& callback);
void WithdrawCurrencyByGuildMaster(const ParameterTable& param, const RequestCallback& callback);
/// GuildUpgradingResponse
void GetGuildUpgradingInfo(int guildId, const RequestCallback& callback);
void UpgradeGuild(int guildId, const RequestCallback& callback);
void DisbandGuild(int guildId, const RequestCallback& callback);

// Guild farm

/// GuildFarmMyHorseResponse
void GetGuildFarmMyHorse(const ParameterTable& param, const RequestCallback& callback);
/// GuildFarmMyHorseResponse
void GetGuildHorseFarm(int guildId, const ParameterTable& param, const RequestCallback& callback);
/// GuildHorseDetailResponse
void GetHorseDetailInGuildFarm(int horseId, const RequestCallback& callback);
/// Names no horse in the path of a horse's detail; GetGuildHorseAvailable is what lists available horses.
void GetHorseAvailable(const ParameterTable& param, const RequestCallback& callback);
/// HorseDetailListDataResponse
void GetGuildHorseAvailable(const ParameterTable& param, const RequestCallback& callback);
/// HorseDetailListDataResponse
void GetGuildMyHorseOnFarm(const ParameterTable& param, const RequestCallback& callback);
/// SpecialRaceTransactionResponse
void AddHorse(int horseId, const RequestCallback& callback);
/// SpecialRaceTransactionResponse
void WithDrawHorse(int horseId, const RequestCallback& callback);
/// CheckNonceResponse
void CheckNonce(const ParameterTable& param, const RequestCallback& callback);
void PutHorseToGuildFarm(int guildId, const QList<int>& horseIds, const RequestCallback& callback);
void WithDrawFromGuild(int horseId, const RequestCallback& callback);
void SendHorseToMarket(int horseId, const QList<PriceConfig>& priceConfigs, const RequestCallback& callback);
void RentHorse(int horseId, const PriceConfig& priceConfig, const RequestCallback& callback);
void WithDrawFromMarket(int horseId, const RequestCallback& callback);
void BackToFarm(int horseId, const RequestCallback& callback);

// Guild races

/// RaceListResponse
void GetListGuildRaces(int guildId, const ParameterTable& param, const RequestCallback& callback);
/// FeeCreeateRaceResponse
void GetFeeToCreateRaceByGuild(const RequestCallback& callback);
/// GuildCreateRaceLimitResponse
void GetLimitGuildRaceCanCreate(int guildId, const RequestCallback& callback);
void PostCreateRaceByGuild(int guildId, const GuildCreateRaceSettings& setting,
                           const RequestCallback& callback);
/// GuildCreateRaceConditionResponse
void GetConditionsToJoinGuildRace(int guildId, const RequestCallback& callback);
/// GuildCreateRaceConditionResponse
void PostConditionsToJoinGuildRace(int guildId, const GuildCreateRaceConditionInfo& setting,
                                   const RequestCallback& callback);

// Reward packages

/// GuildRewardPackageSettingResponse
void GetListItemRewardSettings(int guildId, const ParameterTable& param, const RequestCallback& callback);
/// GuildRewardPackageDetailResponse
void GetRewardPackageSettingDetail(int packageId, const RequestCallback& callback);
void PostNewRewardPackage(const GuildRewardPackageInfoToAdd& setting, const RequestCallback& callback);
void PutEditRewardPackage(int rewardPackageId, const GuildRewardPackageInfoToAdd& setting,
                          const RequestCallback& callback);
void PostDeleteRewardPackage(int rewardPackageId, const RequestCallback& callback);
/// ItemRewardMasterDataResponse
void GetRewardSettingCollection(const QString& itemType, const RequestCallback& callback);
/// ItemRewardMasterDataResponse
void GetRewardSettingItemName(const QString& collection, const RequestCallback& callback);
/// RewardSettingRarityTypeResponse
void GetRewardSettingRarityType(const QString& itemName, const RequestCallback& callback);
/// CollectionAvatarUrlResponse
void GetRewardSettingCollectionAvatarUrl(const QString& collection, const RequestCallback& callback);

// Guild vault

/// GuildVaultCoinRewardResponse
void GetGuildVaultCoinReward(int guildId, const ParameterTable& param, const RequestCallback& callback);
/// GuildVaultNonNftRewardResponse
void GetGuildVaultNonNftReward(int guildId, const ParameterTable& param, const RequestCallback& callback);
/// GuildVaultNftRewardResponse
void GetGuildVaultNftReward(int guildId, const ParameterTable& param, const RequestCallback& callback);
/// GuildVaultNftTicketRewardResponse
void GetGuildVaultNftTicketReward(int guildId, const ParameterTable& param, const RequestCallback& callback);
/// GuildVaultNftDetailResponse
void GetGuildVaultNftDetail(int guildId, const ParameterTable& param, const RequestCallback& callback);
/// GuildVaultNftDetailResponse
void PostGuildVaultNftDetailExcludeIds(int guildId, const GuildNftItemExcludeIdBody& setting,
                                       const ParameterTable& param, const RequestCallback& callback);
/// GuildVaultRankingDonationResponse
void GetGuildVaultRankingDonation(int guildId, const ParameterTable& param, const RequestCallback& callback);
/// GuildVault_MyRankingDonationResponse
void GetGuildVaultMyRankingDonation(int guildId, const ParameterTable& param,
                                    const RequestCallback& callback);
/// GuildVaultDonation_Response
void PostGuildVaultNonNftDonation(const GuildVaultDonationBody_NonNft& setting,
                                  const RequestCallback& callback);
/// GuildVaultDonation_Response
void PostGuildVaultCoinDonation(const GuildVaultDonationBody_Coin& setting, const RequestCallback& callback);
/// GuildVaultDonation_Response
void PostGuildVaultNftDonation(const GuildVaultDonationBody_Nft& setting, const RequestCallback& callback);
/// GuildVaultDonation_Response
void PostGuildVaultNftTicketDonation(const GuildVaultDonationBody_NftTicket& setting,
                                     const RequestCallback& callback);
void PostDepositGuildRevenueIntoGuildVault(const QList<GuildDepositFromGuildRevenue_Info>& setting,
                                           int guildId, const RequestCallback& callback);
/// CheckNonceResponse
void PostGuildVaultCheckNonce(const ParameterTable& param, const RequestCallback& callback);
void PostGuildVaultDeposit(int guildId, double total, const QString& itemType,
                           const RequestCallback& callback);

}  // namespace Trovenna::GuildApiHelper
