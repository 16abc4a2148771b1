#pragma once

#include "base/StringUtils.h"
#include "kit/Texts.h"
#include "kit/horse/HorseCard.h"

namespace Trovenna {

/// Fills a card from a row of a lending or tournament list. `horse` brings what these two name differently.
template <class Record>
void ShowFarmHorse(HorseCard& card, const Record& record, HorseDetailData horse) {
    horse.name = StringUtils::GetStringName(record.horse_name, 27);
    horse.gender = record.horse_gender;
    horse.region = record.region;
    horse.racing_class = record.racing_class;
    horse.avatar = record.avatar;
    horse.run_type_code = record.run_type_code;
    horse.characteristic = record.characteristic;
    horse.hair_color = record.hair_color;
    horse.weapon_items_equipped = record.weapon_items_equipped;
    horse.equipped_boost_item = record.equipped_boost_item;
    horse.is_new_record = record.is_new_record;
    card.Init(horse);

    const Career& career = record.career;
    card.txtCareer.SetText(Texts::Career(career, "#e8a106"));
    card.txtWinRate.SetText(Texts::Rates(career.first_count, career.win_count, career.total_number_of_races));
}

}  // namespace Trovenna
