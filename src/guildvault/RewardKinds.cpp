/*
 * Translates between the server's words for rewards, the vault's item types, the drop-down's
 * positions and the pictures shown for them. The drop-down is driven by a single table, while the
 * server's words are matched exactly, including case.
 */
#include "guildvault/RewardKinds.h"

#include "base/Currency.h"
#include "content/GameDataConfig.h"
#include "content/SpriteManager.h"
#include "engine/data/EnumNames.h"

namespace Trovenna {

namespace {

struct RewardTypeOption {
    GuildVaultItemType type;
    const char* text;
    const char* picture;
};

// A row's position is its index in the drop-down. Options(), TypeAt() and IndexOf() all work from
// this table, so rows can be moved without the three falling out of step.
constexpr RewardTypeOption RewardTypeOptions[] = {
    {GuildVaultItemType::NFT, "NFT Item", "ARMOR"},
    {GuildVaultItemType::NFT_TICKET, "Ticket", "GOLD"},
    {GuildVaultItemType::NON_NFT, "Booster", "ENERGY"},
    {GuildVaultItemType::COIN, "Coin", "ORVA_NEW"},
};

}  // namespace

bool ItemRewardKind::IsNft(const QString& item_type) {
    return item_type == HEAD || item_type == BODY || item_type == LEG || item_type == SKIN;
}

bool ItemRewardKind::IsNonNft(const QString& item_type) {
    return item_type == BOOSTER;
}

bool ItemRewardKind::IsNftTicket(const QString& item_type) {
    return item_type == TICKET;
}

bool ItemRewardKind::IsCoin(const QString& item_type) {
    return item_type == COIN;
}

GuildVaultItemType ItemRewardKind::TypeOf(const QString& item_type) {
    if (IsNftTicket(item_type)) return GuildVaultItemType::NFT_TICKET;
    if (IsNonNft(item_type)) return GuildVaultItemType::NON_NFT;
    return IsCoin(item_type) ? GuildVaultItemType::COIN : GuildVaultItemType::NFT;
}

std::vector<DropDown::Option> RewardTypeChoice::Options() {
    std::vector<DropDown::Option> options;
    for (const RewardTypeOption& option : RewardTypeOptions)
        options.push_back({option.text, RewardSprite(option.picture)});
    return options;
}

GuildVaultItemType RewardTypeChoice::TypeAt(int index) {
    // An index outside the table, such as -1 or 4, gives NFT instead of reading past the end.
    return index >= 0 && index < std::ssize(RewardTypeOptions) ? RewardTypeOptions[index].type
                                                               : GuildVaultItemType::NFT;
}

int RewardTypeChoice::IndexOf(GuildVaultItemType type) {
    // The distance from the table's start is the index: COIN gives 3. A type without a row would
    // give 4, the table's size.
    return int(std::ranges::find(RewardTypeOptions, type, &RewardTypeOption::type) - RewardTypeOptions);
}

Sprite RewardSprite(const QString& kind) {
    return SpriteManager::Instance()->GetGuildRewardItemSprite(Currency::Code(kind));
}

Sprite RaritySprite(const QString& rarity) {
    const auto type = EnumFromName<RarityType>(rarity);
    // The value is turned back into its name and compared with the input, so text that names no
    // rarity gets an empty sprite and not the badge of whatever value the lookup returned.
    return EnumName(type) == rarity ? GameDataConfig::Instance().GetRarityImage(type) : Sprite();
}

}  // namespace Trovenna
