#pragma once

#include "profile/items/ItemSlotElement.h"

namespace Trovenna {

/// What one horse wears, a slot for each body part. It follows what is put on and taken off anywhere.
class EquipmentSlots : public Control {
public:
    template <class Parent>
    EquipmentSlots(Parent* parent, const QString& name) : Control(parent, name) {
        Listen();
    }

    /// Of two items for one body part the later one stays.
    void InitData(int horseId, const QList<WeaponData>& equippedWeapons);
    void ResetSlots();
    ItemSlotElement& GetSlotByBodyPart(BodyPart part) { return places[int(part)]; }

    ItemSlotElement places[4]{
        {this, BodyPart::HEAD}, {this, BodyPart::BODY}, {this, BodyPart::LEG}, {this, BodyPart::SKIN}};

private:
    void Listen();

    int m_horseId = 0;
};

}  // namespace Trovenna
