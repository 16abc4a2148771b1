#include "api/records/RaceHorseRecords.h"

#include "engine/data/DescribeRecords.h"

using namespace Trovenna;
DESCRIBE_RECORDS(HorseStep, MasterEffect, HorseWeaponEffect, HorseWeaponItemRecord, HorseSetItem,
                 HorseBoostEffect, HorseBoostItemRecord, HorseItemEquippedData, HorseOwer, HorseCareer,
                 HorseAbilities, HorseStatIngame, RaceHorseData, RaceResData)
