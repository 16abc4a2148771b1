/*
 * Names the records that other families build on to DESCRIBE_RECORDS.
 */
#include "api/records/CommonRecords.h"

#include "engine/data/DescribeRecords.h"

using namespace Trovenna;
DESCRIBE_RECORDS(MessageResponse, ErrorResponse, User, Owner, Guild, GuildCreateRaceDescriptionInfo,
                 HorseBloodLine, Career, Msp)
