/*
 * Describes the fields of the playback records for reading and writing them.
 */
#include "race/playback/RaceData.h"

#include "engine/data/DescribeRecords.h"

using namespace Trovenna;
DESCRIBE_RECORDS(HorseRaceStep, RaceStep, RaceData)
