#pragma once

#include "guildvault/RewardKinds.h"
#include "guildvault/donation/GiftChoice.h"
#include "kit/Action.h"

/// How each kind of gift gets to a guild's vault. In-game coins and boosters move at once; all else goes by
/// the wallet.
namespace Trovenna::GiftRequests {

Action::Steps ForCoins(int guildId, const QString& currency, double amount);
Action::Steps ForItems(int guildId, GuildVaultItemType kind, const QList<Gift>& gifts);

}  // namespace Trovenna::GiftRequests
