#include "farm/special/HorseInPoolElement.h"

#include "base/DateTimeUtils.h"
#include "base/StringUtils.h"
#include "farm/special/SpecialRaceState.h"
#include "kit/Texts.h"

namespace Trovenna {

void HorseInPoolElement::OnCreated() {
    card.button.clicked.AddListener(this, [this] { Clicked(); });
}

void HorseInPoolElement::Init(const StableRecord& record) {
    HorseDetailData horse;
    horse.name = StringUtils::GetStringName(record.horse_name, 27);
    horse.gender = record.horse_gender;
    horse.region = record.region;
    horse.racing_class = record.racing_class;
    horse.avatar = record.avatar;
    horse.run_type_code = record.run_type_code;
    horse.characteristic = record.characteristic;
    horse.hair_color = record.hair_color;
    horse.bloodline = record.bloodline;
    horse.weapon_items_equipped = record.weapon_items_equipped;
    horse.equipped_boost_item = record.equipped_boost_item;
    horse.is_new_record = record.is_new_record;
    card.Init(horse);

    const Career& career = record.career;
    card.txtCareer.SetText(Texts::Career(career, "#e8a106"));
    card.txtWinRate.SetText(Texts::Rates(career.first_count, career.win_count, career.total_number_of_races));
    card.txtStatus.SetText(RichText::Escape(RaceLabel(record)));
    txtTimeAtToFarm.SetText(DateTimeUtils::GetDate(record.in_stable_date));
}

QString HorseInPoolElement::RaceLabel(const StableRecord& record) {
    if (!SpecialRaceState::IsHistory()) return record.race_no;
    if (!SpecialRaceState::IsPastEventOpen() || record.race_no.contains("NONE")) return {};
    return DateTimeUtils::GetDateOfWeekShortString(record.race_start_time) + ' ' + record.race_no;
}

}  // namespace Trovenna
