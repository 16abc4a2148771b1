/*
 * Keeps the chosen day apart from the shown month, so turning to another month leaves the choice
 * alone.
 */
#include "ui/widgets/Calendar.h"

namespace Trovenna {

void Calendar::SetSelectedDate(QDate date) {
    m_selected = date;
    ShowMonthOf(date);
}

void Calendar::ShowMonthOf(QDate date) {
    // An invalid date clears the choice but leaves the month that is shown.
    if (date.isValid()) m_month = QDate(date.year(), date.month(), 1);
    Q_EMIT changedForView();
}

void Calendar::Choose(int year, int month, int day) {
    if (BeginUse()) SetSelectedDate(QDate(year, month, day));
}

void Calendar::Turn(int months) {
    if (BeginUse()) ShowMonthOf(m_month.addMonths(months));
}

}  // namespace Trovenna
