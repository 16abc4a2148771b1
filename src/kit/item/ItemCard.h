#pragma once

#include "api/records/ItemRecords.h"
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "ui/widgets/GroupStarElement.h"

namespace Trovenna {

/// An armour piece, a skin, a booster or a ticket, for a grid.
class ItemCard : public Control {
public:
    template <class Parent>
    ItemCard(Parent* parent, const QString& name, Need need = Required) : Control(parent, name, need) {
        objSelected.SetShown(false);
    }

    Button button{this, "button"};
    Image imgBackground{this, "imgBackground"};
    Image imgItem{this, "imgItem"};
    Image imgRarity{this, "imgRarity"};
    GroupStarElement stars{this, "stars"};
    Text txtName{this, "txtName"};
    Text txtFooter{this, "txtFooter"};  ///< its price, or how many there are
    Control objSelected{this, "objSelected"};

    void Init(const IItemData& item, const QString& footer = {});
};

}  // namespace Trovenna
