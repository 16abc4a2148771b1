/*
 * Fills one cell of the chooser from a VaultChoice and marks it when its id matches the choice in
 * the shared context.
 */
#include "guildvault/rewards/GuildChooseItemElement.h"

#include "guildvault/RewardKinds.h"
#include "kit/Pictures.h"

namespace Trovenna {

void GuildChooseItemElement::OnCreated() {
    _btnChoose.clicked.AddListener(this, [this] { Clicked(); });
}

void GuildChooseItemElement::UpdateContent(const std::shared_ptr<VaultChoice>& thing) {
    // The place counts from 0, so place 0 is shown as 1.
    _textNo.SetText(QString::number(thing->place + 1));
    _textItemName.SetText(RichText::Escape(thing->ItemName));
    _imgRarity.SetSprite(RaritySprite(thing->rarity));
    // A thing without an id or a name can be seen but not chosen.
    _btnChoose.SetInteractable(thing->Id > 0 && !thing->ItemName.isEmpty());
    _tfmChoosingHighlight.SetShown(thing->Id == SharedContext().chosen.Id);
    DownloadSpriteManager::Instance()->GetDopingAvatar(thing->IconUrl, Awaited(_imgAvatar));
}

}  // namespace Trovenna
