/*
 * Switches a window between applications, two blacklists and the guild's balance. OpenTab is the
 * hub: it resets the window, checks the player's role, then calls OpenList or LoadBalance.
 * Visibility serves as state here, since ListInSight finds the active list by it and LoadBalance
 * takes its loading mark as the sign that an answer is still wanted. Reset hides all of these, so
 * it must run before a tab shows its content.
 */
#include "guild/management/GuildManagementWindow.h"

#include "guild/GuildController.h"

namespace Trovenna {

std::array<std::pair<Toggle*, GuildManagementTab>, 4> GuildManagementWindow::Tabs() {
    using enum GuildManagementTab;
    // This table serves both to wire the toggles and to redraw them, so a new tab needs an entry
    // here and a larger array.
    return {{{&tgApplication, APPLICATION},
             {&tgUserBlacklist, USER_BLACKLIST},
             {&tgHorseBlacklist, HORSE_BLACKLIST},
             {&tgGuildBalance, GUILD_BALANCE}}};
}

// Gives null on the balance tab and when permission is refused, as neither list is shown then.
PagedListBase* GuildManagementWindow::ListInSight() {
    if (scrollViewUser.IsShown()) return &scrollViewUser;
    return scrollViewHorse.IsShown() ? &scrollViewHorse : nullptr;
}

void GuildManagementWindow::AddListeners() {
    for (const auto& [toggle, tab] : Tabs()) {
        toggle->SetGroup(&m_tabs);
        toggle->changed.AddListener(this, [this, tab = tab](bool isOn) {
            // Changing tabs also turns a toggle off, and without this test that toggle would open
            // its own tab.
            if (isOn) OpenTab(tab);
        });
    }
    btnSearch.clicked.AddListener(this, [this] {
        if (PagedListBase* list = ListInSight())
            list->AskForSearch("Search", "Name or TokenId", &_searchName);
    });
    btnRetry.clicked.AddListener(this, &GuildManagementWindow::LoadBalance);
    btnBack.clicked.AddListener(this, &GuildManagementWindow::OnClickBack);
    Signals::Get<RefreshUISignal>().AddListener(this, [this] {
        // The signal is shared by the whole program, so a closed window must ignore it.
        if (IsOpen()) RefreshUI();
    });
}

void GuildManagementWindow::OnPropertiesSet() {
    // A return keeps the tab and reads its list anew. The balance tab has no list, so nothing is
    // read for it.
    if (IsBack())
        RefreshUI();
    else
        OpenTab(_currentTab);
}

void GuildManagementWindow::RefreshUI() {
    if (PagedListBase* list = ListInSight()) list->Reload();
}

void GuildManagementWindow::OpenTab(GuildManagementTab tab) {
    Reset();
    // Silently, because a reported change would call OpenTab again from within itself.
    for (const auto& [toggle, itsTab] : Tabs()) toggle->SetOnSilently(itsTab == tab);

    const GuildRole role = GuildController::Instance()->MyRole();
    const bool isBalance = tab == GuildManagementTab::GUILD_BALANCE;
    // A master may open all four tabs, a manager all but the balance, and other roles none. The
    // refusal comes before _currentTab is stored, so that still names the last tab that was
    // allowed.
    if (role != GuildRole::MASTER && (role != GuildRole::MANAGER || isBalance))
        return objNoPermission.SetShown(true);
    _currentTab = tab;
    if (isBalance)
        LoadBalance();
    else
        OpenList();
}

void GuildManagementWindow::Reset() {
    scrollViewUser.Clear();
    scrollViewHorse.Clear();
    for (Control* control :
         std::initializer_list<Control*>{&btnSearch, &scrollViewUser, &scrollViewHorse, &guildBalanceView,
                                         &objLoading, &btnRetry, &objNoPermission})
        control->SetShown(false);
}

void GuildManagementWindow::OpenList() {
    const int guildId = Properties().guildId;
    // Copied because the row function below captures by value and may run for later pages, when
    // _currentTab could have moved on.
    const GuildManagementTab tab = _currentTab;
    if (tab == GuildManagementTab::HORSE_BLACKLIST) {
        scrollViewHorse.SetShown(true);
        scrollViewHorse.From(GuildController::Pages(&GuildController::GetHorseBlacklist, guildId),
                             [](const GuildHorseBlacklistRecord& horse, int) {
                                 return GuildHorseFarmElement::ItemFor(horse);
                             });
    } else {
        const auto people = tab == GuildManagementTab::APPLICATION ? &GuildController::GetUserApplication
                                                                   : &GuildController::GetUserBlacklist;
        scrollViewUser.SetShown(true);
        scrollViewUser.From(GuildController::Pages(people, guildId),
                            [=](const GuildMemberRecord& person, int) {
                                // NONE marks the person as coming from outside the info window's
                                // tabs, so the row shows a wallet address and picks its button by
                                // the management tab.
                                return GuildMemberElement::ItemFor(person, guildId, GuildInfoTab::NONE, tab);
                            });
    }
    btnSearch.SetShown(true);
    // One of the lists must be shown by now, since ListInSight goes by visibility and its result
    // is used untested.
    ListInSight()->Start({{"limit", 10}, {"page", 1}});
}

void GuildManagementWindow::LoadBalance() {
    objLoading.SetShown(true);
    btnRetry.SetShown(false);
    // Whether the answer is still awaited: another tab takes the loading mark away.
    const auto endWith = [this](Control& result) {
        if (!objLoading.IsShown()) return false;
        objLoading.SetShown(false);
        result.SetShown(true);
        return true;
    };
    const auto show = [=, this](const GuildRecord& guild) {
        // An answer that comes after the mark has gone leaves the form as it is.
        if (endWith(guildBalanceView)) guildBalanceView.Init(guild);
    };
    // A failure shows the retry button, which runs LoadBalance again and is hidden by it.
    GuildController::Instance()->GetGuildDetailById(Properties().guildId, {this, show},
                                                    {this, [=, this] { endWith(btnRetry); }});
}

void GuildManagementWindow::OnClickBack() {
    Reset();
    // The next opening that is not a return then begins with the applications.
    _currentTab = GuildManagementTab::APPLICATION;
    UI_Close();
}

}  // namespace Trovenna
