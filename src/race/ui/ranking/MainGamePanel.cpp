/*
 * Keeps the leaderboard rows in step with the race. Init fills the rows and remembers the gates in
 * their order; from then on each fixed step sorts the horses, and when the gates come out in
 * another order the rows slide to their new places. AddFinish refills the same rows from the top,
 * while the prize table has rows of its own. In TARGET mode Init and the ranking leave the rows
 * alone.
 */
#include "race/ui/ranking/MainGamePanel.h"

#include "api/records/RaceProcessRecords.h"
#include "base/Broadcast.h"
#include "race/horse/BaseHorseController.h"

namespace Trovenna {

namespace {

constexpr double SlideSeconds = 0.5;

using HorseRef = Ref<BaseHorseController>;

/// Those that have finished, by their times; then the others, by how far they have come.
auto Standing(const HorseRef& horse) {
    // Tuples compare from left to right, so distance decides only between equal times and finish
    // positions. It is negated because the sort ascends: horses at 120 and 95 give -120 and -95,
    // and the one at 120 comes first.
    return std::tuple(horse->RaceTime, horse->Data->FinishPosition, -horse->Position().z());
}

}  // namespace

MainGamePanel::MainGamePanel(PanelSignals& tells) : m_tells(tells) {
    Show(Sight::Leaderboard);
}

void MainGamePanel::OnCreated() {
    btnHideLeaderboard.SetShown(!Broadcast::IsRunning());
    btnHideLeaderboard.clicked.AddListener(this, [this] { Show(Sight::Button); });
    btnLeaderboard.clicked.AddListener(this, &MainGamePanel::LeaderboardShow);
}

void MainGamePanel::Show(Sight sight) {
    panelLeaderBoard.SetShown(sight == Sight::Leaderboard);
    btnLeaderboard.SetShown(sight == Sight::Button);
    panelPrize.SetShown(sight == Sight::Prizes);
}

void MainGamePanel::Init(const std::vector<BaseHorseController*>& horses) {
    if (leaderMode == LeaderMode::TARGET) return;
    m_slide.Kill();
    HorsesRacing.assign(horses.begin(), horses.end());
    m_shownGates.clear();
    for (const BaseHorseController* horse : horses) {
        FillRow(int(m_shownGates.size()), *horse, 0);
        m_shownGates.push_back(horse->Data->GateIndex);
    }
    HideRowsFrom(int(horses.size()));
}

void MainGamePanel::CheckHorseRanking() {
    // Empty references go first, because the sort and the search below dereference whatever is
    // left.
    std::erase(HorsesRacing, HorseRef());
    if (leaderMode == LeaderMode::TARGET || HorsesRacing.empty()) return;

    std::ranges::stable_sort(HorsesRacing, {}, Standing);
    std::vector<int> gates;
    for (const HorseRef& horse : HorsesRacing) gates.push_back(horse->Data->GateIndex);
    // Held against what is shown, so that a horse that overtakes during a slide isn't missed.
    if (!m_slide.IsRunning() && (gates != m_shownGates || _isUpdateRankingWhenSkip)) SlideRows(gates);

    const auto depth = [](const HorseRef& horse) { return horse->Position().z(); };
    // The leader is the horse with the greatest z, whatever the top row says, and is told even
    // when no row moves.
    m_tells.leaderRanked.Dispatch(**std::ranges::max_element(HorsesRacing, {}, depth));
}

void MainGamePanel::SlideRows(const std::vector<int>& gates) {
    // Remembered before the slide starts, so that the next steps compare with where the rows are
    // going.
    m_shownGates = gates;
    Sequence slide;
    for (HorseInfoIngamePanel* row : infosPanel.All()) {
        // With gates 4, 1, 7 the row of gate 7 gets rank 2: its number changes at once, its line
        // over the slide.
        const auto found = std::ranges::find(gates, row->GateIndex());
        if (found == gates.end()) continue;
        const int rank = int(found - gates.begin());
        row->SetPosition(rank);
        slide.Join(row->line.MoveTo(rank, SlideSeconds));
    }
    m_slide = slide.For(this);
}

void MainGamePanel::AddFinish(const BaseHorseController& horse) {
    // A slide still running would go on moving the lines that FillRow sets.
    m_slide.Kill();
    FillRow(m_finishers++, horse, horse.Speed());
    HideRowsFrom(m_finishers);
}

void MainGamePanel::FillRow(int index, const BaseHorseController& horse, double speed) {
    // Horses past the twelfth row are left out. Callers count up from 0, so an added row lands at
    // its own index.
    if (index >= MostRows) return;
    HorseInfoIngamePanel& row = index < infosPanel.Count() ? *infosPanel.At(index) : infosPanel.Add();
    row.Init(horse, speed);
    row.SetPosition(index);
    row.line.SetValue(index);
    row.Owner().SetActive(true);
}

void MainGamePanel::HideRowsFrom(int index) {
    for (; index < infosPanel.Count(); ++index) infosPanel.At(index)->Owner().SetActive(false);
}

void MainGamePanel::InitPrizes(const RacePrizeRes& prizes, const RaceDetailData& race,
                               bool hasWinnerReachedNewRecord) {
    prizesPanel.Clear();
    for (const RaceIngamePrize& prize : prizes.data.mid(0, MostRows))
        if (prize.horse.id > 0) prizesPanel.Add().InitPrize(prize, race, hasWinnerReachedNewRecord);
}

}  // namespace Trovenna
