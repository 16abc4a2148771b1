/*
 * Shows the items that belong to the chosen tab and reloads them when the tab, the body part, the
 * horse or its equipment changes. Load is where these ways meet, and it reads the tab, the body
 * part and `_horseId` to pick the list. The slots are filled by OnHorseChanged, and dragged items
 * travel between them and the list on one shared ghost.
 */
#include "profile/items/HorseItemWindow.h"

#include "core/GameApp.h"
#include "economy/items/ItemController.h"
#include "profile/items/AddMore.h"

namespace Trovenna {

HorseItemWindow::HorseItemWindow(Component* host, const QString& name) : Control(host, name) {
    SetShown(false);
    // The order must match Tab, because the chosen index is cast to it.
    tabs.SetOptions(QStringList{"Armor", "Skin", "Booster", "Ticket"});
    // Here the index is cast to BodyPart. Skins are missing because they have a tab of their own.
    bodyPart.SetOptions({{"Head", Sprite::FromAsset("icons/item/HEAD.png")},
                         {"Body", Sprite::FromAsset("icons/item/BODY.png")},
                         {"Leg", Sprite::FromAsset("icons/item/LEG.png")}});
    tabs.changed.AddListener(this, [this](int) { OnTabChanged(); });
    bodyPart.changed.AddListener(this, [this](int) { Load(); });
    btnClose.clicked.AddListener(this, &HorseItemWindow::OnClose);
    btnShop.clicked.AddListener(this, [] { Signals::Get<OnOpenShop>().Dispatch(ShopMenu::DEFAULT); });
    Signals::Get<OnUseWeaponSignal>().AddListener(this, [this](const ItemData&, bool) { Load(); });
    Signals::Get<OnRemoveWeaponSignal>().AddListener(this, [this](const ItemData&) { Load(); });

    ListBoosters(energyScrollView, BoostType::ENERGY, ItemType::ENERGY);
    ListBoosters(dopingScrollView, BoostType::DOPING, ItemType::DOPING);
    _ticketItemScrollView.manner = Reading::Quiet;
    _ticketItemScrollView.From(
        [](const ParameterTable&, const CallbackFor<TicketRecordResponse>& answer) {
            ItemController::Instance()->GetTickets({}, answer);
        },
        [](const TicketRecord& ticket, int) {
            return std::make_shared<TicketItemData>(TicketItemData{std::make_shared<TicketRecord>(ticket)});
        });
}

void HorseItemWindow::ListBoosters(PagedList<DopingElement>& list, BoostType type, ItemType kind) {
    // Called with an empty stack, this makes the item without `Data` that PutLast knows as the
    // shop card.
    const auto itemOf = [kind](std::shared_ptr<BoostRecord> stack) {
        return DopingItemData{std::move(stack), true, kind == ItemType::DOPING, kind};
    };
    list.manner = Reading::Quiet;
    list.From(
        [type](const ParameterTable& query, const CallbackFor<BoostResponse>& answer) {
            ItemController::Instance()->GetBoost(type, query.Value("page").ToInt(), answer);
        },
        [=](const BoostRecord& stack, int) {
            return std::make_shared<DopingItemData>(itemOf(std::make_shared<BoostRecord>(stack)));
        });
    // Runs after each load: when a second page lands behind the card, PutLast takes the card out
    // and appends it again.
    list.loaded.AddListener(this, [=, &list] { PutLast(list, itemOf({})); });
}

void HorseItemWindow::Init() {
    SetShown(true);
    // Set silently, since OnTabChanged is called next whether or not the tab was another one.
    tabs.SetValueSilently(Armor);
    OnTabChanged();
}

// Works while the window is closed too: the slots are filled and the id is kept, but Load waits
// until Init shows the window.
void HorseItemWindow::OnHorseChanged(const HorseDetailData& horse) {
    _horseId = horse.id;
    slotArmor.InitData(horse.id, horse.weapon_items_equipped);
    Load();
}

void HorseItemWindow::OnClose() {
    SetShown(false);
    // Otherwise the next opening would start with the old rows, which stay until new ones have
    // come.
    scrollView.Clear();
}

void HorseItemWindow::OnTabChanged() {
    const auto tab = Tab(tabs.Value());
    // Silent, or its listener would call Load once more, before the lists have been switched.
    bodyPart.SetValueSilently(int(BodyPart::HEAD));
    bodyPart.SetShown(tab == Armor);
    scrollView.SetShown(tab == Armor || tab == Skin);
    objContentBooster.SetShown(tab == Booster);
    _ticketItemScrollView.SetShown(tab == Ticket);
    slotArmor.InitUI(tab == Skin);
    Load();
}

/// What is in sight, from its first page. The rows stay until that has come.
void HorseItemWindow::Load() {
    if (!IsShown()) return;
    switch (Tab(tabs.Value())) {
        case Armor:
            return scrollView.ListFor(_horseId, BodyPart(bodyPart.Value()));
        case Skin:
            return scrollView.ListFor(_horseId, BodyPart::SKIN);
        case Booster:
            energyScrollView.GoTo(1);
            return dopingScrollView.GoTo(1);
        case Ticket:
            return _ticketItemScrollView.GoTo(1);
    }
}

}  // namespace Trovenna
