/*
 * Describes the guild reward package records to the engine's record layer, the nested types such
 * as GuildRewardPackageDetail listed beside the responses that hold them.
 */
#include "api/records/RewardPackageRecords.h"

#include "engine/data/DescribeRecords.h"

using namespace Trovenna;
DESCRIBE_RECORDS(GuildRewardPackageDetail, GuildRewardPackageSettingRecord, GuildRewardPackageSettingInfo,
                 GuildRewardPackageSettingResponse, GuildRewardPackageDetailResponse,
                 GuildRewardPackageInfoToAdd, ItemRewardMasterDataResponse, RewardSettingRarityTypeInfo,
                 RewardSettingRarityTypeResponse, CollectionAvatarUrlResponse)
