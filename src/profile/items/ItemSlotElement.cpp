/*
 * Shows what one body part holds and turns a tap into one of two popups: the details of the piece,
 * or a choice of pieces when the place is empty. InitData alone sets m_item, and the drag, the
 * placeholder and the meaning of a tap follow from it. SetHorseId must come before a tap on an
 * empty place, or the choice is asked for horse 0.
 */
#include "profile/items/ItemSlotElement.h"

#include "api/DownloadSpriteManager.h"
#include "content/GameDataConfig.h"
#include "content/SpriteManager.h"
#include "economy/items/ItemProperties.h"
#include "engine/data/EnumNames.h"
#include "kit/Navigation.h"
#include "kit/Pictures.h"
#include "ui/ScreenIds.h"

namespace Trovenna {

ItemSlotElement::ItemSlotElement(Control* whole, BodyPart part) : Control(whole, EnumName(part)), type(part) {
    btnClick.clicked.AddListener(this, [this] { HasItem() ? ShowItem() : OfferItems(); });
    InitData({});
}

void ItemSlotElement::InitData(const std::optional<Trovenna::ItemData>& item) {
    // An item without Data counts as none, so HasItem also promises that m_item->Data can be read,
    // which ShowItem relies on.
    m_item = item && item->Data ? item : std::nullopt;
    drag.SetInteractable(HasItem());
    objAvatarDefault.SetShown(!HasItem());
    txtName.SetText({});
    // Cleared first, so that the former piece is not seen while the avatar of the new one is on
    // its way.
    for (Image* picture : {&imgAvatar, &imgBg, &_imgRarityIcon}) picture->SetSprite({});
    if (!HasItem()) return;

    const WeaponData& piece = *m_item->Data;
    txtName.SetText(RichText::Escape(piece.name));
    imgBg.SetSprite(SpriteManager::Instance()->GetWeaponFrameSprite(piece.own_status == "OWNER"));
    _imgRarityIcon.SetSprite(GameDataConfig::Instance().GetRarityImage(piece.RarityType()));
    DownloadSpriteManager::Instance()->GetDopingAvatar(piece.img, Awaited(imgAvatar));
}

void ItemSlotElement::ShowItem() const {
    auto details = std::make_shared<DopingItemInformationProperties>();
    details->WeaponData = WeaponAPIProperty{.WeaponData = *m_item->Data,
                                            .CanRemoveWeapon = true,
                                            .CanChangeWeapon = enableEmptyClick,
                                            .HorseId = m_item->HorseId,
                                            .ItemSlotElement = m_item};
    OpenPopup(ScreenIds::DopingItemInformationPopup, details);
}

void ItemSlotElement::OfferItems() const {
    if (!enableEmptyClick) return;
    auto choice = std::make_shared<WeaponSelectPopupProperties>();
    choice->BodyPart = type;
    choice->HorseId = _horseId;
    OpenPopup(ScreenIds::WeaponSelectPopup, choice);
}

}  // namespace Trovenna
