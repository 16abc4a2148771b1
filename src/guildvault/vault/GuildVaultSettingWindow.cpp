/*
 * Runs the two tabs of the guild vault window: holdings by kind, and reward templates. Listeners
 * are set up once, and then each change of tab goes through ShowHoldings or ShowTemplates, which
 * first call ControlMainTabs to clear both lists and swap the controls, and then start one list at
 * page 1. Both tab rows are locked while either list loads. The template list sends its requests
 * through FetchListGuildRewardSetting, where a pair of flags lets a search replace one request.
 */
#include "guildvault/vault/GuildVaultSettingWindow.h"

#include "api/DownloadSpriteManager.h"
#include "api/GuildApiHelper.h"
#include "guildvault/vault/OwnGuild.h"
#include "kit/Navigation.h"
#include "ui/popups/SearchPopupProperties.h"

namespace Trovenna {

namespace {

constexpr int VaultRowsOnPage = 10;

// Options and sent values run in parallel by index, so both must grow together. With "All types"
// at 0 and HEAD first among the values, index 1 shows HEAD and sends "HEAD", while index 0 goes
// with an empty value.
void OfferFilter(PagedListBase& list, DropDown& choice, const QString& key, const QString& all,
                 const QStringList& values, Sprite (*pictureOf)(const QString&)) {
    std::vector<DropDown::Option> options{{all, {}}};
    QList<ParameterValue> sent{{}};
    for (const QString& value : values) {
        options.push_back({value, pictureOf(value)});
        sent << value;
    }
    choice.SetOptions(options);
    list.FilterBy(choice, key, sent);
}

}  // namespace

void GuildVaultSettingWindow::AddListeners() {
    _btnBack.clicked.AddListener(this, [] { CloseMenuWindow(ScreenIds::GuildVaultSettingWindow); });
    for (Toggle* tab : {&_tgGuildVault, &_tgRewardSetting}) {
        tab->SetGroup(&m_mainTabs);
        tab->changed.AddListener(this, [this](bool isOn) {
            // A change of tab also reports the toggle that went off; without this check the lists
            // would be started for that one too.
            if (!isOn) return;
            if (_tgRewardSetting.IsOn())
                ShowTemplates();
            else
                ShowHoldings(GuildVaultItemType::COIN);
        });
    }
    for (PagedListBase* list : std::initializer_list<PagedListBase*>{&_guildVaultSettingScrollView,
                                                                     &_guildRewardSettingScrollView}) {
        list->manner = Reading::Quiet;
        // The button serves as the context object, so Qt drops the connection when either the list
        // or the button is destroyed.
        QObject::connect(list, &PagedListBase::stateChanged, &_btnBack, [this] { LockTabsWhileLoading(); });
    }
    ListenToVault();
    ListenToTemplates();
}

void GuildVaultSettingWindow::OnPropertiesSet() {
    const bool showsVault = Properties().IsShowGuildVaultScreen;
    _textTitle.SetText(showsVault ? "GUILD VAULT" : "REWARD TEMPLATE");
    if (showsVault)
        ShowHoldings(GuildVaultItemType::COIN);
    else
        ShowTemplates();
    for (const BoostType collection : {BoostType::ENERGY, BoostType::DOPING})
        DownloadSpriteManager::Instance()->CachedGuildRewardAvatarSprites(EnumName(collection));
}

// Both lists and both panels are closed whichever tab is open, so nothing of this visit is on show
// at the next.
void GuildVaultSettingWindow::WhileHiding() {
    _guildVaultSettingScrollView.Clear();
    _guildRewardSettingScrollView.Clear();
    _guildVaultDonationPanel.Hide();
    _guildRewardPackageSettingPanel.OnClose();
}

// Shared first step of both tabs. It has to run before a list is started, because it clears both
// of them. The toggle is set silently, since its listener would call ShowHoldings or ShowTemplates
// again.
void GuildVaultSettingWindow::ControlMainTabs(bool showsTemplates) {
    (showsTemplates ? _tgRewardSetting : _tgGuildVault).SetOnSilently(true);
    _guildVaultSettingScrollView.Clear();
    _guildRewardSettingScrollView.Clear();
    _guildVaultSettingScrollView.SetShown(!showsTemplates);
    _guildRewardSettingScrollView.SetShown(showsTemplates);
    _btnDonate.SetShown(!showsTemplates);
    // Every member may see the templates, but the button to create one is left to the guild's
    // master.
    _btnCreateRewardPackage.SetShown(showsTemplates && OwnGuild::IsLedByPlayer());
}

void GuildVaultSettingWindow::LockTabsWhileLoading() {
    // One list still loading is enough to lock all six toggles, so a second tab cannot be picked
    // while an answer is due.
    const bool isLoading =
        _guildVaultSettingScrollView.IsLoading() || _guildRewardSettingScrollView.IsLoading();
    for (Toggle* tab : {&_tgGuildVault, &_tgRewardSetting}) tab->SetInteractable(!isLoading);
    for (Toggle* tab : KindTabs()) tab->SetInteractable(!isLoading);
}

// The vault

void GuildVaultSettingWindow::ListenToVault() {
    // Each closure takes its own copy of the counter before it moves on, so the first tab gets 0,
    // the next 1, up to 3. The tabs must therefore stand in the order of the enum's values.
    for (int kind = 0; Toggle * tab : KindTabs()) {
        tab->SetGroup(&m_kindTabs);
        tab->changed.AddListener(this, [this, kind = GuildVaultItemType(kind++)](bool isOn) {
            if (isOn) ShowHoldings(kind);
        });
    }
    OfferFilter(_guildVaultSettingScrollView, _dropdownTypeForNftTab, "type", "All types",
                {"HEAD", "BODY", "LEG", "SKIN"}, RewardSprite);
    OfferFilter(_guildVaultSettingScrollView, _dropdownRarityForNftTab, "rarity", "All rarities",
                {"COMMON", "RARE", "EPIC", "LEGENDARY", "MYTHIC"}, RaritySprite);
    _btnDonate.clicked.AddListener(this, &GuildVaultSettingWindow::OnDonate);
}

// Order matters: the tab, the kind and the filters are settled first, and the list is started
// last. The toggle is set silently because its listener calls this method.
void GuildVaultSettingWindow::ShowHoldings(GuildVaultItemType kind) {
    ControlMainTabs(false);
    mCurrentGuildVaultTab = kind;
    KindTabs()[std::size_t(kind)]->SetOnSilently(true);
    for (DropDown* filter : {&_dropdownTypeForNftTab, &_dropdownRarityForNftTab}) {
        filter->SetShown(kind == GuildVaultItemType::NFT);
        // Index 0 is the "All" entry. Setting it silently keeps the filter from sending a request
        // of its own just before the list starts.
        filter->SetValueSilently(0);
    }

    using enum GuildVaultItemType;
    switch (kind) {
        case COIN:
            return ListHoldingsFrom(GuildApiHelper::GetGuildVaultCoinReward);
        case NFT:
            return ListHoldingsFrom(GuildApiHelper::GetGuildVaultNftReward);
        case NON_NFT:
            return ListHoldingsFrom(GuildApiHelper::GetGuildVaultNonNftReward);
        case NFT_TICKET:
            return ListHoldingsFrom(GuildApiHelper::GetGuildVaultNftTicketReward);
    }
}

// The response type follows from the endpoint passed in, so the four kinds share this code. The
// second closure is generic for the same reason: each record type converts into the variant of
// GuildVaultSettingData.
template <class Response>
void GuildVaultSettingWindow::ListHoldingsFrom(Holdings<Response> endpoint) {
    _guildVaultSettingScrollView.From(
        [endpoint, id = OwnGuild::Id()](const ParameterTable& query, const CallbackFor<Response>& answer) {
            endpoint(id, query, answer);
        },
        [](const auto& record, int place) { return std::make_shared<GuildVaultSettingData>(place, record); });
    _guildVaultSettingScrollView.Start({{"limit", VaultRowsOnPage}, {"page", 1}});
}

void GuildVaultSettingWindow::OnDonate() {
    // The donation may finish after the window was hidden or the tab changed, so both are checked
    // first. The kind is read when this runs, so a player who moved from coins to tickets
    // meanwhile gets tickets reloaded.
    const auto refresh = [this] {
        if (IsOpen() && _tgGuildVault.IsOn()) ShowHoldings(mCurrentGuildVaultTab);
    };
    _guildVaultDonationPanel.Setup(mCurrentGuildVaultTab, {this, refresh});
}

// The templates

void GuildVaultSettingWindow::ListenToTemplates() {
    // Unlike the vault list, whose source changes with each kind, this list gets its source once.
    auto& list = _guildRewardSettingScrollView;
    list.From(
        [this](const ParameterTable& query, const CallbackFor<GuildRewardPackageSettingResponse>& answer) {
            FetchListGuildRewardSetting(query, answer);
        },
        [this, &list](const GuildRewardPackageSettingRecord& record, int place) {
            return std::make_shared<GuildRewardSettingData>(GuildRewardSettingData{
                place, record, {this, [&list] { list.Reload(); }}, {this, [this](int id) {
                                                                        EditRewardPackageCallback(id);
                                                                    }}});
        });
    list.NarrowedWhile([this] { return m_showsSearch; }, [] {});  // it holds for one request
    list.loaded.AddListener(this, [this, &list] {
        // A search counts just its matches, so it must not decide whether there is room for
        // another template. With 24 templates the button is off, as 24 < 24 is false; a search
        // with one match would otherwise switch it on.
        if (!m_showsSearch) _btnCreateRewardPackage.SetInteractable(list.Total() < rMaximumPackageRewards);
    });

    _dropdownSortWithPackageCodeNameOrder.SetOptions(QStringList{"Code A to Z", "Code Z to A"});
    _dropdownSortWithPackageCodeNameOrder.changed.AddListener(this, [&list](int index) {
        // The page now open is passed along with the new order.
        list.Filter("sort", index == 0 ? "package_code-asc" : "package_code-desc", list.Page());
    });
    _btnSearch.clicked.AddListener(this, &GuildVaultSettingWindow::OnSearchWithPackageCode);
    _btnCreateRewardPackage.clicked.AddListener(this, [this] {
        const auto refresh = [this] {
            if (IsOpen() && _tgRewardSetting.IsOn()) ShowTemplates();
        };
        // Id 0 stands for a new template; the panel gets the refresh as its first callback here,
        // and as its second for an edit.
        _guildRewardPackageSettingPanel.Setup({this, refresh}, {}, 0);
    });
}

void GuildVaultSettingWindow::ShowTemplates() {
    ControlMainTabs(true);
    // Takes back the choice of order, to match a start without "sort" in the query. It is silent
    // because the listener would filter the list at once.
    _dropdownSortWithPackageCodeNameOrder.SetValueSilently(-1);
    _guildRewardSettingScrollView.Start({{"limit", VaultRowsOnPage}, {"page", 1}});
}

void GuildVaultSettingWindow::FetchListGuildRewardSetting(
    const ParameterTable& query, const CallbackFor<GuildRewardPackageSettingResponse>& answer) {
    // Takes the mark and clears it in one step. After a search m_showsSearch is true and
    // m_searchesNext false; the next request, such as a page turn, finds false and sends the
    // list's own query again.
    m_showsSearch = std::exchange(m_searchesNext, false);
    // Replaces the whole query, so a chosen order is not sent with a search.
    const ParameterTable search{{"search", mSearchName}, {"page", 1}, {"limit", VaultRowsOnPage}};
    GuildApiHelper::GetListItemRewardSettings(OwnGuild::Id(), m_showsSearch ? search : query, answer);
}

void GuildVaultSettingWindow::OnSearchWithPackageCode() {
    auto search = std::make_shared<SearchPopupProperties>();
    search->Title = "Search";
    search->Placeholder = "Package Code";
    search->LastSearchName = mSearchName;
    // The name counts as current just while the rows come from a search that did not fail;
    // LastSearchName is passed in either case.
    if (m_showsSearch && !_guildRewardSettingScrollView.HasFailed()) search->CurrentSearchName = mSearchName;
    search->OnSearch = {this, [this](const QString& text) {
                            mSearchName = text;
                            // Must be set before GoTo, whose request reads it in
                            // FetchListGuildRewardSetting.
                            m_searchesNext = true;
                            _guildRewardSettingScrollView.GoTo(1);
                        }};
    OpenPopup(ScreenIds::SearchPopup, search);
}

void GuildVaultSettingWindow::EditRewardPackageCallback(int packageId) {
    // An id of 0 would open the panel for a new template, so an edit without a real id stops here.
    if (packageId <= 0) return;
    _guildRewardPackageSettingPanel.Setup({}, {this, [this] { _guildRewardSettingScrollView.Reload(); }},
                                          packageId);
}

}  // namespace Trovenna
