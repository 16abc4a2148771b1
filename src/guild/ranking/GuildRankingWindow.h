/*
 * Declares a window of three tabs, each a toggle with a paged list of its own row type. Tabs()
 * gathers them into one array, so that listening, selecting and clearing are loops and a further
 * tab needs no new branch there.
 */
#pragma once

#include "guild/ranking/GuildRankingElement.h"
#include "guild/ranking/GuildRankingProperties.h"
#include "kit/PagedList.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

enum class RankingTab { TOP_HORSE, TOP_MEMBER, TOP_OWNER };

/// A guild's best horses, members and horse owners, in the server's order.
class GuildRankingWindow : public AWindowController<GuildRankingProperties> {
public:
    // The last page that is still asked for, the fifth included.
    static constexpr int MAX_PAGE = 5;

    Button btnBack{this, "btnBack"};
    Toggle tgTopHorse{this, "tgTopHorse"};
    Toggle tgTopMember{this, "tgTopMember"};
    Toggle tgTopOwner{this, "tgTopOwner"};
    PagedList<GuildTopHorseElement> scrollViewTopHorse{this, "scrollViewTopHorse",
                                                       GuildRankingElement::Layout, Paging::Scroll};
    PagedList<GuildTopMemberElement> scrollViewTopMember{this, "scrollViewTopMember",
                                                         GuildRankingElement::Layout, Paging::Scroll};
    PagedList<GuildTopOwnerElement> scrollViewTopOwner{this, "scrollViewTopOwner",
                                                       GuildRankingElement::Layout, Paging::Scroll};

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    struct Tab {
        RankingTab id;
        Toggle* toggle;
        // The base type lets lists with different rows stand in one array.
        PagedListBase* list;
    };
    std::array<Tab, 3> Tabs();
    void SelectTab(RankingTab chosen);
    void Reset();

    // Joins the three toggles; AddListeners puts them into it.
    ToggleGroup m_tabs;
};

}  // namespace Trovenna
