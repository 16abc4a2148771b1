/*
 * Lets the player browse horses in a strip and either register the one in sight or put the ticked
 * ones into a guild; IsPutting() picks the strip, the request and what confirming does. Keeper()
 * stores each horse as its strip item is made, so _currentIndex means the same horse in
 * _horseDetails and in the strip. Showing a horse also asks for more when few loaded ones are left
 * ahead. A new first page drops the ticks and returns to the first horse, and ResetData empties
 * everything on opening and on leaving.
 */
#include "guild/farm/GuildRegisterHorseToGuildWindow.h"

#include "api/GuildApiHelper.h"
#include "base/StringUtils.h"
#include "core/Messages.h"
#include "guild/GuildController.h"
#include "kit/Navigation.h"
#include "routes/BalanceSignals.h"
#include "routes/ProfileRoutes.h"
#include "ui/ScreenIds.h"

namespace Trovenna {

void GuildRegisterHorseToGuildWindow::AddListeners() {
    using Window = GuildRegisterHorseToGuildWindow;
    // Both strips can have the same request, because RequestPage looks up the mode at each call
    // and not while the listeners are being added.
    const auto request = [this](const ParameterTable& query, const Answer& answer) {
        RequestPage(query, answer);
    };
    stripToFarm.From(request, Keeper());
    stripToGuild.From(request, Keeper());
    for (PagedListBase* strip : std::initializer_list<PagedListBase*>{&stripToFarm, &stripToGuild})
        strip->loaded.AddListener(this, &Window::OnPageLoaded);

    dropDownRegion.changed.AddListener(this,
                                       [this](int) { Strip().Filter("region", dropDownRegion.Chosen()); });
    _btnPrevious.clicked.AddListener(this, [this] { Browse(_currentIndex - 1); });
    _btnNext.clicked.AddListener(this, [this] { Browse(_currentIndex + 1); });
    _btnConfirm.clicked.AddListener(this, &Window::OnButtonConfirmClicked);
    _btnBack.clicked.AddListener(this, &Window::Close);

    Signals::Get<LoadHorseProfile>().AddListener(this, &Window::OnClickSubAvatar);
    Signals::Get<Trovenna::OnSubAvatarInitData>().AddListener(this, &Window::OnSubAvatarInitData);
    Signals::Get<Trovenna::OnSubAvatarValueCheckBoxChanged>().AddListener(
        this, &Window::OnSubAvatarValueCheckBoxChanged);
    // The lock is kept apart from the player's choice, so ticking a horse while locked doesn't
    // enable the confirm button.
    Signals::Get<OnSetInteractable>().AddListener(this, [this](bool isFree) {
        m_isLocked = !isFree;
        ShowButtons();
    });
}

void GuildRegisterHorseToGuildWindow::OnPropertiesSet() {
    ResetData();
    _txtTitleWindow.SetText(IsPutting() ? "put horse to guild" : "register horse to guild");
    dropDownRegion.SetValueSilently(0);
    txtTicked.SetShown(IsPutting());
    stripToFarm.SetShown(!IsPutting());
    stripToGuild.SetShown(IsPutting());
    // The first page comes with the properties and is shown without a request. The query is set to
    // match it, as later requests start from there.
    Strip().query = {{"limit", 10}, {"page", 1}};
    if (IsPutting())
        stripToGuild.Show(Properties().ListHorse, Keeper());
    else
        stripToFarm.Show(Properties().ListHorse, Keeper());
}

// The strip

PagedList<SubAvatar>::ItemMaker<HorseDetailData> GuildRegisterHorseToGuildWindow::Keeper() {
    return [this](const HorseDetailData& detail, int place) {
        // Place 0 means a new list begins, so the old horses go. Later pages are appended, which
        // keeps index 10 here the horse at place 10 in the strip.
        if (place == 0) _horseDetails.clear();
        _horseDetails << detail;
        const std::shared_ptr<HorseAvatarItemData> item = SubAvatar::ItemFor(detail);
        item->Data->isEquippingDoping = detail.equipped_boost_item;
        item->Data->isEquippingArmor = !detail.weapon_items_equipped.isEmpty();
        return item;
    };
}

void GuildRegisterHorseToGuildWindow::RequestPage(const ParameterTable& query, Answer answer) {
    // Another region's horses will take the place of these: nothing is to be ticked or confirmed meanwhile.
    if (query.Value("page").ToInt() == 1) answer.Holding(ShowBusyPopup());
    (IsPutting() ? GuildApiHelper::GetGuildMyHorseOnFarm : GuildApiHelper::GetGuildHorseAvailable)(query,
                                                                                                   answer);
}

void GuildRegisterHorseToGuildWindow::OnPageLoaded() {
    // A later page only lengthens the strip, so the ticks and the horse in sight are kept.
    if (Strip().Page() > 1) return ShowButtons();

    const bool hasHorses = Cells().Count() > 0;
    _listHorseIDSelected.clear();
    // Emptying the ID list doesn't touch cells that already exist; they have to lose their ticks
    // too.
    for (SubAvatar* cell : stripToGuild.rows.LiveCells()) cell->SetCheckBox(false);
    horse.SetShown(hasHorses);
    if (hasHorses) return InitHorseDataUI(0);

    // An empty first page, also one for a chosen region, leaves nothing to browse: the message's
    // callback closes the window.
    ResetData();
    ShowMessage("Register to guild farm", "THERE IS NO HORSE AVAILABLE",
                {this, &GuildRegisterHorseToGuildWindow::Close});
}

void GuildRegisterHorseToGuildWindow::LoadMoreHorse() {
    constexpr int HorsesAhead = 4;
    // When the first page of another region has failed, the strip still holds the old region's
    // horses while the query names the new one. Loading more would mix the two.
    const bool showsOtherRegion = Strip().HasFailed() && Strip().query.Value("page").ToInt() == 1;
    // With 10 horses loaded, index 6 is the first to ask for more, as 6 >= 10 - 4.
    if (!showsOtherRegion && _currentIndex >= _horseDetails.size() - HorsesAhead) Strip().LoadMore();
}

// The horse in sight

void GuildRegisterHorseToGuildWindow::Browse(int index) {
    // The next button goes by the total, not by what is loaded. With 10 of 25 loaded, going on
    // from index 9 gives 10, so more are asked for and the view stays put.
    if (index >= _horseDetails.size()) return LoadMoreHorse();
    InitHorseDataUI(index);
    Cells().ScrollTo(index);
}

void GuildRegisterHorseToGuildWindow::OnClickSubAvatar(int horseId) {
    // The signal may name a horse that isn't held here; then the view doesn't change.
    const auto tapped = std::ranges::find(_horseDetails, horseId, &HorseDetailData::id);
    if (tapped != _horseDetails.end()) InitHorseDataUI(int(tapped - _horseDetails.begin()));
}

void GuildRegisterHorseToGuildWindow::InitHorseDataUI(int index) {
    _currentIndex = index;
    const HorseDetailData shown = _horseDetails.at(index);
    Trovenna::Owner owner = shown.owner;
    owner.name = StringUtils::GetStringName(owner.name, 21);
    horse.Init(shown, owner);
    ShowButtons();
    Signals::Get<OnSelectAvatar>().Dispatch(shown.id);
    LoadMoreHorse();
}

void GuildRegisterHorseToGuildWindow::OnSubAvatarInitData(SubAvatar* cell) {
    if (_horseDetails.isEmpty()) return;  // it is another window's
    // The tick and the highlight are set from the window's own state, so they don't depend on what
    // the cell showed before.
    cell->SetCheckBox(_listHorseIDSelected.contains(cell->ID()));
    cell->Select(_horseDetails.value(_currentIndex).id);
}

void GuildRegisterHorseToGuildWindow::OnSubAvatarValueCheckBoxChanged(bool isTicked, SubAvatar* cell) {
    // Removing first keeps an ID from being listed twice. It also moves a horse ticked anew to the
    // end: after 5 and 8, unticking and ticking 5 gives 8, 5.
    _listHorseIDSelected.removeOne(cell->ID());
    if (isTicked) _listHorseIDSelected << cell->ID();
    ShowButtons();
}

void GuildRegisterHorseToGuildWindow::ShowButtons() {
    const bool hasChoice = IsPutting() ? !_listHorseIDSelected.isEmpty() : !_horseDetails.isEmpty();
    txtTicked.SetText(QString::number(_listHorseIDSelected.size()));
    _btnConfirm.SetInteractable(hasChoice && !m_isLocked);
    // Browse relies on this to not be called with -1.
    _btnPrevious.SetInteractable(_currentIndex > 0);
    _btnNext.SetInteractable(_currentIndex < Strip().Total() - 1);
}

// Leaving

void GuildRegisterHorseToGuildWindow::OnButtonConfirmClicked() {
    using Window = GuildRegisterHorseToGuildWindow;
    GuildController& guilds = *GuildController::Instance();
    if (IsPutting())
        guilds.PutHorseToGuildFarm(Properties().guildId, _listHorseIDSelected,
                                   {this, &Window::CloseOnceFarmIsRead});
    else
        guilds.AddHorse(_horseDetails.at(_currentIndex).id, {this, &Window::Close});
}

void GuildRegisterHorseToGuildWindow::CloseOnceFarmIsRead() {
    GuildController& guilds = *GuildController::Instance();
    guilds.ResetValue();
    const auto close = [this] { Close(); };
    // Both callbacks close the window, since a failed read of the farm must not keep it open once
    // the horses are put.
    guilds.GetGuildHorseFarm(
        Properties().guildId, {},
        m_farm.Into(Reading::Quiet, [=](const GuildFarmMyHorseData&) { close(); }, close));
}

void GuildRegisterHorseToGuildWindow::Close() {
    CloseMenuWindow(ScreenIds::GuildRegisterHorseToGuildWindow);
}

void GuildRegisterHorseToGuildWindow::ResetData() {
    // Dropped first, so that a late answer from an earlier showing can't close the window after it
    // has been opened again.
    m_farm.Drop();
    _horseDetails.clear();
    _listHorseIDSelected.clear();
    _currentIndex = 0;
    stripToFarm.Clear();
    stripToGuild.Clear();
    // Comes last, because the buttons are worked out from the lists and the index just reset.
    ShowButtons();
}

}  // namespace Trovenna
