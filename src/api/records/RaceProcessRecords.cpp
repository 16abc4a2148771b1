/*
 * Lists the structs of a running race and its prizes.
 */
#include "api/records/RaceProcessRecords.h"

#include "engine/data/DescribeRecords.h"

using namespace Trovenna;
DESCRIBE_RECORDS(RaceProcessData, RaceProcess, RaceIngamePrize, RacePrizeRes)
