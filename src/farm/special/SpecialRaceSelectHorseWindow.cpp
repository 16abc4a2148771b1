/*
 * Lets the player browse their own horses and register or withdraw the one in view. Open fetches
 * the first page before it shows the window; the page travels in the properties, and
 * OnPropertiesSet puts it in the strip. Later pages come through Send, and Keeper stores each full
 * record by horse id while the strip gets the avatar's item. Moving to a horse goes through
 * InitHorseDataUI, which updates the sheet, the strip and the buttons and asks for more rows near
 * the end.
 */
#include "farm/special/SpecialRaceSelectHorseWindow.h"

#include "api/MainMenuApiHelper.h"
#include "base/StringUtils.h"
#include "core/Messages.h"
#include "engine/data/EnumNames.h"
#include "farm/special/SpecialRaceState.h"
#include "kit/Texts.h"
#include "routes/BalanceSignals.h"
#include "routes/ProfileRoutes.h"

namespace Trovenna {

namespace {
constexpr int HorsesAhead = 4;  // the next page is asked for from the fourth horse before the end
constexpr double SecondsUntilNextTry = 2;
}  // namespace

void SpecialRaceSelectHorseWindow::OpenToAdd(Reading& reading) {
    if (RequireWallet()) Open(true, reading);
}

void SpecialRaceSelectHorseWindow::Open(bool isAddHorse, Reading& reading) {
    const auto open = [isAddHorse](const HorseDetailListData& page) {
        SpecialRaceSelectHorseProperties choice;
        choice.ListHorse = page;
        choice.IsAddHorse = isAddHorse;
        choice.Screen = GameApp::Instance()->SpecialRaceScreen;
        Trovenna::Show<OnShowSpecialRaceSelectHorseWindow>(choice);
    };
    Send(isAddHorse, FirstQuery(), reading.Into(Reading::Told, open));
}

void SpecialRaceSelectHorseWindow::Send(bool isAddHorse, const ParameterTable& query,
                                        const CallbackFor<HorseDetailListDataResponse>& answer) {
    if (isAddHorse)
        MainMenuApiHelper::GetMyHorse(query, answer);
    else if (SpecialRaceState::IsHistory())
        MainMenuApiHelper::GetMyHorseInOldFarm(query, answer);
    else
        MainMenuApiHelper::GetMyHorseInCurrentFarm(query, answer);
}

SpecialRaceSelectHorseWindow::SpecialRaceSelectHorseWindow() {
    strip.loaded.AddListener(this, &SpecialRaceSelectHorseWindow::OnPageLoaded);
    QObject::connect(&strip, &PagedListBase::stateChanged, &btnSelect, [this] { OnStripChanged(); });
    strip.FilterByRegion(dropDownRegion);
    strip.From(
        [this](const ParameterTable& query, const CallbackFor<HorseDetailListDataResponse>& answer) {
            Send(Properties().IsAddHorse, query, answer);
        },
        Keeper());
}

void SpecialRaceSelectHorseWindow::AddListeners() {
    const Callback<> close{this, &SpecialRaceSelectHorseWindow::OnClickBack};
    btnBack.clicked.AddListener(this, &SpecialRaceSelectHorseWindow::OnClickBack);
    // The id is looked up at the click, so the transfer takes the horse then in view, whatever the
    // player browses to afterwards.
    btnSelect.clicked.AddListener(this, [=, this] { m_transfer.Add(HorseIdAt(_currentIndex), close); });
    btnWithdraw.clicked.AddListener(this,
                                    [=, this] { m_transfer.Withdraw(HorseIdAt(_currentIndex), close); });
    btnPrevious.clicked.AddListener(this, [this] { Browse(_currentIndex - 1); });
    // Wraps within the rows loaded so far: from index 11 of 12 rows it leads to 12 % 12 = 0.
    // ShowButtons turns the button off without rows, which keeps the divisor above zero.
    btnNext.clicked.AddListener(this, [this] { Browse((_currentIndex + 1) % strip.rows.Count()); });
    selectBox.changed.AddListener(this, &SpecialRaceSelectHorseWindow::OnValueChanged);
    Signals::Get<LoadHorseProfile>().AddListener(this, &SpecialRaceSelectHorseWindow::OnClickSubAvatar);
    Signals::Get<OnSetInteractable>().AddListener(this, [this](bool) { ShowButtons(); });
}

void SpecialRaceSelectHorseWindow::OnPropertiesSet() {
    txtTitle.SetText(EnumName(Properties().Screen));
    btnSelect.SetShown(Properties().IsAddHorse);
    btnWithdraw.SetShown(!Properties().IsAddHorse);
    dropDownRegion.SetValueSilently(0);

    // The old records go before Show, since Keeper fills _horseDetails again from the page handed
    // in. The query is set back to the first page's, so that loading more carries on from there.
    strip.Clear();
    _horseDetails.clear();
    strip.query = FirstQuery();
    strip.Show(Properties().ListHorse, Keeper());
}

void SpecialRaceSelectHorseWindow::OnClickBack() {
    // A transfer or a message may call back after the window has closed.
    if (IsOpen()) CloseMenuWindow(ScreenIds::SpecialRaceSelectHorseWindow);
}

// The strip

PagedList<SubAvatar>::ItemMaker<HorseDetailData> SpecialRaceSelectHorseWindow::Keeper() {
    return [this](const HorseDetailData& horse, int) {
        _horseDetails[horse.id] = horse;
        return SubAvatar::ItemFor(horse);
    };
}

void SpecialRaceSelectHorseWindow::OnPageLoaded() {
    // Later pages just lengthen the strip and leave the horse in view as it is. A first page,
    // which also comes after a change of region, starts over at index 0 with no horse marked.
    if (strip.Page() > 1) return LoadMoreHorse();

    const bool hasHorses = strip.rows.Count() > 0;
    _horseSelected.clear();
    for (Control* part : std::initializer_list<Control*>{&sheet, &txtTokenId, &txtTotalHorse, &selectBox})
        part->SetShown(hasHorses);
    if (hasHorses) return InitHorseDataUI(0);
    ShowMessage(Properties().IsAddHorse ? "Register to special races farm" : "Withdraw NFT to wallet",
                "THERE IS NO HORSE AVAILABLE", {this, &SpecialRaceSelectHorseWindow::OnClickBack});
}

void SpecialRaceSelectHorseWindow::OnStripChanged() {
    ShowButtons();
    // A change of state cancels the waiting retry, so there is one at most. A failed later page is
    // asked for again after 2 seconds, and a new failure sets the next try; a failed first page is
    // not retried here.
    m_nextTry.Stop();
    if (!strip.HasFailed() || strip.query.Value("page").ToInt() == 1) return;
    m_nextTry = After(SecondsUntilNextTry, [this] { strip.LoadMore(); });
}

void SpecialRaceSelectHorseWindow::LoadMoreHorse() {
    // With 12 rows the bound is 12 - 4 = 8, so the next page is asked for from index 8 on; with 4
    // rows or fewer, from index 0. After a failure the timer in OnStripChanged does the asking.
    if (!strip.HasFailed() && _currentIndex >= strip.rows.Count() - HorsesAhead) strip.LoadMore();
}

// The horse that is shown

void SpecialRaceSelectHorseWindow::Browse(int index) {
    InitHorseDataUI(index);
    strip.rows.ScrollTo(index);
}

void SpecialRaceSelectHorseWindow::OnClickSubAvatar(int horseId) {
    for (int index = 0; index < strip.rows.Count(); ++index)
        if (HorseIdAt(index) == horseId) return InitHorseDataUI(index);
}

void SpecialRaceSelectHorseWindow::InitHorseDataUI(int index) {
    // Set first, because ShowButtons and LoadMoreHorse below work from it.
    _currentIndex = index;
    const HorseDetailData horse = _horseDetails.value(HorseIdAt(index));
    sheet.Init(horse, HorseSheet::ReadOnly);
    sheet.SetOwner(horse.owner.id, {}, {});
    sheet.txtOwner.SetText("Owner: " + Texts::Name(StringUtils::GetStringName(horse.owner.name, 21)));
    txtSelect.SetText("Register " + RichText::Escape(horse.name));
    txtTokenId.SetText(QString::number(horse.token_id));
    txtTotalHorse.SetText(QString("%1/%2").arg(index + 1).arg(strip.Total()));
    selectBox.SetOnSilently(_horseSelected.contains(horse.id));

    strip.rows.SharedContext().SelectedIndex = index;
    for (SubAvatar* cell : strip.rows.LiveCells()) cell->Select(horse.id);  // new cells hear no signal yet
    Signals::Get<OnSelectAvatar>().Dispatch(horse.id);
    ShowButtons();
    LoadMoreHorse();
}

void SpecialRaceSelectHorseWindow::OnValueChanged(bool isOn) {
    // Marks go by horse id, not by index, and InitHorseDataUI reads them back when the player
    // returns to the horse.
    if (isOn)
        _horseSelected.insert(HorseIdAt(_currentIndex));
    else
        _horseSelected.remove(HorseIdAt(_currentIndex));
}

void SpecialRaceSelectHorseWindow::ShowButtons() {
    const bool hasHorses = strip.rows.Count() > 0;
    btnPrevious.SetInteractable(hasHorses && _currentIndex > 0);
    // Goes by the total, not by the loaded rows: of 30 horses the button works up to index 28.
    btnNext.SetInteractable(hasHorses && _currentIndex < strip.Total() - 1);

    // Another region's horses would take the place of the one that the player is agreeing to.
    const bool isChanging = strip.IsLoading() && strip.query.Value("page").ToInt() == 1;
    for (Button* transfer : {&btnSelect, &btnWithdraw})
        transfer->SetInteractable(hasHorses && !isChanging && !m_transfer.IsRunning());
}

}  // namespace Trovenna
