/*
 * Turns on the icons of active worn pieces and keeps the whole list, so that a tap can open the
 * info popup at the tapped icon.
 */
#include "kit/horse/ArmorSkinUI.h"

#include "kit/Navigation.h"
#include "routes/EconomyRoutes.h"

namespace Trovenna {

void DictionaryArmorSkinUI::Listen() {
    // The index doubles as the BodyPart, so the icons must stand in the enum's order.
    for (ArmorSkinUI& icon : icons)
        icon.clicked.AddListener(this, [this, part = BodyPart(&icon - icons)] { OnShowArmorOrSkin(part); });
    UpdateArmorSkinUI({});
}

void DictionaryArmorSkinUI::UpdateArmorSkinUI(const QList<WeaponData>& worn) {
    m_worn = worn;
    // All go off first, or a piece taken off since the last call would leave its icon on.
    for (ArmorSkinUI& icon : icons) icon.SetInteractable(false);
    for (const WeaponData& item : worn) icons[int(item.BodyPart())].SetInteractable(item.active);
}

void DictionaryArmorSkinUI::OnShowArmorOrSkin(BodyPart bodyPart) {
    auto info = std::make_shared<ArmorSkinInfoPopupProperties>();
    info->listWeaponData = m_worn;
    info->position = icons[int(bodyPart)].ScreenRect().center();
    info->bodyPart = bodyPart;
    OpenPopup(ScreenIds::ArmorSkinInfoPopup, info, Opening::Over);
}

}  // namespace Trovenna
