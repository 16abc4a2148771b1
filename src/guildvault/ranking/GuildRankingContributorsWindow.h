/*
 * Holds the parts of a donation ranking: two toggles that share a group, a paged list of donors
 * and a separate row for the player. ShowRanking picks the period, and FetchListRanking serves as
 * the source of the list.
 */
#pragma once

#include "engine/controls/Rows.h"
#include "guildvault/ranking/GuildRankingContributorElement.h"
#include "kit/PagedList.h"
#include "routes/GuildRoutes.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// Who has given most to the vault, this month or ever, and where the player stands.
class GuildRankingContributorsWindow : public AWindowController<GuildRankingContributorsWindowProperties> {
public:
    enum class RankingKind { ThisMonth, AllTime };

    Button _btnBack{this, "_btnBack"};
    Toggle _tgThisMonth{this, "_tgThisMonth"};
    Toggle _tgAllTime{this, "_tgAllTime"};
    Text _textNoticeTheTimeToRankReset{this, "_textNoticeTheTimeToRankReset"};
    PagedList<GuildRankingContributorElement> donors{this, "donors", {.cellSize = 108, .spacing = 10}};
    /// One, once it is known.
    Rows<GuildRankingContributorElement> _myRankingElement{this, "_myRankingElement"};

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void WhileHiding() override;

private:
    void ShowRanking(RankingKind kind);
    // The donors go back through answer, while the player's row arrives by way of m_ownPlace.
    void FetchListRanking(const ParameterTable& query,
                          const CallbackFor<GuildVaultRankingDonationResponse>& answer);

    ToggleGroup m_kinds;
    // Apart from the loading of donors, so WhileHiding has to drop it as well as clear the list.
    Reading m_ownPlace{this};
};

}  // namespace Trovenna
