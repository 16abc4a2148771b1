/*
 * Fills the three lists once, then turns their chosen indexes into a time of today, or a given
 * time into indexes, dropping its date.
 */
#include "ui/widgets/TimePicker.h"

#include "engine/World.h"
#include "engine/data/NumberText.h"

namespace Trovenna {

namespace {

QDateTime LocalNow() {
    return QDateTime::fromMSecsSinceEpoch(Device().time->UnixMilliseconds());
}

QString HourText(int hour, bool is24Hour) {
    if (is24Hour) return TwoDigits(hour);
    // Hours 0 and 12 leave no remainder yet read 12: 0 gives "12 am", 12 gives "12 pm", 15 gives
    // "3 pm".
    return QString::number(hour % 12 ? hour % 12 : 12) + (hour < 12 ? " am" : " pm");
}

}  // namespace

void TimePicker::OnCreated() {
    QStringList hours, sixtieths;
    // is24Hour is read here alone, so it has to be set before; a later change leaves the texts as
    // they are.
    for (int hour = 0; hour < 24; ++hour) hours << HourText(hour, is24Hour);
    for (int i = 0; i < 60; ++i) sixtieths << TwoDigits(i);
    HourPicker.SetOptions(hours);
    MinutePicker.SetOptions(sixtieths);
    SecondPicker.SetOptions(sixtieths);
}

QDateTime TimePicker::SelectedTime() const {
    return QDateTime(LocalNow().date(), Time());
}

void TimePicker::SetSelectedTime(int hour, int minute, int second) {
    HourPicker.SetValue(hour);
    MinutePicker.SetValue(minute);
    SecondPicker.SetValue(second);
}

void TimePicker::SetSelectedTime(const QDateTime& time) {
    SetSelectedTime(time.time().hour(), time.time().minute(), time.time().second());
}

void TimePicker::Now_onClick() {
    SetSelectedTime(LocalNow());
}

}  // namespace Trovenna
