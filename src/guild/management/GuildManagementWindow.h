#pragma once

#include "guild/farm/GuildHorseFarmElement.h"
#include "guild/management/GuildBalanceView.h"
#include "guild/management/GuildManagementProperties.h"
#include "guild/members/GuildMemberElement.h"
#include "kit/PagedList.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// Where the master and the managers see to applications and blacklists, and the master to the revenue.
class GuildManagementWindow : public AWindowController<GuildManagementProperties> {
public:
    Button btnBack{this, "btnBack"};
    Toggle tgApplication{this, "tgApplication"};
    Toggle tgUserBlacklist{this, "tgUserBlacklist"};
    Toggle tgHorseBlacklist{this, "tgHorseBlacklist"};
    Toggle tgGuildBalance{this, "tgGuildBalance"};
    Button btnSearch{this, "btnSearch"};

    PagedList<GuildMemberElement> scrollViewUser{this, "scrollViewUser", GuildMemberElement::Layout};
    PagedList<GuildHorseFarmElement> scrollViewHorse{this, "scrollViewHorse", GuildHorseFarmElement::Layout};
    GuildBalanceView guildBalanceView{this, "guildBalanceView"};
    Control objLoading{this, "objLoading"};  ///< of the balance, as is the next
    Button btnRetry{this, "btnRetry"};
    Control objNoPermission{this, "objNoPermission"};

    void RefreshUI();

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    std::array<std::pair<Toggle*, GuildManagementTab>, 4> Tabs();
    PagedListBase* ListInSight();

    void OpenTab(GuildManagementTab tab);
    void Reset();
    void OpenList();
    void LoadBalance();
    void OnClickBack();

    ToggleGroup m_tabs;
    GuildManagementTab _currentTab = GuildManagementTab::APPLICATION;
    QString _searchName;  ///< the last text searched, on whichever tab
};

}  // namespace Trovenna
