/*
 * Names the guild records to DESCRIBE_RECORDS and reads roles from their text.
 */
#include "api/records/GuildRecords.h"

#include "engine/data/DescribeRecords.h"
#include "engine/data/EnumNames.h"

namespace Trovenna {

// Works from the text on each call and stores nothing, so a change to role_in_guild shows at once.
GuildRole GuildRecord::Role() const {
    return engine::EnumFromName<GuildRole>(role_in_guild);
}

GuildRole GuildMemberRecord::Role() const {
    return engine::EnumFromName<GuildRole>(role);
}

}  // namespace Trovenna

using namespace Trovenna;
// The list matches the structs of the header one for one; HorseDetailData, used there as a field,
// is listed in HorseRecords.cpp.
DESCRIBE_RECORDS(GuildPolicy, MasterGuildLevel, GuildRecord, GuildListData, GuildListResponse,
                 GuildInformationResponse, CreateGuildResponse, GuildMasterData, GuildMasterResponse,
                 IncomeData, GuildMemberRecord, GuildMemberData, GuildMemberResponse,
                 GuildMemberDetailResponse, GuildRankingData, HorseRecord, GuildFarmMyHorseRecord,
                 GuildFarmMyHorseData, GuildFarmMyHorseResponse, GuildInfo, GuildHorseDetailData,
                 GuildHorseDetailResponse, GuildHorseBlacklistRecord, GuildHorseBlacklistData,
                 GuildHorseBlacklistResponse, GuildUpgradingInfo, GuildUpgradingData, GuildUpgradingResponse)
