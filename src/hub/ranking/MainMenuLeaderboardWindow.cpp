/*
 * Shows two rankings, one of horses and one of stables, for this month or all time. OpenTab is
 * where a new tab, a new period and the opening of the window come together: it shows the controls
 * of the tab, clears both rankings, rebuilds the query and reloads the list in view. Region and
 * trait filters go through Narrow into the query of the horses. The stables take just the period,
 * and once their list has loaded, LoadUserRank fetches the player's own row.
 */
#include "hub/ranking/MainMenuLeaderboardWindow.h"

#include <QTimeZone>

#include "api/MainMenuApiHelper.h"
#include "base/DateTimeUtils.h"
#include "content/UISoundManager.h"
#include "kit/Navigation.h"

namespace Trovenna {

namespace {

constexpr int RankedHorses = 50;

template <class Item, class Record>
std::shared_ptr<Item> Ranked(const Record& record, int index) {
    return std::make_shared<Item>(Item{index, std::make_shared<Record>(record)});
}

// In UTC milliseconds. Counting from the first of the month makes the result independent of the
// day: 17 December gives 1 December, then 1 January of the next year at midnight.
qint64 StartOfNextMonth() {
    const QDate today =
        QDateTime::fromMSecsSinceEpoch(Device().time->UnixMilliseconds(), QTimeZone::utc()).date();
    return QDate(today.year(), today.month(), 1)
        .addMonths(1)
        .startOfDay(QTimeZone::utc())
        .toMSecsSinceEpoch();
}

}  // namespace

void MainMenuLeaderboardWindow::AddListeners() {
    m_btnBack.clicked.AddListener(this, [] {
        ReturnHome();
        UISoundManager::Instance()->SwichMusic("Menu");
    });
    tabs.SetOptions(QStringList{"TOP HORSES", "TOP STABLES"});
    tabs.changed.AddListener(this, [this](int) { OpenTab(); });
    period.SetOptions(QStringList{"This month", "All time"});
    period.SetValueSilently(AllTime);
    period.changed.AddListener(this, [this](int) { OpenTab(); });
    ListenToFilters();

    topHorses.From(MainMenuApiHelper::LoadTopHorse, Ranked<TopHorseItemData, HorseLeaderBoard>);
    topHorses.ComplainWith("CanLoad");
    topHorses.loaded.AddListener(this, [this] { topHorses.rows.ScrollToStart(); });

    topUsers.From(
        [this](const ParameterTable&, const CallbackFor<UserLeaderBoardResponse>& answer) {
            // The query table is ignored: stables are narrowed by period alone.
            MainMenuApiHelper::LoadTopUser(IsMonth(), answer);
        },
        Ranked<TopUserItemData, UserLeaderBoard>);
    // One complaint serves both the list and the player's own row.
    topUsers.ComplainWith(m_ownRank.complaint = "Can Load");
    topUsers.loaded.AddListener(this, &MainMenuLeaderboardWindow::LoadUserRank);
}

void MainMenuLeaderboardWindow::ListenToFilters() {
    m_dropdownRegion.changed.AddListener(
        this, [this](int position) { Narrow("region", m_dropdownRegion.Values().value(position)); });
    topHorses.NarrowedBy(m_dropdownRegion);
    topHorses.NarrowedWhile([this] { return filters.IsAnyOn(); }, [this] { filters.Clear(); });
    m_toggleShowFilters.changed.AddListener(this, [this](bool on) { filters.SetShown(on); });
    filters.changed.AddListener(this, &MainMenuLeaderboardWindow::Narrow);
    filters.cleared.AddListener(this, [this] {
        // Clearing the traits also puts the region back to its first choice.
        ResetCachedFilter();
        topHorses.Reload();
    });
}

void MainMenuLeaderboardWindow::OnPropertiesSet() {
    m_textRankInfo.SetText("Rank will be reset on " + DateTimeUtils::GetDate(StartOfNextMonth()));
    // This reset and the choice of tab are silent, so that OpenTab makes the one load.
    filters.ResetEntireFilterCustoms();
    tabs.SetValueSilently(Horses);
    OpenTab();
}

void MainMenuLeaderboardWindow::OpenTab() {
    const bool isHorses = tabs.Value() == Horses;
    topHorses.SetShown(isHorses);
    topUsers.SetShown(!isHorses);
    m_dropdownRegion.SetShown(isHorses);
    m_toggleShowFilters.SetShown(isHorses);
    m_toggleShowFilters.SetOnSilently(false);
    filters.SetShown(false);

    ClearRankings();
    ResetCachedFilter();
    if (isHorses)
        topHorses.Reload();
    else
        topUsers.Reload();
}

void MainMenuLeaderboardWindow::ClearRankings() {
    topHorses.Clear();
    topUsers.Clear();
    m_ownRank.Drop();
    m_userRank.Clear();
}

void MainMenuLeaderboardWindow::ResetCachedFilter() {
    m_dropdownRegion.SetValueSilently(0);
    // Starting from a fresh table drops whatever Narrow has added.
    topHorses.query = {
        {"limit", RankedHorses}, {"period", IsMonth() ? "YEAR_MONTH" : "ALL_TIME"}, {"top", RankedHorses}};
}

void MainMenuLeaderboardWindow::Narrow(const QString& key, const ParameterValue& value) {
    // A value of none takes the key out. If the key was not there, the query is unchanged and
    // nothing is reloaded.
    if (!value.IsNone())
        topHorses.query[key] = value;
    else if (topHorses.query.Contains(key))
        topHorses.query.Remove(key);
    else
        return;
    topHorses.Reload();
}

void MainMenuLeaderboardWindow::LoadUserRank() {
    const auto show = [this](const UserLeaderBoard& own) {
        // Cleared first, so that a repeated load leaves one row and not two.
        m_userRank.Clear();
        m_userRank.Add().Init(own.user_rank, own, true);
    };
    MainMenuApiHelper::LoadUserRank(IsMonth(), m_ownRank.Into(Reading::Told, show));
}

}  // namespace Trovenna
