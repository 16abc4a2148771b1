/*
 * Describes the jackpot, new record and guild reward records to the engine's record layer; the
 * aliases need no entry, being the same types under other names.
 */
#include "api/records/RewardRecords.h"

#include "engine/data/DescribeRecords.h"

using namespace Trovenna;
DESCRIBE_RECORDS(JackbotRaceReward_BoosterInfo, JackbotRaceReward_CurrencyInfo, JackbotRaceReward_TicketInfo,
                 JackbotRaceReward_ItemsInfo, JackbotRaceRewardDetailInfo, JackbotRaceRewardDetailResponse,
                 NewRecordRewardDetailResponse, GuildRaceRewardDetail, JackpotRaceRewardPackageInfo,
                 JackpotRaceRewardSumInfo, JackpotRaceInfo, NewRecordInfo)
