/*
 * Draws one row of the vault from a variant that holds a coin, NFT, booster or ticket record.
 * Setup keeps a copy of the data, shows what all kinds share and lets std::visit pick the Show
 * overload for the rest. A click on the detail button goes back to the kept copy and opens the
 * popup with the single items of that row.
 */
#include "guildvault/vault/GuildVaultSettingElement.h"

#include "base/Currency.h"
#include "base/StringUtils.h"
#include "guildvault/RewardKinds.h"
#include "guildvault/vault/GuildVaultDonationDetailPopup.h"
#include "guildvault/vault/OwnGuild.h"
#include "kit/Navigation.h"
#include "kit/Pictures.h"

namespace Trovenna {

// Compares what a row is about, not its numbers: index, quantity, in use and total reward are left
// out. A COMMON HEAD of one set thus stays the same row when its quantity goes from 3 to 4, but a
// RARE one is another row.
bool GuildVaultSettingElement::IsSame(const GuildVaultSettingData& before, const GuildVaultSettingData& now) {
    const auto kind = [](const auto& record) -> QStringList {
        // The fields a record has decide the branch at compile time, so a new record type must
        // have one of the tested fields or a ticket_type to compile here. Every branch gives a
        // QStringList, which lets the two visits be compared.
        if constexpr (requires { record.coin_type; })
            return {record.coin_type};
        else if constexpr (requires { record.body_part; })
            return {record.body_part, record.set_name, record.rarity_type};
        else if constexpr (requires { record.booster_id; })
            return {record.type, record.name};
        else
            return {record.ticket_type};
    };
    return std::visit(kind, before.GuildVaultReward) == std::visit(kind, now.GuildVaultReward);
}

void GuildVaultSettingElement::OnCreated() {
    _btnShowDetail.clicked.AddListener(this, &GuildVaultSettingElement::OnShowDetail);
}

void GuildVaultSettingElement::Setup(const GuildVaultSettingData& data) {
    // The copy must be renewed with each Setup, because OnShowDetail reads it at the time of the
    // click.
    mCachedGuildVaultSettingData = data;
    _textNo.SetText(QString::number(data.Index + 1));
    // OnShowDetail relies on this: it takes the NFT record out of the variant without asking for
    // the kind first.
    _btnShowDetail.SetShown(std::holds_alternative<GuildVaultNftRewardRecord>(data.GuildVaultReward));
    std::visit([this](const auto& record) { Show(record); }, data.GuildVaultReward);
}

void GuildVaultSettingElement::Show(const GuildVaultCoinRewardRecord& coins) {
    _imgIcon.SetSprite(RewardSprite(coins.coin_type));
    ShowNames(Currency::Name(coins.coin_type));
    _textQuantity.SetText(StringUtils::GetNumberFormat(coins.quantity));
    _textInUse.SetText(StringUtils::GetNumberFormatWithoutThousandComma(coins.in_use));
    _textTotalReward.SetText(StringUtils::GetNumberFormat(coins.total_reward));
}

void GuildVaultSettingElement::Show(const GuildVaultNftRewardRecord& items) {
    _imgIcon.SetSprite(RewardSprite(items.body_part));
    ShowNames(items.body_part, items.set_name, items.rarity_type);
    ShowCounts(items.quantity, items.in_use, items.total_reward);
}

void GuildVaultSettingElement::Show(const GuildVaultNonNftRewardRecord& boosters) {
    // Boosters bring the address of their own picture, so it is requested through the download
    // manager rather than looked up by name as for the other kinds.
    DownloadSpriteManager::Instance()->GetDopingAvatar(boosters.img, Awaited(_imgIcon));
    ShowNames(boosters.type, boosters.name);
    ShowCounts(boosters.quantity, boosters.in_use, boosters.total_reward);
}

void GuildVaultSettingElement::Show(const GuildVaultNftTicketRewardRecord& tickets) {
    _imgIcon.SetSprite(RewardSprite(tickets.ticket_type));
    ShowNames(tickets.ticket_type);
    ShowCounts(tickets.quantity, tickets.in_use, tickets.total_reward);
}

// Names left out arrive as empty strings and are still written. A row that showed an NFT before
// and a coin now therefore keeps neither the old item name nor the old rarity text.
void GuildVaultSettingElement::ShowNames(const QString& type, const QString& item, const QString& rarity) {
    _textType.SetText(RichText::Escape(type));
    _textItem.SetText(RichText::Escape(item));
    _textRarity.SetText(RichText::Escape(rarity));
    _imgRarity.SetSprite(RaritySprite(rarity));
}

void GuildVaultSettingElement::ShowCounts(int quantity, int inUse, int totalReward) {
    _textQuantity.SetText(QString::number(quantity));
    _textInUse.SetText(QString::number(inUse));
    _textTotalReward.SetText(QString::number(totalReward));
}

void GuildVaultSettingElement::OnShowDetail() {
    // std::get throws std::bad_variant_access for any other kind, so the button must stay hidden
    // on rows without an NFT record.
    const auto& items = std::get<GuildVaultNftRewardRecord>(mCachedGuildVaultSettingData.GuildVaultReward);
    auto detail = std::make_shared<GuildVaultDonationDetailPopupProperties>();
    // The guild id is not part of the row, so it is read at the click; it is 0 while no guild is
    // known.
    detail->GuildId = OwnGuild::Id();
    detail->Rarity = items.rarity_type;
    detail->ItemType = items.body_part;
    detail->SetName = items.set_name;
    OpenPopup(ScreenIds::GuildVaultDonationDetailPopup, detail);
}

}  // namespace Trovenna
