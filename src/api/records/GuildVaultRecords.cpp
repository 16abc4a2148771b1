/*
 * Names the vault records to DESCRIBE_RECORDS, from reward lists to donation bodies and the
 * prepared transaction.
 */
#include "api/records/GuildVaultRecords.h"

#include "engine/data/DescribeRecords.h"

using namespace Trovenna;
// The list matches the structs of the header one for one, and holds request bodies as well as
// answers. Types that the header borrows are not repeated: Owner, for example, is listed in
// CommonRecords.cpp.
DESCRIBE_RECORDS(GuildVaultCoinRewardRecord, GuildVaultCoinRewardInfo, GuildVaultCoinRewardResponse,
                 GuildVaultNonNftRewardRecord, GuildVaultNonNftRewardInfo, GuildVaultNonNftRewardResponse,
                 GuildVaultNftRewardRecord, GuildVaultNftRewardInfo, GuildVaultNftRewardResponse,
                 GuildVaultNftDetailRecord, GuildVaultNftDetailInfo, GuildVaultNftDetailResponse,
                 GuildNftItemExcludeIdBody, GuildVaultNftTicketRewardRecord, GuildVaultNftTicketRewardInfo,
                 GuildVaultNftTicketRewardResponse, GuildVaultRankingDonationRecord,
                 GuildVaultRankingDonationInfo, GuildVaultRankingDonationResponse,
                 GuildVault_MyRankingDonationResponse, GuildVaultDonationBody_Coin,
                 GuildVaultDonationBody_NonNft, GuildVaultDonationBody_Nft,
                 GuildVaultDonationBody_NftTicketDetail, GuildVaultDonationBody_NftTicket,
                 GuildVaultDonation_Info, GuildVaultDonation_Response, GuildDepositFromGuildRevenue_Info)
