/*
 * Lists the single NFT items that share one set name, rarity and type in a guild's vault. Opening
 * the popup builds its title from the properties, tells the paged list how to fetch and wrap
 * records, and then starts it at page 1. Each wrapped record reaches a cell, which draws itself
 * from it.
 */
#include "guildvault/vault/GuildVaultDonationDetailPopup.h"

#include "api/GuildApiHelper.h"
#include "guildvault/RewardKinds.h"
#include "kit/Pictures.h"

namespace Trovenna {

void GuildVaultDonationDetailElement::Setup(int index, const GuildVaultNftDetailRecord& record) {
    // Places count from 0, so place 0 is shown as 1.
    _textNo.SetText(QString::number(index + 1));
    _textItemName.SetText(RichText::Escape(record.name));
    _textItemType.SetText(RichText::Escape(record.body_part));
    _imgRarity.SetSprite(RaritySprite(EnumName(EnumFromName<RarityType>(record.rarity_type))));
    DownloadSpriteManager::Instance()->GetDopingAvatar(record.img, Awaited(_imgAvatar));
}

void GuildVaultDonationDetailPopup::AddListeners() {
    items.manner = Reading::Quiet;
    for (Button* button : {&_btnClose, &_btnOk}) button->clicked.AddListener(this, [this] { UI_Close(); });
}

void GuildVaultDonationDetailPopup::OnPropertiesSet() {
    const GuildVaultDonationDetailPopupProperties& group = Properties();
    _textTitle.SetText(RichText::Escape(QStringList{group.Rarity, group.SetName, group.ItemType}.join(u' ')));
    // The guild id is copied into the closure, so later pages ask for the same guild whatever
    // happens to the properties.
    items.From(
        [id = group.GuildId](const ParameterTable& query,
                             const CallbackFor<GuildVaultNftDetailResponse>& answer) {
            GuildApiHelper::GetGuildVaultNftDetail(id, query, answer);
        },
        [](const GuildVaultNftDetailRecord& record, int place) {
            return std::make_shared<GuildVaultDonationDetailElement::Item>(place, record);
        });
    // The three group values travel with the query, so the answer is narrowed to the row that was
    // clicked.
    items.Start({{"page", 1},
                 {"limit", 50},
                 {"setName", group.SetName},
                 {"rarity", group.Rarity},
                 {"type", group.ItemType}});
}

}  // namespace Trovenna
