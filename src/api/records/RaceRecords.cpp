/*
 * Describes the race structs and supplies the sort key that orders gates by placing.
 */
#include "api/records/RaceRecords.h"

#include <limits>

#include "engine/data/DescribeRecords.h"

namespace Trovenna {

int Gate::RacePosition() const {
    // Zero or less means no placing and becomes the largest int, so positions 2, 0, 1 sort as 1,
    // 2, 0. Unplaced gates share that key and tie; don't do arithmetic on it, as adding one would
    // overflow.
    return race_position > 0 ? race_position : std::numeric_limits<int>::max();
}

}  // namespace Trovenna

using namespace Trovenna;
DESCRIBE_RECORDS(Course, RaceConditionsInfo, RaceAuthorUser, Distance, FieldType, RacingClass, Record,
                 RaceListData, RaceListResponse, Horse, Gate, RaceHorse, RacePrize, RaceDetailData,
                 RaceDetailResponse, RaceStatusDetail, RaceGateStatus, RacePosition, WinnerReward,
                 RevealPositionsData, RevealPositionsResponse, RaceResultContractData,
                 RaceResultContractResponse, CheckHorseInRaceData, CheckHorseInRaceRespone, RaceTypeInfo,
                 RaceTypeInfoResponse, RaceHistoryCourse, HorseRaceHistoryRecord, HorseRaceHistoryData,
                 HorseRaceHistoryResponse)
