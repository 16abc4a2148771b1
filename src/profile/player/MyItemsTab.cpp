/*
 * Shows one category of the player's items at a time, in a single list whose source changes with
 * the category. A change of type, rarity, sub-filter or search ends in LoadItemData, which builds
 * the query anew from the controls and starts at page 1. The source must be set before that load.
 * A tap opens a view-only popup, for a ticket only after its details have come.
 */
#include "profile/player/MyItemsTab.h"

#include "api/MainMenuApiHelper.h"
#include "economy/items/ItemController.h"
#include "ui/ScreenIds.h"

namespace Trovenna {

namespace {

// Splits subFilters by index: 0 to 3 go with armour, 4 and 5 with boosters, so the order of that
// array matters.
constexpr int ArmourFilters = 4;  // the others are the boosters'
// Goes by index with the options of the rarity drop-down: 3, "Epic", sends "EPIC". LoadItemData
// leaves index 0 out of the query.
const QStringList Rarities{"", "COMMON", "RARE", "EPIC", "LEGENDARY", "MYTHIC"};

template <class Record>
std::shared_ptr<ProfileItemData> ItemOf(const Record& record, int) {
    return std::make_shared<ProfileItemData>(std::make_shared<Record>(record));
}

}  // namespace

MyItemsTab::MyItemsTab(Component* window, const QString& name) : Control(window, name) {
    type.SetOptions(QStringList{"Armor", "Booster", "Ticket"});
    rarity.SetOptions(QStringList{"All rarities", "Common", "Rare", "Epic", "Legendary", "Mythic"});
    type.changed.AddListener(this, [this](int) { OnItemTypeChanged(); });
    rarity.changed.AddListener(this, [this](int) { LoadItemData(); });
    btnSearch.clicked.AddListener(this, &MyItemsTab::LoadItemData);
    search.submitted.AddListener(this, [this](const QString&) { LoadItemData(); });

    m_oneSubFilter.allowsNone = true;
    for (Toggle& toggle : subFilters) {
        toggle.SetGroup(&m_oneSubFilter);
        toggle.changed.AddListener(this, &MyItemsTab::OnSubFilterToggle);
    }
    list.NarrowedBy(search, rarity);
    for (Toggle& toggle : subFilters) list.NarrowedBy(toggle);
    list.manner = Reading::Quiet;
    list.WhenTapped([this](const std::shared_ptr<ProfileItemData>& item) { OnItemCellClicked(*item); });
}

void MyItemsTab::Open() {
    SetShown(true);
    search.SetTextSilently({});
    type.SetValueSilently(0);
    rarity.SetValueSilently(0);
    // The type was set silently, so its listener has not run; this call sets the source and loads.
    OnItemTypeChanged();
}

void MyItemsTab::Close() {
    SetShown(false);
    list.Clear();
}

void MyItemsTab::OnItemTypeChanged() {
    using enum ProfileItemCategory;
    for (int i = 0; i < std::ssize(subFilters); ++i) {
        // Silent, or a toggle going off could load the list while it still has the source of the
        // former category.
        subFilters[i].SetOnSilently(false);
        // For tickets neither comparison holds, so all the toggles are hidden.
        subFilters[i].SetShown(Category() == (i < ArmourFilters ? ARMOR : BOOSTER));
    }
    if (Category() == ARMOR) list.From(MainMenuApiHelper::GetWeapon, ItemOf<WeaponData>);
    if (Category() == BOOSTER) list.From(MainMenuApiHelper::GetBoost, ItemOf<BoostRecord>);
    if (Category() == TICKET) list.From(MainMenuApiHelper::GetTickets, ItemOf<TicketRecord>);
    LoadItemData();
}

/// One that goes off because another has come on asks for nothing.
void MyItemsTab::OnSubFilterToggle(bool isOn) {
    // When BODY replaces HEAD, the HEAD that goes off finds BODY through SubFilter and loads
    // nothing. Switching BODY itself off finds none, and loads the list without a sub-filter.
    if (isOn || !SubFilter()) LoadItemData();
}

const Toggle* MyItemsTab::SubFilter() const {
    const Toggle* chosen = std::ranges::find_if(subFilters, &Toggle::IsOn);
    return chosen == std::end(subFilters) ? nullptr : chosen;
}

void MyItemsTab::LoadItemData() {
    ParameterTable query{{"limit", 30}, {"page", 1}};
    if (const QString text = search.GetText().trimmed(); !text.isEmpty()) query["search"] = text;
    if (rarity.Value() > 0) query["rarity"] = Rarities.value(rarity.Value());
    // The toggle's name is the value that is sent, cut to what follows its last dot; a name
    // without a dot is sent whole.
    if (const Toggle* chosen = SubFilter())
        query[Category() == ProfileItemCategory::ARMOR ? "type" : "boostType"] =
            chosen->Name().section(u'.', -1);
    list.Start(query);
}

void MyItemsTab::OnItemCellClicked(const ProfileItemData& item) {
    auto details = std::make_shared<DopingItemInformationProperties>();
    details->IsViewOnly = true;
    const auto show = [details] { OpenPopup(ScreenIds::DopingItemInformationPopup, details, Opening::Over); };

    if (item.WeaponRecord) details->WeaponData = WeaponAPIProperty{*item.WeaponRecord};
    if (item.BoostRecord) details->Data.Record = *item.BoostRecord;
    if (!item.TicketRecord) return show();
    ItemController::Instance()->GetDetailTicket(item.TicketRecord->id,
                                                {this, [=, this](const TicketRecord& ticket) {
                                                     details->TicketRecord = ticket;
                                                     // The player may have left the tab or the window
                                                     // before the answer comes, and then no popup should
                                                     // open.
                                                     if (IsShown() && Owner()->IsActive()) show();
                                                 }});
}

}  // namespace Trovenna
