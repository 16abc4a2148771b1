/*
 * Declares a window that shares two paged lists, one of horse rows and one of member rows, among
 * three tabs. Tabs pairs the toggles with their GuildInfoTab values, _currentTab holds the tab
 * that IsFarm tests, and CurrentList gives the list to work on. The sort and region choices and
 * the two horse toggles sit beside the lists.
 */
#pragma once

#include "guild/farm/GuildHorseFarmElement.h"
#include "guild/info/GuildInfoProperties.h"
#include "guild/members/GuildMemberElement.h"
#include "kit/PagedList.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// The horses in a guild's farm, their owners and the guild's members.
class GuildInfoWindow : public AWindowController<GuildInfoProperties> {
public:
    Button btnBack{this, "btnBack"};
    Toggle tgHorseFarm{this, "tgHorseFarm"};
    Toggle tgHorseOwner{this, "tgHorseOwner"};
    Toggle tgMember{this, "tgMember"};
    Button btnPutToGuild{this, "btnPutToGuild"};

    Button btnSearch{this, "btnSearch"};
    DropDown dropdownSort{this, "dropdownSort"};
    RegionChoice dropDownRegion{this, "dropDownRegion"};
    Toggle btnMyHorse{this, "btnMyHorse"};
    Toggle btnOnMarket{this, "btnOnMarket"};

    PagedList<GuildHorseFarmElement> scrollViewHorseFarm{this, "scrollViewHorseFarm",
                                                         GuildHorseFarmElement::Layout};
    PagedList<GuildMemberElement> scrollViewMember{this, "scrollViewMember", GuildMemberElement::Layout};

    void RefreshMemberList();

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    // The pairs point at this window's own toggles, so they must not outlive the window.
    std::array<std::pair<Toggle*, GuildInfoTab>, 3> Tabs();
    bool IsFarm() const { return _currentTab == GuildInfoTab::HORSE_FARM; }
    // A reference cannot say that no list is current, so an answer is needed on whichever tab.
    PagedListBase& CurrentList();

    void OpenTab(GuildInfoTab tab);
    void ResetUI();
    void OnValueSortChanged(int option);
    void OnPutToGuild();
    void OnClickBack();

    ToggleGroup m_tabs;
    // IsFarm is true from construction until another tab is stored here.
    GuildInfoTab _currentTab = GuildInfoTab::HORSE_FARM;
    QString _searchName;  ///< the last text searched, on whichever tab
};

}  // namespace Trovenna
