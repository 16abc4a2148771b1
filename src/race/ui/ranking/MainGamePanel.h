#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Rows.h"
#include "race/ui/LeaderMode.h"
#include "race/ui/PanelSignals.h"
#include "race/ui/ranking/HorseInfoIngamePanel.h"

namespace Trovenna {

struct RacePrizeRes;

/// The leaderboard: the running order, then the finishers one by one, and at last the prize table.
///
/// It goes on ranking while the player has put it away, because the cameras learn of the leader from it.
class MainGamePanel : public Component {
public:
    static constexpr int MostRows = 12;

    explicit MainGamePanel(PanelSignals& tells);

    void Init(const std::vector<BaseHorseController*>& horses);
    void AddFinish(const BaseHorseController& horse);
    void InitPrizes(const RacePrizeRes& prizes, const RaceDetailData& race, bool hasWinnerReachedNewRecord);
    void ChangeMode(LeaderMode mode) { leaderMode = mode; }
    void SetReloadRankSkip300m(bool skip) { _isUpdateRankingWhenSkip = skip; }

    void LeaderboardShow() { Show(Sight::Leaderboard); }
    void LeaderboardHide() { Show(Sight::Nothing); }
    void ShowPrize() { Show(Sight::Prizes); }
    void HidePrize() { panelPrize.SetShown(false); }

    void OnCreated() override;
    void OnFixedStep() override { CheckHorseRanking(); }

    Control panelLeaderBoard{this, "panelLeaderBoard"};
    Rows<HorseInfoIngamePanel> infosPanel{this, "infosPanel"};
    Button btnHideLeaderboard{this, "btnHideLeaderboard"};
    Button btnLeaderboard{this, "btnLeaderboard"};
    Control panelPrize{this, "panelPrize"};
    Rows<HorseInfoIngamePanel> prizesPanel{this, "prizesPanel"};

private:
    enum class Sight { Nothing, Leaderboard, Button, Prizes };

    void Show(Sight sight);
    void CheckHorseRanking();
    void SlideRows(const std::vector<int>& gates);
    void FillRow(int index, const BaseHorseController& horse, double speed);
    void HideRowsFrom(int index);

    PanelSignals& m_tells;
    LeaderMode leaderMode = LeaderMode::RACING;
    std::vector<Ref<BaseHorseController>> HorsesRacing;
    int m_finishers = 0;
    std::vector<int> m_shownGates;  ///< by rank, as the rows stand or are about to
    Tween m_slide;
    bool _isUpdateRankingWhenSkip = false;
};

}  // namespace Trovenna
