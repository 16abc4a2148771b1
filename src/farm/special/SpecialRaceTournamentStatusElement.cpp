/*
 * Fills one stage of the timeline: the label is set once on construction, the light and the time
 * on each Init with a record.
 */
#include "farm/special/SpecialRaceTournamentStatusElement.h"

#include "base/DateTimeUtils.h"

namespace Trovenna {

SpecialRaceTournamentStatusElement::SpecialRaceTournamentStatusElement(Control* timeline, const QString& name,
                                                                       TournamentStatus stage,
                                                                       const QString& textDisplay)
    : Control(timeline, name), id(stage) {
    txtTournamentStatusName.SetText(textDisplay);
}

// The status decides only the light. The time is looked up by the element's own id, so a stage not
// yet reached still shows when it is due.
void SpecialRaceTournamentStatusElement::Init(TournamentStatus status, const TournamentStatusData& record) {
    Init(status);
    txtTournamentStatusTime.SetText(
        DateTimeUtils::GetDateTimeNoSecond(GetTournamentTimeByStatus(record, id)));
}

qint64 SpecialRaceTournamentStatusElement::GetTournamentTimeByStatus(const TournamentStatusData& record,
                                                                     TournamentStatus status) {
    switch (status) {
        case TournamentStatus::END:
        case TournamentStatus::ALL:
            // The timeline's last element has the id ALL, so it shows the end of the event.
            return record.event_end_time;
        case TournamentStatus::POOL_OPEN:
            return record.event_open_time;
        case TournamentStatus::SELECTION_HORSE:
            return record.lock_farm_time;
        case TournamentStatus::SCHEDULE_PUBLIC:
            return record.public_event_time;
        default:
            // NONE and PENDING end up here.
            return -1;
    }
}

}  // namespace Trovenna
