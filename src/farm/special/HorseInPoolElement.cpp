#include "farm/special/HorseInPoolElement.h"

#include "base/DateTimeUtils.h"
#include "farm/FarmHorseCard.h"
#include "farm/special/SpecialRaceState.h"

namespace Trovenna {

void HorseInPoolElement::OnCreated() {
    card.button.clicked.AddListener(this, [this] { Clicked(); });
}

void HorseInPoolElement::Init(const StableRecord& record) {
    HorseDetailData horse;
    horse.bloodline = record.bloodline;
    ShowFarmHorse(card, record, horse);
    card.txtStatus.SetText(RichText::Escape(RaceLabel(record)));
    txtTimeAtToFarm.SetText(DateTimeUtils::GetDate(record.in_stable_date));
}

QString HorseInPoolElement::RaceLabel(const StableRecord& record) {
    if (!SpecialRaceState::IsHistory()) return record.race_no;
    if (!SpecialRaceState::IsPastEventOpen() || record.race_no.contains("NONE")) return {};
    return DateTimeUtils::GetDateOfWeekShortString(record.race_start_time) + ' ' + record.race_no;
}

}  // namespace Trovenna
