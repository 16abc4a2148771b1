/*
 * Lists the lending structs for description; the using directive lets the macro take their short
 * names.
 */
#include "api/records/LendingRecords.h"

#include "engine/data/DescribeRecords.h"

using namespace Trovenna;
DESCRIBE_RECORDS(PriceConfig, LendingRecord, LendingData, LendingResponse, LendingInfo, LendingDetailData,
                 LendingDetailResponse, ProfitRecord, LendingProfitData, LendingProfitRespone,
                 LendingTransactionData, LendingTransactionResponse, SpecialRaceTransactionData,
                 SpecialRaceTransactionResponse)
