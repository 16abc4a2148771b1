/*
 * Switches the special-race window between its modes, tabs and views. ShowContent stores the
 * wanted mode and screen in GameApp, clears the page and, in the current mode, waits for m_state
 * before it shows tabs. Turning a tab on runs its DoOpen method, which goes through Open to hide
 * the other views and show its own. Views report back by signals, which lead to ShowContent again
 * or to the no-event or retry page.
 */
#include "farm/special/SpecialRaceMainContentView.h"

#include "kit/GameConstant.h"
#include "routes/SpecialRaceSignals.h"

namespace Trovenna {

SpecialRaceMainContentView::Tab::Tab(Control* content, const QString& name, SpecialRaceScreen screen,
                                     const QString& text)
    : Toggle(content, name), screen(screen) {
    label.SetText(text);
}

SpecialRaceMainContentView::SpecialRaceMainContentView(Component* window, const QString& name)
    : Control(window, name) {
    ListenToTabs();
    ListenToViews();
    Signals::Get<OnLoadTournamentStatusRealTime>().AddListener(
        this, &SpecialRaceMainContentView::LoadTournamentStatusRealTime);
    HideAllView();
}

void SpecialRaceMainContentView::ListenToTabs() {
    modes.SetOptions(QStringList{"CURRENT", "HISTORY"});
    modes.changed.AddListener(this, [this](int index) {
        // Forgets the place kept for a chosen past event, so that a change of mode starts at that
        // mode's own first screen.
        GameApp::Instance()->SpecialRaceSubTabData.reset();
        if (index == 0)
            ShowContent(SpecialRaceModeScreen::CURRENT, SpecialRaceScreen::STATUS);
        else
            ShowContent(SpecialRaceModeScreen::HISTORY, SpecialRaceScreen::FARM);
    });

    const std::pair<Tab&, void (SpecialRaceMainContentView::*)()> tabs[] = {
        {tabStatus, &SpecialRaceMainContentView::DoOpenstatusView},
        {tabFarm, &SpecialRaceMainContentView::DoOpenFarmView},
        {tabRace, &SpecialRaceMainContentView::DoOpenRaceView},
        {tabEvent, &SpecialRaceMainContentView::DoOpenEventView}};
    for (const auto& [tab, open] : tabs) {
        tab.SetGroup(&m_group);
        // A tab that goes off reports a change as well, and acting on that would open the view
        // being left. The method pointer is copied, as the array is gone when the player taps.
        tab.changed.AddListener(this, [this, open = open](bool isOn) {
            if (isOn) (this->*open)();
        });
    }
}

void SpecialRaceMainContentView::ListenToViews() {
    m_state.noTournament.AddListener(this, [this] {
        GameApp::Instance()->SpecialRaceScreen = SpecialRaceScreen::NONE;
        ShowNoEvent();
    });
    // The race view dispatches this as well, when the status of a past event cannot be read.
    m_state.unreadable.AddListener(this, [this] {
        HideAllView();
        btnRetry.SetShown(true);
    });
    btnRetry.clicked.AddListener(this, [this] {
        ShowContent(GameApp::Instance()->SpecialRaceModeScreen, GameApp::Instance()->SpecialRaceScreen);
    });
    info.opening.AddListener(this, [this] {
        // The position is stored even while the window is inactive; the page itself is drawn just
        // for an active one.
        GameApp& app = *GameApp::Instance();
        app.SpecialRaceSubTabData.reset();
        app.SpecialRaceModeScreen = SpecialRaceModeScreen::CURRENT;
        app.SpecialRaceScreen = SpecialRaceScreen::STATUS;
        if (Owner()->IsActive()) ShowContent(app.SpecialRaceModeScreen, app.SpecialRaceScreen);
    });
    events.eventChosen.AddListener(this, [this] {
        GameApp::Instance()->SpecialRaceSubTabData = {SpecialRaceScreen::FARM, SpecialRaceScreen::EVENT};
        ShowContent(SpecialRaceModeScreen::HISTORY, SpecialRaceScreen::FARM);
    });
    LockTabsWhilePaging(farm.list);
    LockTabsWhilePaging(events.list);
}

void SpecialRaceMainContentView::LockTabsWhilePaging(const PagedListBase& list) {
    connect(&list, &PagedListBase::stateChanged, &modes, [this, &list] {
        // Locks while the list asks for another page than the one it is at: at page 2, asking for
        // page 3 locks the tabs, and reloading page 2 does not.
        const bool isPaging = list.IsLoading() && list.query.Value("page").ToInt() != list.Page();
        modes.SetInteractable(!isPaging);
        for (Tab* tab : m_tabs) tab->SetInteractable(!isPaging);
    });
}

// The modes

void SpecialRaceMainContentView::ShowContent(SpecialRaceModeScreen mode, SpecialRaceScreen screen) {
    GameApp::Instance()->SpecialRaceModeScreen = mode;
    GameApp::Instance()->SpecialRaceScreen = screen;
    // The tabs go off without a signal here, so that the SetOn in OpenChosenTab is a real change
    // and runs the tab's DoOpen method, even for the tab that was on before.
    SetActiveTabStatusFarmRaceEvent(false, false, false, false);
    HideAllView();
    if (mode == SpecialRaceModeScreen::NONE) return;

    // Silent, because the listener on modes would call ShowContent again with the mode's default
    // screen.
    modes.SetValueSilently(SpecialRaceState::IsHistory() ? 1 : 0);
    if (SpecialRaceState::IsHistory()) return ShowHistory();
    objLoading.SetShown(true);
    m_state.Fetch({this, &SpecialRaceMainContentView::ShowCurrent},
                  {this, &SpecialRaceMainContentView::ShowNoEvent});
}

void SpecialRaceMainContentView::ShowCurrent() {
    objLoading.SetShown(false);
    // Without stages there is nothing to put under the tabs, so they stay hidden and the opening
    // time is shown instead.
    if (!m_state.HasStages())
        return info.Show(SpecialRaceEventInfoContentScreen::EVENTOPENIN,
                         m_state._tournamentStatusData.event_open_time);
    tabFarm.label.SetText(GameConstant::FARM);
    SetActiveTabStatusFarmRaceEvent(true, true, true, false);
    OpenChosenTab();
}

void SpecialRaceMainContentView::ShowHistory() {
    // Inside one past event the tabs are farm and race; outside it they are the old farm and the
    // list of events.
    const bool isInEvent = SpecialRaceState::IsPastEventOpen();
    tabFarm.label.SetText(isInEvent ? GameConstant::FARM : GameConstant::OLD_FARM);
    SetActiveTabStatusFarmRaceEvent(false, true, isInEvent, !isInEvent);
    OpenChosenTab();
}

void SpecialRaceMainContentView::ShowNoEvent() {
    SetActiveTabStatusFarmRaceEvent(false, false, false, false);
    HideAllView();
    info.Show(SpecialRaceEventInfoContentScreen::NOEVENT);
}

// The tabs

void SpecialRaceMainContentView::SetActiveTabStatusFarmRaceEvent(bool status, bool farm, bool race,
                                                                 bool event) {
    for (Tab* tab : m_tabs) tab->SetOnSilently(false);
    tabStatus.SetShown(status);
    tabFarm.SetShown(farm);
    tabRace.SetShown(race);
    tabEvent.SetShown(event);
}

void SpecialRaceMainContentView::OpenChosenTab() {
    // The races of all past events have no tab, but a race can lead back to them.
    const SpecialRaceScreen screen = GameApp::Instance()->SpecialRaceScreen;
    // A stored screen whose tab is hidden opens nothing, for example STATUS in the history mode.
    for (Tab* tab : m_tabs)
        if (tab->screen == screen && (tab->IsShown() || tab == &tabRace)) tab->SetOn(true);
}

void SpecialRaceMainContentView::HideAllView() {
    // Requests are dropped before the views close, so a late answer cannot fill the page that
    // follows. The filters are hidden too, so a view that wants them has to call Serve again.
    m_state.Drop();
    farm.Close();
    race.Close();
    events.Close();
    for (Control* part : std::initializer_list<Control*>{&status, &info, &filters, &objLoading, &btnRetry})
        part->SetShown(false);
}

void SpecialRaceMainContentView::Open(Control& view, SpecialRaceScreen screen) {
    HideAllView();
    view.SetShown(true);
    GameApp& app = *GameApp::Instance();
    app.SpecialRaceScreen = screen;
    if (app.SpecialRaceSubTabData) app.SpecialRaceSubTabData->_subSpecialRaceScreen = screen;
}

void SpecialRaceMainContentView::DoOpenstatusView() {
    Open(status, SpecialRaceScreen::STATUS);
    status.OpenCurrentStatusView();
}

void SpecialRaceMainContentView::DoOpenRaceView() {
    Open(race, SpecialRaceScreen::RACE);
    if (SpecialRaceState::IsHistory())
        race.OpenEventHistory();
    else
        race.OpenCurrentEvent();
}

void SpecialRaceMainContentView::DoOpenFarmView() {
    Open(farm, SpecialRaceScreen::FARM);
    if (SpecialRaceState::IsHistory())
        farm.OpenOldFarm();
    else
        farm.OpenCurrentFarm();
}

void SpecialRaceMainContentView::DoOpenEventView() {
    Open(events, SpecialRaceScreen::EVENT);
    events.OpenEventView();
}

void SpecialRaceMainContentView::LoadTournamentStatusRealTime(const TournamentStatusDataRealTime& push) {
    if (SpecialRaceState::IsHistory()) return;
    // Open leaves one view showing at a time, so one branch takes the push. With the info page up,
    // PENDING starts over with a fetch, while END is passed on to m_state.
    if (race.IsShown())
        race.OnLoadTournamentStatusRealTime(push);
    else if (farm.IsShown())
        farm.OnLoadTournamentStatusRealTime(push);
    else if (status.IsShown())
        status.OnLoadTournamentStatusRealTime(push);
    else if (info.IsShown() && push.status == "PENDING")
        ShowContent(SpecialRaceModeScreen::CURRENT, SpecialRaceScreen::STATUS);
    else if (info.IsShown() && push.status == "END")
        m_state.Follow(push);
}

}  // namespace Trovenna
