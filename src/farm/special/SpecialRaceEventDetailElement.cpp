#include "farm/special/SpecialRaceEventDetailElement.h"

#include "api/records/TournamentRecords.h"
#include "base/DateTimeUtils.h"

namespace Trovenna {

void SpecialRaceEventDetailElement::OnCreated() {
    btnClick.clicked.AddListener(this, [this] { Clicked(); });
}

void SpecialRaceEventDetailElement::UpdateContent(const std::shared_ptr<SpecialRaceEventListItemData>& item) {
    const SpecialRaceEventHistoryRecord& event = *item->Record;
    txtNo.SetText(QString::number(item->ID));
    txtTotalHorse.SetText(QString::number(event.total_horse));
    txtSelectedHorse.SetText(QString::number(event.total_horse_in_race));
    txtTotalRace.SetText(QString::number(event.total_race));
    // These times come in seconds.
    txtEventOpen.SetText(DateTimeUtils::GetDateTimeNoSecond(event.event_open_time.Milliseconds()));
    txtEventEnd.SetText(DateTimeUtils::GetDateTimeNoSecond(event.event_end_time.Milliseconds()));
}

}  // namespace Trovenna
