#pragma once

#include "hub/lists/RaceStatusElement.h"
#include "kit/race/RaceFetches.h"

namespace Trovenna {

/// The races that run or are about to, side by side on the home panel. The server's pushes keep them current.
class NextRaceStrip : public Control {
public:
    NextRaceStrip(Component* home, const QString& name);

    void Fill(const QList<Record>& next);
    void Reload();
    /// Reloads if a push may have been missed: while the panel was hidden, or the connection down.
    void CatchUp();
    bool IsRaceStatusExit(int raceId) const { return Find(raceId) != nullptr; }

private:
    using Races = List<RaceStatusElement>::Items;

    void LoadRealTime(const RaceStatusDetail& push);
    void ChangeStatus(Record& row, const QString& status);
    void Take(const RaceDetailData& race);
    void Remove(int raceId);
    static void TellCancellation(const RaceDetailData& race);
    static void TellAdminsCancellation(const RaceDetailData& race);

    Record* Find(int raceId) const;
    void SetRaces(Races next, ListChange change = {});
    void ShowArrows();

    List<RaceStatusElement> races{this, "races", {.cellSize = 404, .spacing = 16, .horizontal = true}};
    Button m_btnPre{this, "m_btnPre"};
    Button m_btnNex{this, "m_btnNex"};
    Text txtFirstRace{this, "txtFirstRace"};  ///< announced where the broadcast has no picture

    Reading m_reload{this};
    RaceFetches m_fetches{this};
    bool m_hasMissedNews = false;
};

}  // namespace Trovenna
