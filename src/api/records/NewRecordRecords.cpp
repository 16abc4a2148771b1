/*
 * Lists the new-record structs for description, under short names that the using directive
 * resolves.
 */
#include "api/records/NewRecordRecords.h"

#include "engine/data/DescribeRecords.h"

using namespace Trovenna;
DESCRIBE_RECORDS(NewRecordDetailInfo, HorseNewRecordInfo, ListHorseNewRecordsInfo, HorseNewRecordResponse,
                 NewRecordHolderInfo, HorseNewRecordHolderInfo, HorseNewRecordHolderResponse)
