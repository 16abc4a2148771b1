/*
 * Joins the day of a calendar and the time of a time picker into one local moment, and falls back
 * to the current UTC time while no day is chosen.
 */
#include "ui/widgets/DateTimePicker.h"

#include "engine/World.h"

namespace Trovenna {

namespace {
QDateTime UtcNow() {
    return QDateTime::fromMSecsSinceEpoch(Device().time->UnixMilliseconds(), Qt::UTC);
}

/// Some moments don't exist on the day when summer time begins. Then it is the first one after them.
QDateTime FirstFrom(QDate day, QTime time) {
    // The reading counts in UTC, which has no gaps, and is tried as local time minute by minute.
    // Where 02:00 to 03:00 is skipped, 02:30 becomes 03:00.
    QDateTime moment(day, time);
    for (QDateTime reading(day, time, Qt::UTC); !moment.isValid(); reading = reading.addSecs(60))
        moment = QDateTime(reading.date(), reading.time());
    return moment;
}
}  // namespace

void DateTimePicker::OnCreated() {
    // The other methods use timePicker unchecked, so this must run before them.
    timePicker = Owner().Get<TimePicker>();
    datePicker.ShowMonthOf(UtcNow().toLocalTime().date());
}

QDateTime DateTimePicker::Selected(QTime time) const {
    const QDate day = datePicker.SelectedDate();
    return day.isValid() ? FirstFrom(day, time) : UtcNow();
}

QDateTime DateTimePicker::SelectedDateTimeWithoutSecond() const {
    const QTime time = timePicker->Time();
    return Selected(QTime(time.hour(), time.minute()));
}

QDateTime DateTimePicker::SelectedDateTime() const {
    return Selected(timePicker->Time());
}

void DateTimePicker::SetSelectedDateTime(const QDateTime& moment) {
    // An invalid moment shows the current month and the start of today.
    const QDateTime shown = moment.isValid() ? moment : UtcNow().toLocalTime().date().startOfDay();
    datePicker.ShowMonthOf(shown.date());
    // Takes the date of the original moment, so an invalid one clears the choice. The month set
    // just before then stays.
    datePicker.SetSelectedDate(moment.date());
    timePicker->SetSelectedTime(shown);
}

}  // namespace Trovenna
