#pragma once

#include "api/records/HorseRecords.h"
#include "economy/boosters/DopingElement.h"
#include "profile/items/GroupSlotArmor.h"
#include "profile/items/ItemScrollView.h"
#include "profile/items/TicketItemElement.h"

namespace Trovenna {

/// The player's items beside the horse: armour and skins to drag on and off, boosters and tickets. It is a
/// part of the horse's profile, and starts closed.
class HorseItemWindow : public Control {
public:
    HorseItemWindow(Component* host, const QString& name);

    void Init();  ///< opens it, on the armour for the head
    void OnHorseChanged(const HorseDetailData& horse);
    void OnClose();
    bool IsActiveBoosterWindow() const { return !objContentBooster.IsHidden(); }

private:
    enum Tab { Armor, Skin, Booster, Ticket };

    void ListBoosters(PagedList<DopingElement>& list, BoostType type, ItemType kind);
    void OnTabChanged();
    void Load();

    DropDown tabs{this, "tabs"};
    DropDown bodyPart{this, "bodyPart"};
    Button btnShop{this, "btnShop"};
    Button btnClose{this, "btnClose"};
    ItemCardElementShorter ghost{this, "ghost"};
    GroupSlotArmor slotArmor{this, "slotArmor", ghost};
    ItemScrollView scrollView{this, "scrollView", ghost};
    Control objContentBooster{this, "objContentBooster"};
    PagedList<DopingElement> energyScrollView{
        this, "energyScrollView", {.cellSize = 220, .spacing = 12, .horizontal = true}, Paging::Scroll};
    PagedList<DopingElement> dopingScrollView{
        this, "dopingScrollView", {.cellSize = 220, .spacing = 12, .horizontal = true}, Paging::Scroll};
    PagedList<TicketItemElement> _ticketItemScrollView{
        this, "tickets", {.cellSize = 350, .spacing = 12, .columns = 2}, Paging::Owner};

    int _horseId = 0;
};

}  // namespace Trovenna
