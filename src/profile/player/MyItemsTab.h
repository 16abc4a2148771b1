/*
 * Declares a tab that keeps the player's choices in its controls alone: no field repeats the
 * category, the rarity or the sub-filter, so nothing has to be kept in step with them.
 */
#pragma once

#include "engine/controls/InputField.h"
#include "engine/controls/Toggle.h"
#include "kit/PagedList.h"
#include "profile/player/ProfileItemCardElement.h"

namespace Trovenna {

/// The player's armour, boosters and tickets, to look at.
class MyItemsTab : public Control {
public:
    MyItemsTab(Component* window, const QString& name);

    void Open();
    void Close();

private:
    // The index is cast as it is, so the options must stay in the order of the enum's values.
    ProfileItemCategory Category() const { return ProfileItemCategory(type.Value()); }
    void OnItemTypeChanged();
    void OnSubFilterToggle(bool isOn);
    // Null while none is on.
    const Toggle* SubFilter() const;
    void LoadItemData();
    void OnItemCellClicked(const ProfileItemData& item);

    InputField search{this, "search"};
    Button btnSearch{this, "btnSearch"};
    DropDown type{this, "type"};
    DropDown rarity{this, "rarity"};
    // Declared before the toggles that point to it, so it is destroyed after them.
    ToggleGroup m_oneSubFilter;
    /// Named as the server names them.
    Toggle subFilters[6]{{this, "HEAD"}, {this, "BODY"},   {this, "LEG"},
                         {this, "SKIN"}, {this, "DOPING"}, {this, "ENERGY"}};
    PagedList<ProfileItemCardElement> list{this, "list", {.cellSize = 334, .spacing = 16, .columns = 5}};
};

}  // namespace Trovenna
