#include "farm/special/SpecialRaceFarmView.h"

#include "api/MainMenuApiHelper.h"
#include "farm/special/SpecialRaceEventDetailElement.h"
#include "farm/special/SpecialRaceHorseDetailWindow.h"
#include "farm/special/SpecialRaceSelectHorseWindow.h"

namespace Trovenna {

SpecialRaceFarmView::SpecialRaceFarmView(Control* content, const QString& name, SpecialRaceState& state,
                                         SpecialRaceFilters& filters)
    : Control(content, name), m_state(state), m_filters(filters) {
    list.NarrowedBy(filters.inputSearch, filters.myHorse);
    btnAdd.clicked.AddListener(this, [this] { SpecialRaceSelectHorseWindow::OpenToAdd(m_opening); });
    btnWithdraw.clicked.AddListener(this,
                                    [this] { SpecialRaceSelectHorseWindow::OpenToWithdraw(m_opening); });

    sortHorse.SetOptions(QStringList{"Newest first", "Oldest first", "Name A to Z", "Name Z to A"});
    sortHorse.changed.AddListener(this, [this](int index) {
        static const QStringList sorts{"in_stable_date-desc", "in_stable_date-asc", "horse_name-asc",
                                       "horse_name-desc"};
        list.Filter("sort", sorts.value(index), list.Page());
    });

    list.From([this](const ParameterTable& query,
                     const CallbackFor<HorseInStableResponse>& answer) { Send(query, answer); },
              [this](const StableRecord& horse, int) {
                  return std::make_shared<SpecialRaceItemData>(SpecialRaceScreen::FARM,
                                                               m_state._tournamentStatus,
                                                               std::make_shared<StableRecord>(horse));
              });
    list.loaded.AddListener(this, &SpecialRaceFarmView::ShowTotal);
    list.WhenTapped([this](const auto& item) { ViewHorseDetail(*item); });
}

void SpecialRaceFarmView::OpenCurrentFarm() {
    Begin();
    objLoading.SetShown(true);
    m_state.Fetch({this, &SpecialRaceFarmView::OnGetTournamentStatus});
}

void SpecialRaceFarmView::OpenOldFarm() {
    Begin();
    btnWithdraw.SetInteractable(true);
    ListHorses();
}

void SpecialRaceFarmView::Close() {
    SetShown(false);
    list.Clear();
    m_opening.Drop();
}

void SpecialRaceFarmView::OnLoadTournamentStatusRealTime(const TournamentStatusDataRealTime& push) {
    if (push.status == "END") m_state.Follow(push);
}

/// Nothing can be used before it is known what is listed.
void SpecialRaceFarmView::Begin() {
    objLoading.SetShown(false);
    objEventOpenIn.SetShown(false);
    txtTotalHorse.SetText({});
    sortHorse.SetValueSilently(0);
    sortHorse.SetInteractable(false);
    btnAdd.SetShown(!SpecialRaceState::IsHistory());
    btnAdd.SetInteractable(false);
    btnWithdraw.SetInteractable(false);
}

void SpecialRaceFarmView::OnGetTournamentStatus() {
    const bool isOpen = m_state._tournamentStatus == TournamentStatus::POOL_OPEN;
    btnAdd.SetInteractable(isOpen);
    btnWithdraw.SetInteractable(isOpen);
    objLoading.SetShown(false);
    objEventOpenIn.SetShown(!m_state.HasStages());
    if (m_state.HasStages()) ListHorses();
}

void SpecialRaceFarmView::ListHorses() {
    sortHorse.SetInteractable(true);
    m_filters.Serve(list, {this, [this](const QString& text) { list.Filter("horseName", text); }});
    list.Start({{"limit", 50}, {"page", 1}, {"sort", "in_stable_date-desc"}});
}

/// A search covers the whole old farm, also inside a past event.
void SpecialRaceFarmView::Send(const ParameterTable& query,
                               const CallbackFor<HorseInStableResponse>& answer) const {
    if (!SpecialRaceState::IsHistory())
        MainMenuApiHelper::GetHorseCurrentFarm(query, answer);
    else if (SpecialRaceState::IsPastEventOpen() && !query.Contains("horseName"))
        MainMenuApiHelper::GetHorseOfAEvent(SpecialRaceEventDetailElement::CurrentEventId, query, answer);
    else
        MainMenuApiHelper::GetHorseOldFarm(query, answer);
}

void SpecialRaceFarmView::ShowTotal() {
    txtTotalHorse.SetText(QString("<color=yellow><size=45>%1</size></color>\n%2")
                              .arg(list.Total())
                              .arg(list.Total() > 1 ? "HORSES" : "HORSE"));
}

void SpecialRaceFarmView::ViewHorseDetail(const SpecialRaceItemData& item) {
    const auto open = [item](const LendingDetailData& horse) {
        SpecialRaceHorseDetailProperties detail;
        detail.Screen = item.screen;
        detail.Data = horse;
        detail.TournamentStatus = item.tounamentStatus;
        Show<OnShowSpecialRaceHorseDetailWindow>(detail);
    };
    const auto fetch = SpecialRaceState::IsHistory() ? MainMenuApiHelper::GetOldFarmHorseDetail
                                                     : MainMenuApiHelper::GetCurrentFarmHorseDetail;
    fetch(item.Data->horse_id, item.Data->tournament_id, m_opening.Into(Reading::Quiet, open));
}

}  // namespace Trovenna
