/*
 * Draws the race tab from the status in m_state, which other views share. Opening the current
 * event fetches that status, later pushes move it on, and both end in UpdateUI, which hides the
 * panels and shows the one for the stage. A past event has no stages to pass, so its fetched
 * status goes to ShowRaces directly.
 */
#include "farm/special/SpecialRaceRaceView.h"

#include "api/MainMenuApiHelper.h"
#include "farm/special/SpecialRaceEventDetailElement.h"
#include "farm/special/SpecialRaceSelectHorseWindow.h"

namespace Trovenna {

SpecialRaceRaceView::SpecialRaceRaceView(Control* content, const QString& name, SpecialRaceState& state,
                                         SpecialRaceFilters& filters)
    : Control(content, name), m_state(state), m_filters(filters) {
    list.NarrowedBy(filters.inputSearch, filters.myHorse);
    btnRegisterYourHorse.clicked.AddListener(this,
                                             [this] { SpecialRaceSelectHorseWindow::OpenToAdd(m_horses); });
    days.chosen.AddListener(this, [this](const QString& dayOrder) {
        list.Filter("dayOrder", dayOrder, list.query.Value("page").ToInt());
    });
}

void SpecialRaceRaceView::OpenCurrentEvent() {
    objLoading.SetShown(true);
    m_state.Fetch({this, &SpecialRaceRaceView::UpdateUI});
}

void SpecialRaceRaceView::OpenEventHistory() {
    if (!SpecialRaceState::IsPastEventOpen()) return ShowRaces({});
    objLoading.SetShown(true);
    const auto show = [this](const TournamentStatusData& event) { ShowRaces(event); };
    // Goes out through the signal of m_state, whose listener in the main view shows the retry
    // button.
    const auto fail = [this] { m_state.unreadable.Dispatch(); };
    MainMenuApiHelper::GetOldTournamentStatus(SpecialRaceEventDetailElement::CurrentEventId,
                                              m_pastEvent.Into(Reading::Quiet, show, fail));
}

void SpecialRaceRaceView::Close() {
    SetShown(false);
    HidePanels();
    // A late answer would otherwise show races in a closed view. The fetches of m_state are
    // dropped by HideAllView, not here.
    m_pastEvent.Drop();
    m_horses.Drop();
}

void SpecialRaceRaceView::OnLoadTournamentStatusRealTime(const TournamentStatusDataRealTime& push) {
    // A push that m_state does not take changes nothing on the page.
    if (!m_state.Follow(push)) return;
    // The race days are known only from now on.
    if (m_state._tournamentStatus == TournamentStatus::SCHEDULE_PUBLIC)
        return m_state.Fetch({this, &SpecialRaceRaceView::UpdateUI});
    UpdateUI();
}

void SpecialRaceRaceView::HidePanels() {
    for (Control* panel :
         std::initializer_list<Control*>{&objLoading, &txtOpenIn, &txtRacePublicIn, &days, &m_filters})
        panel->SetShown(false);
    // Hidden countdowns are stopped too, so that none reaches zero and changes the status unseen.
    txtOpenIn.Stop();
    txtRacePublicIn.Stop();
    list.Close();
}

void SpecialRaceRaceView::UpdateUI() {
    objLoading.SetShown(false);
    if (!m_state.HasStages()) return;

    HidePanels();
    const TournamentStatusData& event = m_state._tournamentStatusData;
    if (m_state._tournamentStatus == TournamentStatus::POOL_OPEN) {
        // The state is shared, so at zero its other users read SELECTION_HORSE as well, without
        // waiting for a push.
        const auto lock = [this] { m_state._tournamentStatus = TournamentStatus::SELECTION_HORSE; };
        txtOpenIn.SetShown(true);
        txtOpenIn.Until(event.lock_farm_time, {"FARM CLOSED AT\n", {this, lock}, Countdown::Device});
    } else if (m_state._tournamentStatus == TournamentStatus::SELECTION_HORSE) {
        txtRacePublicIn.SetShown(true);
        txtRacePublicIn.Until(event.public_event_time, {"RACE PUBLIC IN\n", {}, Countdown::Device});
    } else {
        ShowRaces(event);
    }
}

void SpecialRaceRaceView::ShowRaces(const TournamentStatusData& event) {
    objLoading.SetShown(false);
    // Serve blanks the filters and Open starts a query without search or myHorse, so the two agree
    // from the start.
    m_filters.Serve(list, {this, [this](const QString& text) { list.Filter("search", text); }});
    list.Open(days.UpdateDayUI(event.time_open));
}

}  // namespace Trovenna
