#pragma once

#include "economy/shop/ShopAPHorseItemInPoolElement.h"
#include "economy/shop/ShopTree.h"
#include "engine/controls/Toggle.h"
#include "kit/PagedList.h"
#include "routes/EconomyRoutes.h"
#include "ui/frame/AWindowController.h"
#include "ui/widgets/TextDropdownCustom.h"

namespace Trovenna {

/// The item shop: a menu of shelves, and the chosen one as a grid with its filters.
class ShopAPWindow : public AWindowController<ShopAPProperties> {
public:
    /// Says that a shelf isn't stocked yet, in place of its list.
    void HandleComingSoon() { ShowOnly(objComingSoon); }

private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void WhileHiding() override;
    void ShowOnly(const Control& part);
    void ShowShelf(const ShopShelf& shelf);
    void ChooseSource();
    /// Asks for a page of the shelf, by what the filters show.
    void Load(int page);
    void Search(const QString& name);
    void ShowSearch(const QString& name);
    void ShowBalances();

    ShopTree menu{this, "menu"};
    PagedList<ShopAPHorseItemInPoolElement> items{
        this, "items", {.cellSize = 300, .spacing = 16, .columns = 5}};
    Control objLoginMetamask{this, "objLoginMetamask"};
    Button btnLogin{this, "btnLogin"};
    Control objComingSoon{this, "objComingSoon"};
    Control objFilters{this, "objFilters"};
    TextDropdownCustom distributor{this, "distributor"};
    TextDropdownCustom rarity{this, "rarity"};
    TextDropdownCustom sort{this, "sort"};
    Toggle yourItems{this, "yourItems"};
    Button btnSearch{this, "btnSearch"};
    Text txtSearch{this, "txtSearch"};
    Button btnBack{this, "btnBack"};
    Text txtOrva{this, "txtOrva"};
    Text txtTalin{this, "txtTalin"};
    Text txtSeko{this, "txtSeko"};

    ShopShelf m_shelf;  ///< the one listed last
    int _currentPage = 1;
    QString _searchName;
};

}  // namespace Trovenna
