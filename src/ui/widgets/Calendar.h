#pragma once

#include <QDate>

#include "engine/controls/Selectable.h"

namespace Trovenna {
using namespace engine;

/// A month to choose a day from. None may be chosen.
class Calendar : public Selectable {
    Q_OBJECT
    Q_PROPERTY(int selectedDay READ SelectedDay NOTIFY changedForView)
    Q_PROPERTY(int year READ Year NOTIFY changedForView)
    Q_PROPERTY(int month READ Month NOTIFY changedForView)

public:
    using Selectable::Selectable;

    QDate SelectedDate() const { return m_selected; }  ///< invalid when none is chosen
    void SetSelectedDate(QDate date);                  ///< and shows its month

    int Year() const { return m_month.year(); }
    int Month() const { return m_month.month(); }
    int SelectedDay() const {
        return m_selected.month() == Month() && m_selected.year() == Year() ? m_selected.day() : 0;
    }
    void ShowMonthOf(QDate date);

    // What the player does.
    Q_INVOKABLE void Choose(int year, int month, int day);
    Q_INVOKABLE void Turn(int months);  ///< to a later or an earlier month

Q_SIGNALS:
    void changedForView();

private:
    QDate m_selected;
    QDate m_month{2000, 1, 1};
};

}  // namespace Trovenna
