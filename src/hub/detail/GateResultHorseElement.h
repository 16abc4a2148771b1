#pragma once

#include "engine/controls/List.h"
#include "hub/detail/GateRunner.h"
#include "kit/race/GateElement.h"

namespace Trovenna {

struct RaceRewardInfoPopupProperties;

struct ResultRowData {
    std::shared_ptr<RaceDetailData> race;
    Gate gate;
    int GateIndex = 0;
    double prize = 0;

    // The horse's career as it went into the race. The row asks for it once, when it first comes into sight.
    bool isCareerAsked = false;
    std::optional<Career> career;
};

/// One horse of a race that is over: its place, and what it has won. There is none for an empty gate.
class GateResultHorseElement : public Cell<ResultRowData> {
public:
    /// The rows of a race, in the order of the finish.
    static std::vector<std::shared_ptr<ResultRowData>> RowsOf(const std::shared_ptr<RaceDetailData>& race);

    static bool IsSame(const ResultRowData& before, const ResultRowData& now) {
        return before.gate.horse.id == now.gate.horse.id;
    }

    void OnCreated() override;
    void UpdateContent(const std::shared_ptr<ResultRowData>& row) override;

    GateElement gateElement{this, "gateElement"};
    GateRunner runner{this, "runner"};
    Image m_imgRank{this, "m_imgRank"};
    Text m_textRank{this, "m_textRank"};
    Image m_imgBg{this, "m_imgBg"};
    Text m_textBloodline{this, "m_textBloodline"};
    Text txtExp{this, "txtExp"};
    Text txtPrize{this, "txtPrize"};
    Button m_btnClick{this, "m_btnClick"};
    Button m_btnShowJackpotRewardInfo{this, "m_btnShowJackpotRewardInfo"};
    Control m_goJackpotRewardTooltipIcon{this, "m_goJackpotRewardTooltipIcon"};

private:
    void ShowPlace(int place);
    void ShowCareer();
    void UpdateJackpotRaceUI();
    std::shared_ptr<RaceRewardInfoPopupProperties> Rewards() const;

    std::shared_ptr<ResultRowData> m_row;
};

}  // namespace Trovenna
