/*
 * Keeps a scrolling grid of pieces, the buttons that act on one of them and the choice itself,
 * which the cells see as an index in the list's context.
 */
#pragma once

#include "economy/items/ItemProperties.h"
#include "kit/PagedList.h"
#include "kit/item/ItemCard.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// Lets the player choose what a horse wears on one body part.
class WeaponSelectPopup : public AWindowController<WeaponSelectPopupProperties> {
public:
    class Piece : public Cell<WeaponData> {
    public:
        ItemCard card{this, "card"};

        void OnCreated() override;
        void UpdateContent(const std::shared_ptr<WeaponData>& piece) override;
    };

private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void WhileHiding() override { scrollView.Clear(); }
    // An index outside the rows clears the choice.
    void Select(int index);
    void OnView();
    void OnUse();

    Text txtTitle{this, "txtTitle"};
    PagedList<Piece> scrollView{
        this, "scrollView", {.cellSize = 300, .spacing = 16, .columns = 5}, Paging::Scroll};
    Button btnView{this, "btnView"};
    Button btnUse{this, "btnUse"};
    Button btnClose{this, "btnClose"};
    // Null while nothing is chosen. It shares the row's piece, which thus outlives a cleared list.
    std::shared_ptr<WeaponData> _selectedWeapon;
};

}  // namespace Trovenna
