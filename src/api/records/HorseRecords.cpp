/*
 * Names the horse records to DESCRIBE_RECORDS, and gives a horse its short name and the items it
 * wore in a race.
 */
#include "api/records/HorseRecords.h"

#include "api/records/RaceHorseRecords.h"
#include "base/StringUtils.h"
#include "engine/data/DescribeRecords.h"

namespace Trovenna {

// Passes 20 as the limit on each call; the name field itself stays whole.
QString HorseDetailData::Name() const {
    return StringUtils::GetStringName(name, 20);
}

void HorseDetailData::SetWeaponEquipped(const HorseItemEquippedData& equipped) {
    // Without this, a second call would add to the old items; with no items in equipped, the horse
    // ends up with none.
    weapon_items_equipped.clear();
    for (const HorseWeaponItemRecord& item : equipped.horseWeaponItems) {
        // The reference is valid only until the list grows again, so it is filled within the same
        // pass.
        WeaponData& weapon = weapon_items_equipped.emplaceBack();
        weapon.active = item.active;
        weapon.body_part = item.bodyPart;
        weapon.description = item.description;
        weapon.id = item.id;
        weapon.name = item.name;
        weapon.img = item.img;
        weapon.item_token = item.itemToken;
        weapon.model_name = item.modelName;
    }
}

}  // namespace Trovenna

using namespace Trovenna;
DESCRIBE_RECORDS(Level, HorseStats, HorseAbility, HorseSkill, RunType, HorseSubData, HorseDetailData,
                 HorseDetailResponse, HorseDetailListData, HorseDetailListDataResponse, PointUpdate, StatInfo,
                 StatType, horseStat, HorseFeeDetail, HorseFeeResponse, ResetHorseStatsPointFeeDetail,
                 ResetHorseStatsPointFee, ResetHorseStatsPointFeeResponse, UserLeaderBoard, UserPeriodData,
                 UserLeaderBoardResponse, UserRankResponse, HorseLeaderBoard, HorsePeriodData,
                 HorseLeaderBoardResponse)
