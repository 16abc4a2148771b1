#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "routes/EconomyRoutes.h"

namespace Trovenna {

/// One slot for a doping, filled or empty. A tap goes out as OnDopingSlotTapped.
class ButtonAddDoping : public Control {
public:
    template <class Parent>
    ButtonAddDoping(Parent* parent, const QString& name, Need need = Required) : Control(parent, name, need) {
        btnClick.clicked.AddListener(
            this, [this] { Signals::Get<OnDopingSlotTapped>().Dispatch(DopingSlot(m_slot)); });
    }

    Button btnClick{this, "btnClick"};
    Control objContent{this, "objContent"};  ///< shown while the slot is filled
    Image iconDoping{this, "iconDoping"};
    Text txtAmount{this, "txtAmount"};

    /// A booster can be tapped by its owner only, who need not own the horse.
    void Init(const DopingSlot& slot, bool forceTurnOffInteractable);

private:
    DopingSlot m_slot;
};

/// The one slot that every horse has, whatever its abilities.
class BoostItemPlus : public ButtonAddDoping {
public:
    using ButtonAddDoping::ButtonAddDoping;

    void InitDopingUI(const std::optional<BoostEquippedData>& boost, BoostSlotType slotType, int horseId,
                      bool forceTurnOffInteractable) {
        Init({horseId, slotType, 0, boost}, forceTurnOffInteractable);
    }
};

}  // namespace Trovenna
