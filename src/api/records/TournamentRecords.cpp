/*
 * Describes the stable and tournament records to the engine's record layer, with the nested race
 * day type named through its enclosing struct.
 */
#include "api/records/TournamentRecords.h"

#include "engine/data/DescribeRecords.h"

using namespace Trovenna;
DESCRIBE_RECORDS(StableRecord, StableData, HorseInStableResponse,
                 TournamentStatusData::TournamentStatusTimeOpenData, TournamentStatusData,
                 TournamentStatusResponse, SpecialRaceEventHistoryRecord, SpecialRaceEventHistoryData,
                 SpecialRaceEventHistoryResponse, TournamentStatusDataRealTime)
