#pragma once

#include "api/records/HorseRecords.h"
#include "engine/controls/Button.h"
#include "hub/ranking/RankPlace.h"
#include "ui/widgets/lists/RaceLists.h"

namespace Trovenna {

/// One stable of the leaderboard, or the player's own under it. A tap shows the owner.
class UserLeaderboardElement : public Cell<TopUserItemData, TopUserContext> {
public:
    static bool IsSame(const TopUserItemData& before, const TopUserItemData& now) {
        return before.Data->owner_id == now.Data->owner_id;
    }

    void OnCreated() override;
    void UpdateContent(const std::shared_ptr<TopUserItemData>& item) override {
        Init(item->Index, *item->Data, false);
    }
    /// The player's own row goes by the rank in its record, not by `index`.
    void Init(int index, const UserLeaderBoard& stable, bool isUser);

private:
    Button btnInfo{this, "btnInfo"};
    RankPlace place{this, "place"};
    Image imgOwner{this, "imgOwner"};
    Text txtName{this, "txtName"};
    Text txtCareer{this, "txtCareer"};
    Text txtWinRates{this, "txtWinRates"};

    int m_ownerId = 0;
};

}  // namespace Trovenna
