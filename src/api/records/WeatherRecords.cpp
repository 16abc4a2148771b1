/*
 * Describes the weather record and its response to the engine's record layer.
 */
#include "api/records/WeatherRecords.h"

#include "engine/data/DescribeRecords.h"

using namespace Trovenna;
DESCRIBE_RECORDS(WeatherRecord, GetWeatherResponse)
