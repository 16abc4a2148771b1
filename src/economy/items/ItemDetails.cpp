/*
 * Fills one item panel from an armour piece or skin, a booster or a ticket. Each Show overload
 * runs ShowCommon first, which writes the shared fields and turns the rarity picture and the
 * attribute text back on, so one panel can show different kinds of item in turn. The overload then
 * asks for the avatar, which arrives through a callback. The owner is separate: its text stays as
 * it was until SetOwner is called.
 */
#include "economy/items/ItemDetails.h"

#include "api/DownloadSpriteManager.h"
#include "base/StringUtils.h"
#include "content/GameDataConfig.h"
#include "engine/data/EnumNames.h"
#include "kit/Pictures.h"

namespace Trovenna {

void ItemDetails::Show(const WeaponData& piece) {
    ShowCommon(piece, piece.BodyPart() == BodyPart::SKIN ? "SKIN" : "ARMOR", piece.item_token,
               EffectsOf(piece));
    DownloadSpriteManager::Instance()->GetDopingAvatar(piece.img, Awaited(imgAvatar));
}

void ItemDetails::Show(const BoostData& booster) {
    ShowCommon(booster, "BOOSTER", booster.id, booster.attribute);
    DownloadSpriteManager::Instance()->GetDopingAvatar(booster.img, Awaited(imgAvatar));
}

void ItemDetails::Show(const TicketRecord& ticket) {
    ShowCommon(ticket, EnumName(ticket.TicketType()), ticket.ticket_token,
               "Open this item to get armor and skin");
    txtAttribute.SetShown(false);
    // A ticket uses the rarity row for its count. This must come after ShowCommon, which writes
    // "Rarity:" and the rarity's name into the same two texts.
    txtLabelAmount.SetText("Amount:");
    txtAmount.SetText(QString::number(ticket.quantity));
    imgRarity.SetShown(false);
    imgBackground.SetSprite(GameDataConfig::Instance().GetBackgroundShopItem(RarityType::NONE));
    DownloadSpriteManager::Instance()->GetTicketAvatar(ticket.img, Awaited(imgAvatar));
}

void ItemDetails::SetOwner(const QString& name) {
    txtOwner.SetText(RichText::Escape(StringUtils::GetStringName(name)));
}

QString ItemDetails::EffectsOf(const WeaponData& piece) {
    QStringList lines;
    // Each effect is taken as a copy, because remove edits the string in place and the piece must
    // stay unchanged.
    for (AttributeDatas effect : piece.effect.attributes)
        lines << effect.effect_type + ": " + effect.effect_text.remove("Ability ");
    return lines.isEmpty() ? "No effect" : lines.join(u'\n');
}

void ItemDetails::ShowCommon(const IItemData& item, const QString& type, int id, const QString& attribute) {
    const GameDataConfig& config = GameDataConfig::Instance();
    imgBackground.SetSprite(config.GetBackgroundShopItem(item.RarityType()));
    imgRarity.SetSprite(config.GetRarityImage(item.RarityType()));
    imgRarity.SetShown(true);
    starElement.Init(item.level);
    txtName.SetText(RichText::Escape(item.name));
    txtType.SetText(type);
    txtId.SetText(QString::number(id));
    txtLabelAmount.SetText("Rarity:");
    txtAmount.SetText(EnumName(item.RarityType()));
    txtAttribute.SetText(attribute);
    txtAttribute.SetShown(true);
    txtDescription.SetText(item.description);
}

}  // namespace Trovenna
