#include "ui/widgets/DateTimePicker.h"

#include "engine/World.h"

namespace Trovenna {

namespace {
QDateTime UtcNow() {
    return QDateTime::fromMSecsSinceEpoch(Device().time->UnixMilliseconds(), Qt::UTC);
}
}  // namespace

void DateTimePicker::OnCreated() {
    timePicker = Owner().Get<TimePicker>();
    datePicker.ShowMonthOf(UtcNow().toLocalTime().date());
}

QDateTime DateTimePicker::Selected(QTime time) const {
    const QDate day = datePicker.SelectedDate();
    return day.isValid() ? QDateTime(day, time) : UtcNow();
}

QDateTime DateTimePicker::SelectedDateTimeWithoutSecond() const {
    const QTime time = timePicker->Time();
    return Selected(QTime(time.hour(), time.minute()));
}

QDateTime DateTimePicker::SelectedDateTime() const {
    return Selected(timePicker->Time());
}

void DateTimePicker::SetSelectedDateTime(const QDateTime& moment) {
    const QDateTime shown = moment.isValid() ? moment : UtcNow().toLocalTime().date().startOfDay();
    datePicker.ShowMonthOf(shown.date());
    datePicker.SetSelectedDate(moment.date());
    timePicker->SetSelectedTime(shown);
}

}  // namespace Trovenna
