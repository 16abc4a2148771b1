/*
 * Keeps the row of coming races up to date. Fill replaces the whole list, while pushed status
 * changes go through LoadRealTime, which alters, adds or removes single races and fetches details
 * where the push says too little. Changes that cannot be applied, because the strip is hidden or
 * the socket has failed, set m_hasMissedNews, and CatchUp later reloads the list for them. Lists
 * with other rows go through SetRaces, so the first race's name and the arrows stay in step.
 */
#include "menu/NextRaceStrip.h"

#include "api/MainMenuApiHelper.h"
#include "base/RaceStatus.h"
#include "core/GameApp.h"
#include "core/Messages.h"
#include "hub/detail/MainMenuRaceDetailWindow.h"
#include "kit/Navigation.h"
#include "kit/race/Cancellation.h"
#include "kit/race/RaceRow.h"
#include "realtime/ConnectionSignals.h"
#include "routes/HubRoutes.h"
#include "routes/SpecialRaceSignals.h"
#include "ui/FadeAnimation.h"

namespace Trovenna {

namespace {

/// Whether the player looks at this very race.
bool IsInFront(int raceId) {
    if (!GameApp::Instance()->RaceDetalShowing) return false;
    const auto windows = World::Current().FindAll<MainMenuRaceDetailWindow>();
    return std::ranges::any_of(windows, [=](const MainMenuRaceDetailWindow* window) {
        return window->IsOpen() && window->Properties().RaceData->id == raceId;
    });
}

}  // namespace

NextRaceStrip::NextRaceStrip(Component* home, const QString& name) : Control(home, name) {
    Signals::Get<OnReloadListRunTime>().AddListener(this, &NextRaceStrip::LoadRealTime);
    Signals::Get<OnLoadSpecialRaceStatusRealTime>().AddListener(this, [this](const RaceStatusDetail& push) {
        // A special race that is merely scheduled is passed over here; its other changes are
        // treated like those of ordinary races.
        if (push.newStatus != RaceStatus::SCHEDULE) LoadRealTime(push);
    });
    Signals::Get<OnSocketErrorSignal>().AddListener(this, [this](const QString&) { m_hasMissedNews = true; });
    // If the strip is hidden when the connection returns, the note stays set until the panel is
    // active again and calls CatchUp.
    Signals::Get<OnSocketConnectedSignal>().AddListener(this, [this] {
        if (Owner()->IsActive()) CatchUp();
    });

    // Evens out a scroll position that is slightly off a whole cell. At 2.005, back gives
    // ceil(1.995) - 1 = 1; without the slack it would give 2 and hardly move. At 1.995, forward
    // gives int(2.005) + 1 = 3 instead of 2.
    constexpr double Slack = 0.01;  // of a cell
    m_btnPre.clicked.AddListener(
        this, [this] { races.ScrollTo(int(std::ceil(races.ScrollPosition() - Slack)) - 1, 0); });
    m_btnNex.clicked.AddListener(this,
                                 [this] { races.ScrollTo(int(races.ScrollPosition() + Slack) + 1, 0); });
    connect(&races, &ListBase::offsetChanged, this, &NextRaceStrip::ShowArrows);
    connect(&races, &ListBase::rangeChanged, this, &NextRaceStrip::ShowArrows);
}

void NextRaceStrip::Fill(const QList<Record>& next) {
    // A reload that is still under way would otherwise replace this list when it arrives.
    m_reload.Drop();
    m_hasMissedNews = false;
    Races rows;
    QSet<int> ids;
    for (const Record& race : next) {
        // The first row made for an id stands, and repeats are left out. A race for which FromPage
        // gives no row is skipped.
        if (const auto row = RaceRow::FromPage(race); row && !ids.contains(race.id)) rows.push_back(row);
        ids << race.id;
    }
    SetRaces(std::move(rows), {.toStart = true});
}

void NextRaceStrip::Reload() {
    const auto fill = [this](const RaceListData& page) { Fill(page.records); };
    MainMenuApiHelper::GetNextRaceList(HomeQuery(), m_reload.Into(Reading::Silent, fill));
}

void NextRaceStrip::CatchUp() {
    if (m_hasMissedNews) Reload();
}

void NextRaceStrip::LoadRealTime(const RaceStatusDetail& push) {
    if (push.raceId == 0) return;
    if (!Owner()->IsActive()) {
        m_hasMissedNews = true;
        return;
    }
    const QString& status = push.newStatus;
    if (status == RaceStatus::CANCEL || push.lastStatus == RaceStatus::CANCEL) {
        // The push does not tell the race's name or whether the player had joined, so the details
        // are fetched before anything is said.
        const bool isBySystem = Cancellation::IsBySystem(push.cancelBy);
        return m_fetches.Fetch(push.raceId, isBySystem ? TellCancellation : TellAdminsCancellation);
    }
    if (status == RaceStatus::RESULT || status == RaceStatus::CLOSE) return Remove(push.raceId);
    if (status != RaceStatus::SCHEDULE && status != RaceStatus::WAITING && status != RaceStatus::LIVE) return;

    // A race in the strip shows its new status at once, and the details follow. One that is
    // missing is added by Take when they arrive.
    if (Record* row = Find(push.raceId)) ChangeStatus(*row, status);
    m_fetches.Fetch(push.raceId, [this](const RaceDetailData& race) { Take(race); });
}

void NextRaceStrip::ChangeStatus(Record& row, const QString& status) {
    row.status = status;
    // The record was changed in place, which the list does not learn of by itself.
    races.Refresh();
}

/// Special races stand before the others.
void NextRaceStrip::Take(const RaceDetailData& race) {
    if (Record* row = Find(race.id)) {
        RaceRow::TakeStatus(*row, race);
        return races.Refresh();
    }
    const auto row = RaceRow::FromDetail(race);
    if (!row || race.status == RaceStatus::CLOSE) return;

    // Works on a list of its own and hands it back through SetRaces. An ordinary race goes to the
    // end; after special, special, ordinary a new special race becomes the third.
    Races rows = races.GetItems();
    const auto ordinary = std::ranges::find(rows, false, &Record::special_race);
    rows.insert(!race.special_race ? rows.end() : ordinary == rows.end() ? rows.begin() : ordinary, row);
    SetRaces(std::move(rows));
}

void NextRaceStrip::Remove(int raceId) {
    // Details still on their way would reach Take, which could put the race back.
    m_fetches.Drop(raceId);
    Races rows = races.GetItems();
    if (std::erase_if(rows, [=](const auto& row) { return row->id == raceId; })) SetRaces(std::move(rows));
}

void NextRaceStrip::TellCancellation(const RaceDetailData& race) {
    if (!race.had_joined) return;
    if (!IsInFront(race.id))
        return ShowToast(QString("Race %1 did not have enough participants, so it was canceled.")
                             .arg(RichText::Escape(race.name)));
    // The player is looking at the canceled race, so closing the message also closes its details.
    FadeAnimation::Instance()->FadeOutThen([] {
        ShowMessage(Cancellation::BySystem.title, Cancellation::BySystem.message,
                    [] { Signals::Get<OnCloseMainMenuRaceDetailWindow>().Dispatch(); });
    });
}

/// The race's own window tells of it by itself.
void NextRaceStrip::TellAdminsCancellation(const RaceDetailData& race) {
    const bool isTold = IsInFront(race.id) || MainMenuRaceDetailWindow::IsOwn(race);
    // The status is checked in the fetched details, because a push whose last status was CANCEL
    // leads here too.
    if (race.had_joined && race.status == RaceStatus::CANCEL && !isTold)
        ShowToast(QString("Race %1 has been canceled by Admin.").arg(RichText::Escape(race.name)));
}

Record* NextRaceStrip::Find(int raceId) const {
    const auto row = std::ranges::find(races.GetItems(), raceId, &Record::id);
    return row != races.GetItems().end() ? row->get() : nullptr;
}

void NextRaceStrip::SetRaces(Races next, ListChange change) {
    // Has to stand before UpdateItems, which is given the list by move.
    txtFirstRace.SetText(next.empty() ? QString() : RichText::Escape(next.front()->name));
    races.UpdateItems(std::move(next), change);
    ShowArrows();
}

void NextRaceStrip::ShowArrows() {
    m_btnPre.SetInteractable(races.Offset() > 0);
    m_btnNex.SetInteractable(races.Progress() < 1);
}

}  // namespace Trovenna
