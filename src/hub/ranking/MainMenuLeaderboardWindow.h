/*
 * Declares the leaderboard window with its two lists, of which OpenTab shows one at a time. Tab
 * and period choose what is loaded, while the region, the switch for the filters and the filters
 * themselves belong to the horses. The player's own row has its own request, apart from the lists.
 */
#pragma once

#include "engine/controls/Rows.h"
#include "hub/ranking/HorseLeaderboardElement.h"
#include "hub/ranking/LeaderboardFilters.h"
#include "hub/ranking/UserLeaderboardElement.h"
#include "kit/PagedList.h"
#include "routes/HubRoutes.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// The horses and the stables that have won most, this month or ever.
class MainMenuLeaderboardWindow : public AWindowController<MainLeaderboardProperties> {
private:
    // The order must match the options given to tabs, since the dropdown's position is compared
    // with these.
    enum Tab { Horses, Stables };
    // Likewise for period: position 0 is this month.
    enum Period { Month, AllTime };

    void AddListeners() override;
    void ListenToFilters();
    void OnPropertiesSet() override;
    void OnDisabled() override { ClearRankings(); }

    void OpenTab();
    void ClearRankings();
    void ResetCachedFilter();
    void Narrow(const QString& key, const ParameterValue& value);
    void LoadUserRank();
    bool IsMonth() const { return period.Value() == Month; }

    Button m_btnBack{this, "m_btnBack"};
    DropDown tabs{this, "tabs"};
    DropDown period{this, "period"};
    Text m_textRankInfo{this, "m_textRankInfo"};
    RegionChoice m_dropdownRegion{this, "m_dropdownRegion"};
    Toggle m_toggleShowFilters{this, "m_toggleShowFilters"};
    LeaderboardFilters filters{this, "filters"};
    PagedList<HorseLeaderboardElement> topHorses{
        this, "topHorses", {.cellSize = 118, .spacing = 10}, Paging::Owner};
    PagedList<UserLeaderboardElement> topUsers{
        this, "topUsers", {.cellSize = 118, .spacing = 10}, Paging::Owner};
    Rows<UserLeaderboardElement> m_userRank{this, "m_userRank"};  ///< the player's own row, once it is known

    Reading m_ownRank{this};
};

}  // namespace Trovenna
