#pragma once

#include "economy/boosters/DopingElement.h"
#include "economy/shop/ShopAPHorseItemInPoolElement.h"
#include "support/Player.h"

/// What players do among items, where popups stand on one another and share the names of their buttons.
namespace Trovenna::Shopper {

/// A control of the popup in front.
template <class T = Button>
T& Front(const QString& name) {
    if (const IWindowController* popup = UIFrameManager::Instance()->FindWindow(Player::Popup()))
        for (Control* control : popup->Controls())
            if (auto* found = dynamic_cast<T*>(control); found && control->Name() == name) return *found;
    throw std::runtime_error("There is no " + name.toStdString() + " in " + Player::Popup().toStdString());
}

/// None while the list shows no such cell.
template <class CellType = ShopAPHorseItemInPoolElement>
ItemCard* Card(int index) {
    for (CellType* cell : World::Current().FindAll<CellType>())
        if (cell->IsActive() && cell->Index() == index) return &cell->card;
    return nullptr;
}

template <class CellType = ShopAPHorseItemInPoolElement>
void TapCard(int index) {
    ItemCard* card = Card<CellType>(index);
    if (!card) throw std::runtime_error("There is no such card");
    card->button.Press();
}

/// Taps a node of the shop's menu, such as "buy.armor".
inline void TapMenu(const QString& node) {
    Player::Press("menu." + node + "._btnTreeMenu");
}

}  // namespace Trovenna::Shopper
