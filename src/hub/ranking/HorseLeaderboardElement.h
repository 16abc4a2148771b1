/*
 * Declares a row of the horse ranking for a list that hands over shared items. UpdateContent
 * unpacks an item's position and record and passes them to Init, which fills the controls and
 * remembers the owner whose details a tap opens.
 */
#pragma once

#include "api/records/HorseRecords.h"
#include "engine/controls/Button.h"
#include "hub/ranking/RankPlace.h"
#include "ui/widgets/lists/RaceLists.h"

namespace Trovenna {

/// One horse of the leaderboard. A tap shows its owner.
class HorseLeaderboardElement : public Cell<TopHorseItemData, TopHorseContext> {
public:
    void OnCreated() override;
    void UpdateContent(const std::shared_ptr<TopHorseItemData>& item) override {
        Init(item->Index, *item->Data);
    }
    // The index counts from 0; the place shown is one higher.
    void Init(int index, const HorseLeaderBoard& horse);

private:
    void ShowTraits(const HorseLeaderBoard& horse);

    Button btnInfo{this, "btnInfo"};
    RankPlace place{this, "place"};
    Image imgHorse{this, "imgHorse"};
    Text txtName{this, "txtName"};
    Text txtOwner{this, "txtOwner"};
    Text txtCareer{this, "txtCareer"};
    Text txtWinRates{this, "txtWinRates"};
    Text txtAbilities{this, "txtAbilities"};
    Image imgGender{this, "imgGender"};
    Image imgFlag{this, "imgFlag"};
    Image imgBloodline{this, "imgBloodline"};
    Image imgCharacteristic{this, "imgCharacteristic"};
    Image imgRunType{this, "imgRunType"};
    Control newRecord{this, "newRecord"};
    Control vip{this, "vip"};

    // Owner of the horse last passed to Init, read when the row is tapped.
    int m_ownerId = 0;
};

}  // namespace Trovenna
