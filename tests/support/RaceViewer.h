#pragma once

#include <map>

#include "core/GameServerTime.h"
#include "race/horse/BaseHorseController.h"
#include "race/scene/GameController.h"
#include "race/ui/intro/TimeCountDownPanel.h"
#include "race/ui/ranking/HorseInfoIngamePanel.h"
#include "race/ui/ranking/MainGamePanel.h"
#include "race/ui/waiting/ErrorLoadingPanel.h"
#include "race/ui/waiting/InGameErrorPopup.h"
#include "support/Player.h"

namespace Trovenna {

/// What somebody who watches a race can see of it.
struct RaceViewer {
    static GameController& Race() { return *GameController::Instance(); }
    static float Leader() { return Race().GetHorseMaxPosition().z(); }
    /// Seconds since the gates opened, by the server's clock.
    static double RaceTime() {
        return double(GameServerTime::Instance()->Milliseconds() - Race().StartTime()) / 1000;
    }

    /// A panel that is on the screen.
    template <class Panel>
    static Panel* Seen() {
        return World::Current().FindActive<Panel>();
    }
    static bool Shows(const QString& name) {
        for (Component* component : World::Current().FindAll<Component>())
            for (Control* control : component->Controls())
                if (control->Name() == name && component->IsActive() && !control->IsHidden()) return true;
        return false;
    }
    static bool IsBusy() { return Seen<ErrorLoadingPanel>(); }
    static QString Error() {
        if (const auto* popup = Seen<InGameErrorPopup>())
            for (Control* control : popup->Controls())
                if (const auto* text = dynamic_cast<Text*>(control)) return text->GetText();
        return {};
    }
    static bool HasStarted() { return Seen<MainGamePanel>(); }

    /// The number of the count before the start; -1 while there is none.
    static int Count() {
        const auto* panel = Seen<TimeCountDownPanel>();
        return panel ? int(panel->animator.GetNumber("Time")) : -1;
    }

    /// The rows of the leaderboard that are in sight, once horses have finished from the top down.
    static std::vector<HorseInfoIngamePanel*> Board() {
        std::vector<HorseInfoIngamePanel*> rows;
        for (HorseInfoIngamePanel* row : Seen<MainGamePanel>()->infosPanel.All())
            if (row->IsActive()) rows.push_back(row);
        return rows;
    }
    static QList<int> GatesOnTheBoard() {
        QList<int> gates;
        for (const HorseInfoIngamePanel* row : Board()) gates << row->GateIndex();
        return gates;
    }
};

}  // namespace Trovenna
