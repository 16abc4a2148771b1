/*
 * Fills a panel with the piece worn on the body part that the properties name. OnPropertiesSet
 * looks it up through Piece, and OnUpdate watches for the moment to close.
 */
#include "economy/armour/ArmorSkinInfoPopup.h"

#include "api/DownloadSpriteManager.h"
#include "content/GameDataConfig.h"
#include "economy/items/ItemDetails.h"
#include "engine/data/EnumNames.h"
#include "kit/Pictures.h"

namespace Trovenna {

// Goes through the whole list, so the later of two pieces for the same part wins. The result
// points into the properties, or is null.
const WeaponData* ArmorSkinInfoPopup::Piece() const {
    const WeaponData* last = nullptr;
    for (const WeaponData& piece : Properties().listWeaponData)
        if (piece.BodyPart() == Properties().bodyPart) last = &piece;
    return last;
}

void ArmorSkinInfoPopup::AddListeners() {
    buttonClose.clicked.AddListener(this, [this] { UI_Close(); });
}

void ArmorSkinInfoPopup::OnPropertiesSet() {
    m_outsideTap.Start();
    const WeaponData* piece = Piece();
    rtfmBackground.SetShown(piece != nullptr);
    if (!piece) return;
    tapped.SetPosition(Properties().position);
    // Hides the picture when the rarity's text does not match the enum's name.
    imageRarity.SetShown(EnumName(piece->RarityType()) == piece->rarity_type);
    imageRarity.SetSprite(GameDataConfig::Instance().GetRarityImage(piece->RarityType()));
    textNameArmorOrSkin.SetText(RichText::Escape(piece->name));
    textType.SetText(EnumName(piece->BodyPart()));
    textAttributes.SetText(ItemDetails::EffectsOf(*piece));
    textDescription.SetText(piece->description);
    DownloadSpriteManager::Instance()->GetDopingAvatar(piece->img, Awaited(imageArmorSkin));
}

void ArmorSkinInfoPopup::OnUpdate() {
    // A hidden panel means that no piece was found, so the popup closes itself here.
    if (!rtfmBackground.IsShown() || m_outsideTap.IsNow(rtfmBackground)) UI_Close();
}

}  // namespace Trovenna
