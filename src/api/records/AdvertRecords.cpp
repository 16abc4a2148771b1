/*
 * Names the advert records, both the server's answers and the page's messages, to
 * DESCRIBE_RECORDS.
 */
#include "api/records/AdvertRecords.h"

#include "engine/data/DescribeRecords.h"

using namespace Trovenna;
DESCRIBE_RECORDS(DailyTrackViewResponse, DailyTrackViewWrappedResponse, RewardBoosterInfo, RewardBoosterItem,
                 RewardBoosterDataWrapper, SDKData, SDKMessage)
