#pragma once

#include <QStringList>

#include "engine/controls/DropDown.h"

// The words that all screens of the vault and its rewards share.
namespace Trovenna {
using namespace engine;

/// The four kinds of things that a vault keeps.
enum class GuildVaultItemType { COIN, NFT, NON_NFT, NFT_TICKET };

/// What the server calls the kinds in a reward.
namespace ItemRewardKind {

inline const QString HEAD = "HEAD";
inline const QString BODY = "BODY";
inline const QString LEG = "LEG";
inline const QString SKIN = "SKIN";
inline const QString BOOSTER = "BOOSTER";
inline const QString TICKET = "TICKET";
inline const QString COIN = "COIN";

bool IsNft(const QString& item_type);
bool IsNonNft(const QString& item_type);
bool IsNftTicket(const QString& item_type);
bool IsCoin(const QString& item_type);

/// What is of no kind counts as an NFT item.
GuildVaultItemType TypeOf(const QString& item_type);

}  // namespace ItemRewardKind

/// The drop-down in which a reward's kind is chosen. Its order is not that of GuildVaultItemType.
namespace RewardTypeChoice {

std::vector<DropDown::Option> Options();
GuildVaultItemType TypeAt(int index);
int IndexOf(GuildVaultItemType type);

}  // namespace RewardTypeChoice

/// Of a body part, a booster collection, a ticket type, or a coin by its name or code.
Sprite RewardSprite(const QString& kind);
/// The badge for "COMMON" to "MYTHIC"; none for any other text.
Sprite RaritySprite(const QString& rarity);

}  // namespace Trovenna
