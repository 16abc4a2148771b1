/*
 * Edits the rewards of a guild race, one finishing position at a time. Setup copies the saved plan
 * into a draft, the rows and the package templates change that draft, and OnSave copies it back
 * once it is valid. Rewards() is the draft's list for m_position, and row number n edits entry n
 * of it. A change in the number of rewards has to go through ShowRows, while a change within a
 * reward needs just Refresh.
 */
#include "guildvault/rewards/GuildCreateRaceItemRewardSettingPanel.h"

#include "core/GameApp.h"
#include "core/Messages.h"

namespace Trovenna {

namespace {

// Position 2 takes index 1 and gives "2nd"; position 4 is past the end of the list and gives
// "4th".
QString PositionName(int position) {
    return QString::number(position) + QStringList{"st", "nd", "rd"}.value(position - 1, "th");
}

// NFT items get 0, boosters 1, coins 2 and tickets 3. A type that is not in the list gets -1 and
// sorts first.
int RowOrderOf(const ItemRewardInfoSaved& reward) {
    using enum GuildVaultItemType;
    return int(QList{NFT, NON_NFT, COIN, NFT_TICKET}.indexOf(reward.type));
}

}  // namespace

GuildCreateRaceItemRewardSettingPanel::GuildCreateRaceItemRewardSettingPanel(Component* window,
                                                                             const QString& name)
    : Control(window, name) {
    using Panel = GuildCreateRaceItemRewardSettingPanel;
    SetShown(false);
    _dropdownRanking.changed.AddListener(this, &Panel::OnRankingChange);
    btnRetry.clicked.AddListener(this, [this] {
        ReadVault();
        Refresh();
    });
    _btnApply.clicked.AddListener(this, &Panel::OnApply);
    _btnAdd.clicked.AddListener(this, &Panel::OnAdd);
    _btnClearAll.clicked.AddListener(this, &Panel::OnClearAll);
    _btnSave.clicked.AddListener(this, &Panel::OnSave);
    _btnClose.clicked.AddListener(this, &Panel::Close);
    scroll.laidOut.AddListener(this, [this](double) { scroll.ScrollTo(scroll.Position()); });

    m_stock.changed.AddListener(this, &Panel::Refresh);
    // Applying a template adds rewards, so rows may have to be created or shown, which Refresh
    // alone doesn't do.
    m_packages.applied.AddListener(this, &Panel::ShowRows);
    m_packages.listed.AddListener(this, [this] {
        _dropdownPackageReward.SetOptions(m_packages.Codes());
        Refresh();
    });
}

void GuildCreateRaceItemRewardSettingPanel::ReadVault() {
    const int guildId = GameApp::Instance()->UserInfomation.guild_id;
    m_packages.ReadList(guildId);
    m_stock.ReadMissing(guildId);
}

void GuildCreateRaceItemRewardSettingPanel::Setup(int maxHorseInRace) {
    ReadVault();
    m_positions = maxHorseInRace;
    // Edits that were not saved before the last closing are lost here. The draft and m_positions
    // must be set before OnRankingChange, which draws from both.
    m_draft = m_saved;
    OnRankingChange(0);
    SetShown(true);
}

void GuildCreateRaceItemRewardSettingPanel::ResetPanel() {
    m_saved.Clear();
    m_stock.Forget();
    m_packages.Forget();
    _dropdownPackageReward.ClearOptions();
    OnClearAll();
    Close();
}

void GuildCreateRaceItemRewardSettingPanel::Close() {
    // Otherwise a template still being applied would go on adding rewards to the draft behind the
    // hidden panel.
    m_packages.StopApplying();
    SetShown(false);
}

// What the player does

void GuildCreateRaceItemRewardSettingPanel::OnRankingChange(int index) {
    // Must come first, since Rewards() looks up the list by m_position.
    m_position = index + 1;
    // Sorted here and not on each edit, so rows don't jump while the player works on them. Being
    // stable, the sort keeps the order within a kind.
    std::ranges::stable_sort(Rewards(), {}, RowOrderOf);
    ShowRows();
    scroll.ScrollTo(0);
}

void GuildCreateRaceItemRewardSettingPanel::OnAdd() {
    Rewards().emplace_back();
    ShowRows();
    scroll.ScrollTo(1);
}

void GuildCreateRaceItemRewardSettingPanel::OnApply() {
    // Apply appends to the position, so its old rewards are removed first. The new ones arrive
    // later, through the applied signal.
    Rewards().clear();
    m_packages.Apply(_dropdownPackageReward.Value(), m_position);
    ShowRows();
    scroll.ScrollTo(0);
}

void GuildCreateRaceItemRewardSettingPanel::OnClearAll() {
    m_draft.Clear();
    ShowRows();
}

void GuildCreateRaceItemRewardSettingPanel::OnSave() {
    // Checks the whole draft, not just the position on screen.
    if (!m_draft.IsValid())
        return ShowMessage("Invalid Input",
                           "Some fields are missing or invalid.\nPlease check and try again.");
    // Copied before the signal goes out, so that a listener calling GetListRaceItemRewardInfos
    // gets the new rewards.
    m_saved = m_draft;
    Close();
    saved.Dispatch();
}

/// The other rows that are wrong make way for the one that the player works on.
void GuildCreateRaceItemRewardSettingPanel::OnRowChanged(int index, Row::Change change) {
    const bool isName = change == Row::Change::Name;
    for (int other = 0; other < Rewards().size(); ++other) {
        // Validity is read from the plan anew for each row, so clearing one row may make a later
        // one valid, which then keeps its values.
        if (other == index || rows.At(other)->IsValidData()) continue;
        ItemRewardInfoSaved& wrong = Rewards()[other];
        // A new name resets faulty NFT rows entirely. A new name or amount sets the amount of
        // faulty rows of the same kind to 0. Changes of Kind and Item leave the other rows alone.
        if (isName && wrong.IsNft()) wrong = {};
        if ((isName || change == Row::Change::Amount) && wrong.type == Rewards()[index].type)
            wrong.Amount = 0;
    }
    Refresh();
}

// Showing

void GuildCreateRaceItemRewardSettingPanel::AddRow() {
    // Fixed for the life of the row, because rows are reused and not removed. With three rewards,
    // deleting index 1 makes row 1 show the former third reward and hides row 2.
    const int index = rows.Count();
    Row& row = rows.Add(m_draft);
    row.changed.AddListener(this, [this, index](Row::Change change) { OnRowChanged(index, change); });
    row._btnDelete.clicked.AddListener(this, [this, index] {
        Rewards().removeAt(index);
        ShowRows();
        rows.DropTouch();
    });
}

void GuildCreateRaceItemRewardSettingPanel::ShowRows() {
    while (rows.Count() < Rewards().size()) AddRow();
    // Grows only while rows are in use, so after the last reward it equals the size and the
    // remaining rows are hidden.
    int index = 0;
    for (Row* row : rows.All()) {
        const bool isUsed = index < Rewards().size();
        // Hiding a row may end its editing, and a typed amount would ask what the vault has left for a line
        // that has gone.
        if (!isUsed) row->_ipfAmount.SetTextSilently({});
        row->Owner().SetActive(isUsed);
        if (isUsed) row->Setup({m_position, index++});
    }
    Refresh();
}

void GuildCreateRaceItemRewardSettingPanel::Refresh() {
    // Needs a row for every reward, which ShowRows sees to before it calls this. Hidden rows are
    // left out because their line may no longer exist.
    for (int index = 0; index < Rewards().size(); ++index) rows.At(index)->Refresh();
    ShowPositions();

    const bool isBusy = m_stock.IsReading() || m_packages.IsReading();
    for (Selectable* control :
         std::initializer_list<Selectable*>{&_dropdownRanking, &_btnAdd, &_btnClearAll, &_btnSave})
        control->SetInteractable(!isBusy);
    const bool canApply = !isBusy && !_dropdownPackageReward.Options().empty();
    _dropdownPackageReward.SetInteractable(canApply);
    _btnApply.SetInteractable(canApply);
    // The button is still there at 11 rewards and goes at 12.
    _btnAdd.SetShown(Rewards().size() < MostRewards);
    objLoading.SetShown(isBusy);
    btnRetry.SetShown(!isBusy && m_stock.HasFailed());
    objEmpty.SetShown(!isBusy && Rewards().isEmpty());
}

/// Each tells whether it has rewards, and whether something is wrong with them.
void GuildCreateRaceItemRewardSettingPanel::ShowPositions() {
    std::vector<DropDown::Option> options;
    for (int position = 1; position <= m_positions; ++position) {
        // The mark is used only where the position has rewards; an empty position gets no icon.
        const char* mark = m_draft.IsValid(position) ? "icons/ui/gift.png" : "icons/ui/warning.png";
        options.push_back(
            {PositionName(position), m_draft.At(position).isEmpty() ? Sprite() : Sprite::FromAsset(mark)});
    }
    _dropdownRanking.SetOptions(std::move(options));
    // The options were replaced, so the selection is set again, silently, to keep OnRankingChange
    // from sorting and scrolling.
    _dropdownRanking.SetValueSilently(m_position - 1);
}

}  // namespace Trovenna
