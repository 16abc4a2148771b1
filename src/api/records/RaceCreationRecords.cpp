/*
 * Describes the structs for creating races, their fees, limits and rewards. Only the guild's
 * settings need a description written by hand, since they derive from the player's.
 */
#include "api/records/RaceCreationRecords.h"

#include <boost/describe/class.hpp>

#include "engine/data/DescribeRecords.h"

namespace Trovenna {

// Naming CreateRaceSettings as the base brings in its fields, so only rewards is listed; repeating
// them here would be wrong.
BOOST_DESCRIBE_STRUCT(GuildCreateRaceSettings, (CreateRaceSettings), (rewards))

}  // namespace Trovenna

using namespace Trovenna;
DESCRIBE_RECORDS(FeeCreateRacDetail, FeeCreateRaceInfo, ListFeeCreeateRaceInfo, FeeCreeateRaceResponse,
                 LimitRaceCanCreeateEachDayInfo, ListLimitRaceCanCreeateEachDayByUserInfo,
                 LimitRaceCanCreeateEachDayByUserResponse, GuildCreateRaceLimitInfo,
                 GuildCreateRaceLimitResponse, PrizeInfo, CreateRaceSettings,
                 RaceItemRewardDetail_BoosterDetail, RaceItemRewardDetail_CurrencyDetail,
                 RaceItemRewardDetail_TicketDetail, RaceItemRewardDetail, RaceItemRewardInfo,
                 GuildCreateRaceSettings, GuildCreateRaceConditionInfo, GuildCreateRaceConditionResponse)
