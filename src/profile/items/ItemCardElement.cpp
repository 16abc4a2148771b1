/*
 * Draws one cell of the item list, either as an item or as the button to the shop, depending on
 * whether it has `Data`. A click on an item opens its details, and a drag lights the card up and
 * lends the item to the shared ghost, which the slots read on a drop.
 */
#include "profile/items/ItemCardElement.h"

#include "core/GameApp.h"
#include "economy/items/HorseScreenSignals.h"
#include "economy/items/ItemProperties.h"
#include "kit/Navigation.h"
#include "ui/ScreenIds.h"

namespace Trovenna {

namespace {

constexpr int MaxNameChars = 20;

}  // namespace

void ItemCardElement::OnCreated() {
    card.button.clicked.AddListener(this, [this] { ShowItem(); });
    btnAddMore.clicked.AddListener(this, [this] { OpenShop(); });
    drag.began.AddListener(this, [this](QPointF at) {
        HighlightCard(true);
        SharedContext().Ghost->Follow(drag, _data, at);
    });
    drag.ended.AddListener(this, [this](QPointF) { HighlightCard(false); });
}

void ItemCardElement::InitData(const ItemData& item) {
    _data = item;
    // The cell may have shown another item before, so its highlight goes too.
    HighlightCard(false);
    card.SetShown(item.Data.has_value());
    drag.SetInteractable(item.Data.has_value());
    btnAddMore.SetShown(!item.Data);
    if (!item.Data) return;
    card.Init(*item.Data);
    SetNameWithMiddleEllipsis(item.Data->name);
}

void ItemCardElement::SetNameWithMiddleEllipsis(const QString& name) {
    constexpr int front = (MaxNameChars + 1) / 2;
    // A name of 25 characters keeps its first 10 and last 10 around the dots; one of 20 stays
    // whole. Escaping comes last, so that the cut can't split an escaped character.
    card.txtName.SetText(RichText::Escape(
        name.size() > MaxNameChars ? name.left(front) + "..." + name.right(MaxNameChars - front) : name));
}

void ItemCardElement::ShowItem() const {
    auto details = std::make_shared<DopingItemInformationProperties>();
    details->WeaponData =
        WeaponAPIProperty{.WeaponData = *_data.Data, .HorseId = _data.HorseId, .ItemCardElement = _data};
    OpenPopup(ScreenIds::DopingItemInformationPopup, details);
}

void ItemCardElement::OpenShop() const {
    // Indexed by BodyPart, so the order must be the same.
    constexpr ShopMenu menus[]{ShopMenu::HEAD, ShopMenu::BODY, ShopMenu::LEG, ShopMenu::SKIN};
    Signals::Get<OnOpenShop>().Dispatch(menus[int(_data.BodyPart)]);
}

}  // namespace Trovenna
