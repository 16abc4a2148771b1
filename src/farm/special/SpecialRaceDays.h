#pragma once

#include "api/records/TournamentRecords.h"
#include "engine/controls/Text.h"
#include "engine/controls/Toggle.h"

namespace Trovenna {
using namespace engine;

/// The tabs of a tournament's two race days.
class SpecialRaceDays : public Control {
public:
    SpecialRaceDays(Control* view, const QString& name);

    Signal<QString> chosen;  ///< by the player: the day's order

    /// Chooses the first day that has races, and gives its order. One day alone needs no tabs.
    QString UpdateDayUI(const QList<TournamentStatusData::TournamentStatusTimeOpenData>& days);

private:
    struct Tab : Toggle {
        using Toggle::Toggle;

        Text txtLabel{this, "txtLabel"};
        Text txtTotalRace{this, "txtTotalRace"};
        TournamentStatusData::TournamentStatusTimeOpenData day;
    };

    void ShowTabs();

    ToggleGroup m_group;
    Tab tgDay1{this, "tgDay1"};
    Tab tgDay2{this, "tgDay2"};
};

}  // namespace Trovenna
