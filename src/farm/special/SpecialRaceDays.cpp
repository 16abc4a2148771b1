#include "farm/special/SpecialRaceDays.h"

#include "base/DateTimeUtils.h"
#include "kit/Texts.h"

namespace Trovenna {

SpecialRaceDays::SpecialRaceDays(Control* view, const QString& name) : Control(view, name) {
    for (Tab* tab : {&tgDay1, &tgDay2}) {
        tab->SetGroup(&m_group);
        tab->changed.AddListener(this, [this, tab](bool isOn) {
            if (!isOn) return;
            ShowTabs();
            chosen.Dispatch(tab == &tgDay1 ? tab->day.day_order.toUpper() : tab->day.day_order);
        });
    }
}

QString SpecialRaceDays::UpdateDayUI(const QList<TournamentStatusData::TournamentStatusTimeOpenData>& days) {
    tgDay1.day = days.value(0);
    tgDay2.day = days.value(1);
    const bool hasTwo = days.size() >= 2;
    Tab& first = hasTwo && tgDay1.day.total_race < 1 ? tgDay2 : tgDay1;
    first.SetOnSilently(true);
    SetShown(hasTwo && first.day.total_race > 0);
    ShowTabs();
    return first.day.day_order;
}

void SpecialRaceDays::ShowTabs() {
    for (Tab* tab : {&tgDay1, &tgDay2}) {
        const int races = tab->day.total_race;
        const QString weekday = DateTimeUtils::GetDateOfWeekShortString(tab->day.race_start_time);
        tab->SetInteractable(races != 0);
        tab->txtLabel.SetText(races != 0 ? Texts::Coloured(weekday, tab->IsOn() ? "#DF275C" : "white")
                                         : QString());
        tab->txtTotalRace.SetText(races != 0 ? QString("%1 %2").arg(races).arg(races > 1 ? "RACES" : "RACE")
                                             : QString());
    }
}

}  // namespace Trovenna
