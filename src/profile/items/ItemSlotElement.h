#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Draggable.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "routes/ItemSignals.h"

namespace Trovenna {

/// The place of one body part, with what the horse wears there.
class ItemSlotElement : public Control {
public:
    ItemSlotElement(Control* whole, BodyPart part);

    Draggable drag{this, "drag", Optional};  ///< while it holds an item

    void InitData(const std::optional<Trovenna::ItemData>& item);
    BodyPart Type() const { return type; }
    const std::optional<Trovenna::ItemData>& ItemData() const { return m_item; }
    bool HasItem() const { return m_item.has_value(); }
    void SetHorseId(int horseId) { _horseId = horseId; }
    void SetEnableEmptyClick(bool enabled) { enableEmptyClick = enabled; }  ///< a tap offers what fits

private:
    void ShowItem() const;
    void OfferItems() const;

    Button btnClick{this, "btnClick"};
    Image imgAvatar{this, "imgAvatar"};
    Image imgBg{this, "imgBg"};
    Image _imgRarityIcon{this, "_imgRarityIcon"};
    Text txtName{this, "txtName"};
    Control objAvatarDefault{this, "objAvatarDefault"};

    BodyPart type;
    std::optional<Trovenna::ItemData> m_item;
    int _horseId = 0;
    bool enableEmptyClick = false;
};

}  // namespace Trovenna
