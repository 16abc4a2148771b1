/*
 * Lets the player share a horse's unspent points among the stat bars and sends them in one save.
 * The bars hold the counts; each change is signalled back here, and ShowPoints then gives the bars
 * the new remainder. `m_sent` decides whether the save button may be used, and Init, called with a
 * freshly read horse, settles what becomes of points still in the bars.
 */
#include "profile/horse/StatPoints.h"

#include "api/MainMenuApiHelper.h"
#include "core/Messages.h"
#include "kit/deeds/OpenDeeds.h"
#include "kit/deeds/Truths.h"
#include "kit/horse/Dopings.h"
#include "routes/ProfileRoutes.h"

namespace Trovenna {

namespace {
// Names the deed together with the horse's id, so Init and OnUpdateStat must use the same text.
const QString Saving = "save points";
}

void ShowWarningHorseInSchedulingToResultRace() {
    ShowMessage("WARNING", "This horse is currently in race.\nPlease wait until that race is over.");
}

void StatPoints::Listen() {
    Signals::Get<UpdateStatPointAvailble>().AddListener(this, &StatPoints::OnUpdatePointRemain);
    m_btnSavePoint.clicked.AddListener(this, &StatPoints::OnUpdateStat);
}

void StatPoints::Init(std::shared_ptr<const HorseDetailData> horse) {
    // Points stay in the bars only if the same horse comes back with the same unspent points, for
    // then the server hasn't taken them.
    const bool isUnsaved = (m_sent == Unknown || m_sent == Refused) && m_horse && m_horse->id == horse->id &&
                           m_horse->stats_point_remain == horse->stats_point_remain;
    if (!isUnsaved || m_sent != Refused) m_sent = Nothing;
    // Fewer unspent points than before, say 3 after 5, are taken as a sign that the save arrived,
    // even if its answer didn't.
    if (m_horse && m_horse->id == horse->id && m_horse->stats_point_remain > horse->stats_point_remain)
        OpenDeeds::Instance().OnDone({Saving, horse->id});
    m_horse = std::move(horse);
    // The ranks don't depend on the horse, so they are read once and not asked for while a reading
    // is under way.
    if (!m_hasRanks && !m_ranks.IsRunning()) GetStatsInfo(Reading::Told);
    for (StatBarElement& bar : m_bars) {
        const QString type = bar.Name().section(u'.', -1);
        const auto stat = std::ranges::find(m_horse->list_horse_stats, type, &HorseStats::stats_type);
        bar.SetShown(stat != m_horse->list_horse_stats.end());
        // UsingPoint is read before Init overwrites it. A stat that the horse lacks gets an empty
        // record and a hidden bar.
        bar.Init(bar.IsShown() ? *stat : HorseStats(), isUnsaved ? bar.UsingPoint() : 0);
        bar.InitDopingUI(Dopings::GetEquippedDopingByEffectType(type, *m_horse));
    }
    ShowPoints(":");
}

/// The player hears of a refusal once.
void StatPoints::GetStatsInfo(Reading::Manner manner) {
    const auto take = [this](const StatType& table) {
        m_hasRanks = true;
        m_ranksRetry.Reset();
        for (StatBarElement& bar : m_bars) bar.SetRanks(table);
    };
    const auto again = [this] { m_ranksRetry.Again([this] { GetStatsInfo(Reading::Silent); }); };
    MainMenuApiHelper::GetStats(m_ranks.Into(manner, take, again));
}

int StatPoints::UsingPoints() const {
    int sum = 0;
    for (const StatBarElement& bar : m_bars) sum += bar.UsingPoint();
    return sum;
}

void StatPoints::OnUpdatePointRemain() {
    // The player has changed what was refused, so it may be sent again.
    if (m_sent == Refused) m_sent = Nothing;
    if (m_horse) ShowPoints(" :");
}

void StatPoints::ShowPoints(const QString& colon) {
    // With 5 unspent points and 2 in the bars, each bar is told that 3 remain.
    const int remainPoint = m_horse->stats_point_remain - UsingPoints();
    const Callback<> warning =
        m_horse->in_race_live ? ShowWarningHorseInSchedulingToResultRace : Callback<>();
    for (StatBarElement& bar : m_bars) bar.SetReaminPoint(remainPoint, warning);
    m_textRemainingPoints.SetText(QString("Point%1 %2").arg(colon).arg(remainPoint));
    m_textUsingPoints.SetText(QString("Using%1 %2").arg(colon).arg(UsingPoints()));
    m_btnSavePoint.SetInteractable(HasPendingPoints() && m_sent == Nothing);
}

void StatPoints::OnUpdateStat() {
    if (!m_horse) return;
    QList<PointUpdate> points;
    for (const StatBarElement& bar : m_bars)
        if (const auto added = bar.UsePoint()) points << *added;

    // Id and points are copied, so what is sent is what stood in the bars at the click, even if
    // the horse is replaced before the player confirms.
    const auto send = [this, id = m_horse->id, points](const DeedCallback& answer) {
        m_btnSavePoint.SetInteractable(false);
        MainMenuApiHelper::UpdateHorseStat(id, points, answer);
    };
    const auto refused = [this](const QByteArray& body) {
        // Refused keeps the save button off in ShowPoints until a point is changed.
        if (m_save.Status() != 500) m_sent = Refused;  // else nobody knows yet
        ShowPoints(" :");
        ShowRefusal(body);
    };
    const auto done = [this](const QByteArray&) {
        // Keeps the same points from being sent twice before Init brings the horse anew.
        m_sent = Saved;
        saved.Dispatch();
    };
    m_save.Run({.deed = Deed(Saving, m_horse->id, Truths::OfHorse(m_horse->id)).CostingEachTime(Deed::Unseen),
                .question = Question{"Information", "Do you want to update stats point?"},
                .send = send,
                .toast = "Update stats point successful!",
                .done = done,
                .refused = refused,
                .failed = [this] { ShowPoints(" :"); }});
}

}  // namespace Trovenna
