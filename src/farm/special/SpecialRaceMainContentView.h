/*
 * Holds the special-race page together: two modes, four tabs and the views under them. ShowContent
 * is the way in; it picks the tabs, and a tab turned on opens its view. The status, farm and race
 * views share one m_state by reference. Farm and race also share one set of filters, which serves
 * a single list at a time, so one of the two has to close before the other opens.
 */
#pragma once

#include "core/GameApp.h"
#include "farm/special/SpecialRaceEventInfoContentView.h"
#include "farm/special/SpecialRaceEventView.h"
#include "farm/special/SpecialRaceFarmView.h"
#include "farm/special/SpecialRaceRaceView.h"
#include "farm/special/SpecialRaceStatusView.h"

namespace Trovenna {

/// The tabs of the special-race window, and which of its views stands under them.
class SpecialRaceMainContentView : public Control {
public:
    SpecialRaceMainContentView(Component* window, const QString& name);

    /// Takes the player there.
    void ShowContent(SpecialRaceModeScreen mode, SpecialRaceScreen screen);
    /// What has been asked for them changes nothing any more.
    void HideAllView();

    // These change the view but not which tab is lit; ShowContent does both.
    void DoOpenstatusView();
    void DoOpenRaceView();
    void DoOpenFarmView();
    void DoOpenEventView();

    // A hidden page wants no more answers; ShowContent has to be called to fill it again.
    void OnScreenHidden() override { HideAllView(); }

private:
    struct Tab : Toggle {
        Tab(Control* content, const QString& name, SpecialRaceScreen screen, const QString& text);

        SpecialRaceScreen screen;
        Text label{this, "label", Optional};
    };

    void ListenToTabs();
    void ListenToViews();
    void SetActiveTabStatusFarmRaceEvent(bool status, bool farm, bool race, bool event);
    void LockTabsWhilePaging(const PagedListBase& list);
    void ShowCurrent();
    void ShowHistory();
    void OpenChosenTab();
    void Open(Control& view, SpecialRaceScreen screen);
    void ShowNoEvent();
    void LoadTournamentStatusRealTime(const TournamentStatusDataRealTime& push);

    // Stands above the views that refer to it, as members are built from the top and destroyed
    // from the bottom.
    SpecialRaceState m_state;

    DropDown modes{this, "modes"};
    ToggleGroup m_group;
    Tab tabStatus{this, "tabStatus", SpecialRaceScreen::STATUS, "STATUS"};
    Tab tabFarm{this, "tabFarm", SpecialRaceScreen::FARM, "FARM"};
    Tab tabRace{this, "tabRace", SpecialRaceScreen::RACE, "RACE"};
    Tab tabEvent{this, "tabEvent", SpecialRaceScreen::EVENT, "EVENT"};
    const std::array<Tab*, 4> m_tabs{&tabStatus, &tabFarm, &tabRace, &tabEvent};
    // Has to be built before race, whose constructor already reads inputSearch and myHorse from
    // it.
    SpecialRaceFilters filters{this, "filters"};

    SpecialRaceStatusView status{this, "status", m_state};
    SpecialRaceFarmView farm{this, "farm", m_state, filters};
    SpecialRaceRaceView race{this, "race", m_state, filters};
    SpecialRaceEventView events{this, "events"};
    SpecialRaceEventInfoContentView info{this, "info"};
    Control objLoading{this, "objLoading"};
    Button btnRetry{this, "btnRetry"};  ///< in place of a view whose tournament could not be read
};

}  // namespace Trovenna
