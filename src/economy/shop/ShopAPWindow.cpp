/*
 * Runs the shop window. The menu picks a shelf, ShowShelf fits the filters to it, ChooseSource
 * tells the list where its rows come from, and Load turns the filters into a query and asks for a
 * page. These steps share m_shelf, _searchName and _currentPage, so the shelf must be stored
 * before the source is chosen or a page loaded. Offers and owned things become the same kind of
 * record, which lets one grid and one details popup serve both. Signals bring in searches, new
 * balances and changes of stock.
 */
#include "economy/shop/ShopAPWindow.h"

#include "api/NetworkManager.h"
#include "base/StringUtils.h"
#include "core/GameApp.h"
#include "economy/shop/SearchShopAPPopup.h"
#include "economy/shop/ShopController.h"
#include "economy/shop/ShopItemInformationPopup.h"
#include "ui/ScreenIds.h"
#include "ui/popups/SearchPopupProperties.h"

namespace Trovenna {

namespace {

using enum ShopItemInformationSpace;
using ShopItem = ShopAPHorseItemScrollViewItemData;

std::shared_ptr<ShopItem> ItemFor(const ItemShopRecord& record, ShopItemInformationSpace space) {
    auto item = std::make_shared<ShopItem>(ShopItem{std::make_shared<ItemShopRecord>(record), space});
    // Owned boosters and pieces are turned into records without an owner, so the player is filled
    // in here.
    if (space == Inventory)
        item->Data->owner = {.name = GameApp::Instance()->UserInfomation.name,
                             .id = NetworkManager::Instance()->UserInfo().user_id};
    return item;
}

void ShowDetails(const std::shared_ptr<ShopItem>& item) {
    auto details = std::make_shared<ShopItemInformationProperties>();
    details->itemRecord = *item->Data;
    details->shopItemInformationSpace = item->shopItemInformationSpace;
    OpenPopup(ScreenIds::ShopItemInformationPopup, details, Opening::Over);
}

}  // namespace

void ShopAPWindow::AddListeners() {
    distributor.SetOptions(QStringList{"All", "System's Items", "User's Items"});
    distributor.SetTitle("Distributor");
    rarity.SetOptions(QStringList{"All", "Common", "Rare", "Epic", "Legendary", "Mythic"});
    rarity.SetTitle("Rarity");
    // A changed filter starts again at page 1, since the narrower result may not reach the page
    // shown before.
    for (DropDown* filter : {&distributor, &rarity, &sort})
        filter->changed.AddListener(this, [this](int) { Load(1); });
    yourItems.changed.AddListener(this, [this](bool) { Load(1); });
    items.NarrowedBy(distributor, rarity, yourItems);
    items.NarrowedWhile([this] { return !_searchName.isEmpty(); }, [this] { ShowSearch({}); });
    menu.chosen.AddListener(this, &ShopAPWindow::ShowShelf);

    items.manner = Reading::Quiet;
    items.WhenTapped(ShowDetails);
    // Remembers the page that did load, so that the same shelf can open there again.
    items.loaded.AddListener(this, [this] { _currentPage = items.Page(); });
    btnLogin.clicked.AddListener(this, [] { RequireWallet(); });
    btnBack.clicked.AddListener(this, ReturnHomeAndRefresh);
    btnSearch.clicked.AddListener(this, [this] {
        auto search = std::make_shared<SearchShopAPPopupProperties>();
        search->CurrentSearchName = _searchName;
        OpenPopup(ScreenIds::SearchShopAPPopup, search);
    });

    Signals::Get<OnSearchShopAPByName>().AddListener(this, &ShopAPWindow::Search);
    const auto reload = [this] {
        // While the login or coming-soon panel is up there is no list to renew.
        if (IsOpen() && items.IsShown()) items.Reload();
    };
    Signals::Get<OnShopChanged>().AddListener(this, reload);
    Signals::Get<OnOfferRefused>().AddListener(this, reload);
    Signals::Get<UpdateInGameTokenUISignal>().AddListener(this, &ShopAPWindow::ShowBalances);
    Signals::Get<UpdateUserTokenUISignal>().AddListener(this, &ShopAPWindow::ShowBalances);
}

void ShopAPWindow::OnPropertiesSet() {
    GameApp::Instance()->homeAction = HomeAction::NONE;
    GameApp::Instance()->ShopStartMenu = ShopMenu::DEFAULT;
    if (!ShopController::Instance()->KnowsFee()) ShopController::Instance()->GetItemShopsMasterData();
    GameApp::Instance()->CatchUpWithTransactions();
    ShowBalances();
    // Search and filters are reset before the menu opens, because the shelf it chooses leads to
    // Load, which reads them. The filters are set without notice, as each notice would send a
    // request of its own.
    ShowSearch({});
    distributor.SetValueWithoutNotifyCustom(0);
    rarity.SetValueWithoutNotifyCustom(0);
    menu.Open(Properties().StartMenu);
}

void ShopAPWindow::WhileHiding() {
    items.Clear();
    menu.Close();
    Signals::Get<SetInputFileSignal>().Dispatch({});
}

void ShopAPWindow::ShowOnly(const Control& part) {
    items.Clear();
    // Parts are compared by address, so the argument must be one of these three; anything else
    // would hide them all. The filters and the search button follow the list.
    for (Control* each : std::array<Control*, 3>{&items, &objLoginMetamask, &objComingSoon})
        each->SetShown(each == &part);
    objFilters.SetShown(items.IsShown());
    btnSearch.SetInteractable(items.IsShown());
}

void ShopAPWindow::ShowShelf(const ShopShelf& shelf) {
    // Without a wallet the login panel takes the list's place, and m_shelf stays the shelf listed
    // before.
    if (shelf.IsMarket() && !RequireWallet()) return ShowOnly(objLoginMetamask);
    ShowOnly(items);
    // Stores the new shelf and compares it with the old one: leaving page 3 and choosing the same
    // shelf loads page 3 again, while another shelf starts at 1.
    if (std::exchange(m_shelf, shelf) != shelf) _currentPage = 1;

    QStringList sorts;
    for (const ShopShelf::Sort& each : shelf.Sorts()) sorts << each.title;
    sort.SetOptions(sorts);
    sort.SetTitle("Sort by");
    distributor.SetShown(shelf.IsMarket());
    // Load reads this filter even while it is hidden, so an old choice would go on narrowing a
    // shelf that doesn't show it.
    if (!shelf.IsMarket()) distributor.SetValueWithoutNotifyCustom(0);
    yourItems.SetShown(shelf.IsMarket());
    yourItems.SetOnSilently(false);

    ChooseSource();
    Load(_currentPage);
}

void ShopAPWindow::ChooseSource() {
    // The space is captured by value, so rows keep the one they were asked for even if m_shelf
    // changes meanwhile.
    const auto offer = [space = m_shelf.space](const ItemShopRecord& record, int) {
        return ItemFor(record, space);
    };
    const auto ownBooster = [](const BoostRecord& booster, int) {
        return ItemFor({.amount = booster.amount, .boost = booster.boost, .id = booster.id}, Inventory);
    };
    const auto ownPiece = [](const WeaponData& piece, int) { return ItemFor({.item = piece}, Inventory); };
    if (m_shelf.space != Inventory)
        items.From(ShopController::GetItemShops, offer);
    else if (m_shelf.HoldsBoosters())
        items.From(ShopController::GetInventoryBoostItem, ownBooster);
    else
        items.From(ShopController::GetInventoryWeaponItem, ownPiece);
}

void ShopAPWindow::Load(int page) {
    // The order must match the options set in AddListeners, as both are read by position: "Epic"
    // is entry 3 and sends "EPIC". "All" is entry 0 and sends nothing.
    static const QStringList distributors{"", "SYSTEM", "USER"};
    static const QStringList rarities{"", "COMMON", "RARE", "EPIC", "LEGENDARY", "MYTHIC"};
    // The query is built afresh each time, so "yourItems" doesn't linger after the toggle is
    // switched off.
    items.query = m_shelf.Query();  // empty values aren't sent
    items.query["distributor"] = distributors.value(distributor.Value());
    items.query["rarity"] = rarities.value(rarity.Value());
    // The fallback covers a shelf without sorts or a position outside its list.
    items.query["sort"] = m_shelf.Sorts().value(sort.Value(), {"", ""}).value;
    items.query["search"] = _searchName;
    if (yourItems.IsOn()) items.query["yourItems"] = true;
    items.GoTo(page);
}

void ShopAPWindow::Search(const QString& name) {
    // A search that arrives while no list is shown is dropped, and the name in use stays.
    if (!IsOpen() || !items.IsShown()) return;
    ShowSearch(name);
    Load(1);
}

void ShopAPWindow::ShowSearch(const QString& name) {
    _searchName = name;
    // Only the label goes through GetStringName; the query uses _searchName as it was given.
    txtSearch.SetText(RichText::Escape(StringUtils::GetStringName(name, 14)));
}

void ShopAPWindow::ShowBalances() {
    const GameApp& app = *GameApp::Instance();
    txtOrva.SetText(StringUtils::GetNumberFormat(app.GetResourcesAmount("ORVA_NEW")));
    txtTalin.SetText(StringUtils::GetNumberFormat(app.GetResourcesAmount("TALIN_NEW")));
    txtSeko.SetText(StringUtils::GetNumberFormat(app.GetTokenAmount("SEKO")));
}

}  // namespace Trovenna
