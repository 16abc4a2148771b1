#pragma once

#include "api/records/ItemRecords.h"
#include "engine/controls/Button.h"

namespace Trovenna {
using namespace engine;

/// The icon of one body part. It is on, and can be tapped, while the horse wears something active there.
using ArmorSkinUI = Button;

/// What a horse wears, as four icons. A tap tells what the piece does.
class DictionaryArmorSkinUI : public Control {
public:
    template <class Parent>
    DictionaryArmorSkinUI(Parent* parent, const QString& name, Need need = Required)
        : Control(parent, name, need) {
        Listen();
    }

    ArmorSkinUI icons[4]{{this, "HEAD"}, {this, "BODY"}, {this, "LEG"}, {this, "SKIN"}};  ///< by BodyPart

    void UpdateArmorSkinUI(const QList<WeaponData>& worn);

private:
    void Listen();
    void OnShowArmorOrSkin(BodyPart bodyPart);

    QList<WeaponData> m_worn;
};

}  // namespace Trovenna
