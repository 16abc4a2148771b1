/*
 * Shows one doping slot and decides whether it can be tapped.
 */
#include "kit/horse/ButtonAddDoping.h"

#include "api/NetworkManager.h"
#include "kit/Pictures.h"

namespace Trovenna {

void ButtonAddDoping::Init(const DopingSlot& slot, bool forceTurnOffInteractable) {
    m_slot = slot;
    const auto& doping = slot.equipped;
    // An empty slot is never foreign, so it stays open to a tap unless the caller forces it off.
    const bool isForeign = doping && doping->item_owner.id != NetworkManager::Instance()->UserInfo().user_id;
    btnClick.SetInteractable(!forceTurnOffInteractable && !isForeign);
    objContent.SetShown(doping.has_value());
    // Icon and amount keep their old values while the slot is empty.
    if (!doping) return;
    txtAmount.SetText(QString::number(doping->amount));
    DownloadSpriteManager::Instance()->GetDopingAvatar(doping->boost.img, Awaited(iconDoping));
}

}  // namespace Trovenna
