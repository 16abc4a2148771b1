#include "farm/lending/LendingWindow.h"

#include "core/GameApp.h"
#include "farm/lending/LendingController.h"
#include "kit/GameConstant.h"
#include "kit/Questions.h"
#include "routes/ProfileRoutes.h"

namespace Trovenna {

namespace {

std::shared_ptr<LendingItemData> MakeLendingCard(const LendingRecord& record, int) {
    return std::make_shared<LendingItemData>(std::make_shared<LendingRecord>(record));
}

}  // namespace

std::array<std::pair<Toggle*, LendingScreen>, 4> LendingWindow::Tabs() {
    using enum LendingScreen;
    return {
        {{&tgMarket, MARKET}, {&tgMyAsset, MY_ASSET}, {&tgMyBorrow, MY_BORROW}, {&tgMyLending, MY_LENDING}}};
}

void LendingWindow::AddListeners() {
    gridView.From(
        [this](const ParameterTable& query, const CallbackFor<LendingResponse>& answer) {
            LendingController::Instance()->RequestPage(_currentScreen, query, answer);
        },
        MakeLendingCard);
    for (const auto& [toggle, tab] : Tabs()) {
        toggle->SetGroup(&m_tabs);
        toggle->changed.AddListener(this, [this, tab = tab](bool isOn) {
            if (isOn) OpenTab(tab);
        });
    }

    AddChoices();
    for (const auto& [toggle, key] :
         {std::pair{&btnMyHorse, "myHorse"}, {&btnOnlyMeCanRent, "onlyYouCanRent"}})
        toggle->changed.AddListener(this, [this, key = key](bool isOn) {
            Narrow({{key, isOn ? ParameterValue(true) : ParameterValue()}});
        });
    gridView.NarrowedBy(txtSearch, filterDropDown, filterMyAssetDropDown, filterMyLendingDropDown,
                        regionDropdown, btnMyHorse, btnOnlyMeCanRent);
    btnSearch.clicked.AddListener(this, [this] { Narrow({{"horseName", txtSearch.GetText()}}); });
    txtSearch.submitted.AddListener(this, [this](const QString&) { btnSearch.Press(); });

    btnBack.clicked.AddListener(this, &LendingWindow::OnClickBack);
    btnLogin.clicked.AddListener(this, [] { RequireWallet(); });
    btnYourProfit.clicked.AddListener(this, &LendingWindow::OnOpenProfitSharing);
    Signals::Get<OnResetUIStatus>().AddListener(this, &LendingWindow::ResetUIStatus);
}

void LendingWindow::AddChoices() {
    using namespace GameConstant;
    const auto kind = [](const QString& text, const char* status, const char* type) {
        return Choice{text, {{"lendingStatus", status}, {"lendingType", type}}};
    };
    const auto by = [](const QString& text, const char* key, const char* value) {
        return Choice{text, {{key, value}}};
    };
    const Choice pricing = kind("Pricing", "", AVAILABLE_PRICING),
                 sharing = kind("Share revenue", "", SHARE_REVENUE);
    const Choice listed = kind("On market", STATUS_LENDING, ""),
                 rented = kind("Borrowed", STATUS_BORROWED, "");
    const Choice lowId = by("Lowest ID first", "sort", "horse_id-asc"),
                 highId = by("Highest ID first", "sort", "horse_id-desc");

    Offer(filterDropDown, {kind("All contracts", "", ""), pricing, sharing});
    Offer(filterMyLendingDropDown, {kind("All lendings", "", ""), listed, rented, pricing, sharing});
    Offer(filterMyAssetDropDown, {kind("All horses", "", ""), kind("Available", STATUS_AVAILABLE, ""),
                                  kind("In farm", STATUS_IN_FARM, ""), listed, rented});
    Offer(sortMarketDropDown, {by("Newest first", "sort", "lending_date-desc"),
                               by("Oldest first", "sort", "lending_date-asc"), lowId, highId});
    Offer(sortDropDown, {lowId, highId});
    regionDropdown.changed.AddListener(this, [this](int) { Narrow({{"region", regionDropdown.Chosen()}}); });
}

void LendingWindow::Offer(DropDown& dropDown, const QList<Choice>& choices) {
    QStringList texts;
    for (const Choice& choice : choices) texts << choice.text;
    dropDown.SetOptions(texts);
    dropDown.changed.AddListener(this, [this, choices](int index) { Narrow(choices.value(index).values); });
}

/// The page stays the same. Empty values aren't sent.
void LendingWindow::Narrow(const ParameterTable& values) {
    for (const auto& [key, value] : values) gridView.query[key] = value;
    gridView.GoTo(gridView.query.Value("page").ToInt());
}

void LendingWindow::OnPropertiesSet() {
    // The page is of the tab that was asked for last.
    const LendingScreen tab = LendingController::Instance()->CurrentLendingScreen();
    _currentScreen = tab == LendingScreen::NONE ? LendingScreen::MARKET : tab;
    ResetUIStatus();
    ShowControls();
    gridView.Show(Properties().Data, MakeLendingCard);
}

void LendingWindow::OpenTab(LendingScreen tab) {
    _currentScreen = tab;
    ResetUIStatus();
    ShowControls();
    if (tab == LendingScreen::MY_ASSET && !RequireWallet()) return gridView.Clear();
    gridView.Start(LendingController::FirstQuery(tab));
}

void LendingWindow::ResetUIStatus() {
    LendingController::Instance()->BeginTab(_currentScreen);
    gridView.query = LendingController::FirstQuery(_currentScreen);
    txtSearch.SetTextSilently({});
    for (DropDown* choice :
         std::initializer_list<DropDown*>{&filterDropDown, &filterMyAssetDropDown, &filterMyLendingDropDown,
                                          &sortMarketDropDown, &sortDropDown, &regionDropdown})
        choice->SetValueSilently(0);
    btnMyHorse.SetOnSilently(false);
    btnOnlyMeCanRent.SetOnSilently(false);
    for (const auto& [toggle, tab] : Tabs()) toggle->SetOnSilently(tab == _currentScreen);
}

void LendingWindow::ShowControls() {
    using enum LendingScreen;
    const LendingScreen tab = _currentScreen;
    filterDropDown.SetShown(tab == MARKET || tab == MY_BORROW);
    filterMyAssetDropDown.SetShown(tab == MY_ASSET);
    filterMyLendingDropDown.SetShown(tab == MY_LENDING);
    sortMarketDropDown.SetShown(tab == MARKET);
    sortDropDown.SetShown(tab != MARKET);
    btnMyHorse.SetShown(tab == MARKET);
    btnOnlyMeCanRent.SetShown(tab == MARKET);
    btnYourProfit.SetShown(tab == MY_LENDING);

    const bool lacksWallet = tab == MY_ASSET && !GameApp::Instance()->IsLoginViaWallet;
    objWarningLoginMetamask.SetShown(lacksWallet);
    for (Selectable* control : std::initializer_list<Selectable*>{&filterMyAssetDropDown, &sortDropDown,
                                                                  &regionDropdown, &txtSearch, &btnSearch})
        control->SetInteractable(!lacksWallet);
}

void LendingWindow::OnClickBack() {
    _currentScreen = LendingScreen::MARKET;
    ResetUIStatus();
    gridView.Clear();
    Hide();
    Signals::Get<OnActiveMenuStreamSignal>().Dispatch(true);
}

void LendingWindow::OnOpenProfitSharing() {
    ResetUIStatus();
    Trovenna::Show<OnShowLendingProfitSharingWindow>();
}

}  // namespace Trovenna
