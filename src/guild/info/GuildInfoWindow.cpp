/*
 * Shows a guild's horses, horse owners and members in three tabs, over two paged lists: one for
 * horses and one that owners and members share. OpenTab clears both, sets their sources and starts
 * the one in use. Filters, sorting and searching then work on the current list, so _currentTab has
 * to be right before any of them runs. Coming back from another window reloads that list and keeps
 * the tab.
 */
#include "guild/info/GuildInfoWindow.h"

#include "guild/GuildController.h"
#include "guild/farm/GuildFarmProperties.h"
#include "kit/Navigation.h"
#include "ui/frame/ScreenMoves.h"

namespace Trovenna {

namespace {

struct InfoSort {
    QString text, key;
};
// An index into SortsOf, where 1 is "rank-desc". It holds for each tab because the two ranking
// sorts come first in all of them.
constexpr int BestFirst = 1;

// The position in this list is the option's index in the dropdown, so the texts and keys must be
// built here together. Index 3 is "gh.in_farm_date-asc" for the farm, but "name-desc" for horse
// owners and "user_name-desc" for members.
QList<InfoSort> SortsOf(GuildInfoTab tab) {
    QList<InfoSort> sorts{{"Ranking ASC", "rank-asc"}, {"Ranking DESC", "rank-desc"}};
    if (tab == GuildInfoTab::HORSE_FARM)
        sorts += {{"Join Farm Newest", "gh.in_farm_date-desc"}, {"Join Farm Oldest", "gh.in_farm_date-asc"}};
    const QString name = tab == GuildInfoTab::HORSE_FARM    ? "gh.name"
                         : tab == GuildInfoTab::HORSE_OWNER ? "name"
                                                            : "user_name";
    return sorts << InfoSort{"Name ASC", name + "-asc"} << InfoSort{"Name DESC", name + "-desc"};
}

}  // namespace

std::array<std::pair<Toggle*, GuildInfoTab>, 3> GuildInfoWindow::Tabs() {
    using enum GuildInfoTab;
    return {{{&tgHorseFarm, HORSE_FARM}, {&tgHorseOwner, HORSE_OWNER}, {&tgMember, MEMBER}}};
}

PagedListBase& GuildInfoWindow::CurrentList() {
    if (IsFarm()) return scrollViewHorseFarm;
    return scrollViewMember;
}

void GuildInfoWindow::AddListeners() {
    for (const auto& [toggle, tab] : Tabs()) {
        toggle->SetGroup(&m_tabs);
        toggle->changed.AddListener(this, [this, tab = tab](bool isOn) {
            // The toggle that is switched off reports too; only the one switched on opens a tab.
            if (isOn) OpenTab(tab);
        });
    }
    scrollViewHorseFarm.FilterByRegion(dropDownRegion, PagedListBase::SamePage);
    dropdownSort.changed.AddListener(this, &GuildInfoWindow::OnValueSortChanged);
    btnMyHorse.changed.AddListener(this, [this](bool isOn) { scrollViewHorseFarm.Filter("myHorse", isOn); });
    btnOnMarket.changed.AddListener(
        this, [this](bool isOn) { scrollViewHorseFarm.Filter("status", isOn ? "ON_MARKET" : ""); });
    scrollViewHorseFarm.NarrowedBy(btnMyHorse, btnOnMarket);
    btnSearch.clicked.AddListener(this, [this] {
        CurrentList().AskForSearch("Search", IsFarm() ? "Horse name or Token id" : "Username, wallet address",
                                   &_searchName);
    });
    btnPutToGuild.clicked.AddListener(this, &GuildInfoWindow::OnPutToGuild);
    btnBack.clicked.AddListener(this, &GuildInfoWindow::OnClickBack);
    Signals::Get<RefreshMemberListSignal>().AddListener(this, &GuildInfoWindow::RefreshMemberList);
}

void GuildInfoWindow::OnPropertiesSet() {
    // A fresh opening starts with _currentTab, which OnClickBack has set to the farm if the window
    // was left that way.
    if (!IsBack()) return OpenTab(_currentTab);
    CurrentList().Reload();  // a horse or a player may have changed meanwhile
}

void GuildInfoWindow::RefreshMemberList() {
    // A list that is already loading is left to finish, and a closed window does nothing.
    if (IsOpen() && !CurrentList().IsLoading()) CurrentList().Reload();
}

void GuildInfoWindow::OpenTab(GuildInfoTab tab) {
    // Set first, because ResetUI and CurrentList both depend on it.
    _currentTab = tab;
    ResetUI();
    const int guildId = Properties().guildId;
    scrollViewHorseFarm.From(
        GuildController::Pages(&GuildController::GetGuildHorseFarm, guildId),
        [](const GuildFarmMyHorseRecord& horse, int) { return GuildHorseFarmElement::ItemFor(horse); });
    // Owners and members differ only in the request and in the tab given to each row, so the
    // source has to be set anew at each change of tab.
    scrollViewMember.From(
        GuildController::Pages(tab == GuildInfoTab::HORSE_OWNER ? &GuildController::GetGuildHorseOwner
                                                                : &GuildController::GetGuildMember,
                               guildId),
        [=](const GuildMemberRecord& member, int) {
            return GuildMemberElement::ItemFor(member, guildId, tab);
        });
    // Only the list in sight is started, from page 1 with 10 rows to a page; the other stays
    // empty.
    CurrentList().Start({{"limit", 10}, {"page", 1}, {"sort", SortsOf(tab)[BestFirst].key}});
}

void GuildInfoWindow::ResetUI() {
    scrollViewHorseFarm.Clear();
    scrollViewMember.Clear();
    // Silent, since a reported change would call OpenTab again from within OpenTab.
    for (const auto& [toggle, tab] : Tabs()) toggle->SetOnSilently(tab == _currentTab);
    btnMyHorse.SetOnSilently(false);
    btnOnMarket.SetOnSilently(false);
    dropDownRegion.SetValueSilently(0);

    QStringList sorts;
    for (const InfoSort& sort : SortsOf(_currentTab)) sorts << sort.text;
    // The options change with the tab, so they are replaced before the default is selected.
    dropdownSort.SetOptions(sorts);
    dropdownSort.SetValueSilently(BestFirst);

    for (Control* control :
         std::initializer_list<Control*>{&btnMyHorse, &btnOnMarket, &dropDownRegion, &scrollViewHorseFarm})
        control->SetShown(IsFarm());
    scrollViewMember.SetShown(!IsFarm());
}

void GuildInfoWindow::OnValueSortChanged(int option) {
    // The key is looked up in the current tab's sorts. An index outside them gives an empty key
    // instead of failing.
    CurrentList().Filter("sort", SortsOf(_currentTab).value(option).key, PagedListBase::SamePage);
}

void GuildInfoWindow::OnPutToGuild() {
    // The watch is taken at the click and asked when the horses arrive. If the player has moved on
    // by then, no window opens over the new screen.
    const auto choose = [this, isHere = ScreenMoves::Watch()](const HorseDetailListData& horses) {
        if (!isHere()) return;
        OpenMenuWindow(ScreenIds::GuildRegisterHorseToGuildWindow,
                       std::make_shared<GuildRegisterHorseToGuildWindowProperties>(
                           horses, GuildPutHorseStatus::PutHorseToGuildFarm, Properties().guildId));
    };
    GuildController::Instance()->GetGuildMyHorseOnFarm({{"limit", 10}, {"page", 1}}, {this, choose});
}

void GuildInfoWindow::OnClickBack() {
    // Must come before the tab is reset: once the farm is current, CurrentList would no longer
    // name the members' list that may be in use.
    CurrentList().Clear();
    _currentTab = GuildInfoTab::HORSE_FARM;
    UI_Close();
}

}  // namespace Trovenna
