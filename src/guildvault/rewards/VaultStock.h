#pragma once

#include <map>

#include "engine/data/Decimal.h"
#include "engine/data/ParameterTable.h"
#include "guildvault/RewardKinds.h"
#include "kit/Reading.h"

namespace Trovenna {

/// So much of one thing of the vault: what lies there free, or what a place in a race is to win of it.
struct ItemRewardInfoSaved {
    GuildVaultItemType type = GuildVaultItemType::NFT;
    int Id = 0;        ///< of the item, the booster or the ticket; a coin has none
    QString ItemName;  ///< of a ticket its type, of a coin its code; empty while nothing is chosen
    QString img;       ///< of an NFT item or a booster
    Decimal Amount;
    QString rarity;  ///< of an NFT item

    bool IsNft() const { return type == GuildVaultItemType::NFT; }
    bool IsCoin() const { return type == GuildVaultItemType::COIN; }
    bool IsChosen() const { return !ItemName.isEmpty() && (Id > 0 || IsCoin()); }
    /// NFT items share their names.
    bool IsSameThing(const ItemRewardInfoSaved& other) const {
        return type == other.type && (IsNft() ? Id == other.Id : ItemName == other.ItemName);
    }
};

/// What the guild's vault holds free, as far as the first hundred of each kind tell.
class VaultStock {
public:
    explicit VaultStock(Referable* owner);

    Signal<> changed;  ///< a kind has been read, or could not be

    void ReadMissing(int guildId);  ///< the kinds of which nothing is known
    void Forget();
    bool IsReading() const;
    bool HasFailed(GuildVaultItemType type) const { return m_shelves.at(type).hasFailed; }
    bool HasFailed() const;  ///< for any kind

    const QList<ItemRewardInfoSaved>& Of(GuildVaultItemType type) const { return m_shelves.at(type).things; }
    /// A booster, a ticket or a coin. Where the vault has none, nothing is chosen in what comes back.
    ItemRewardInfoSaved Find(GuildVaultItemType type, const QString& name) const;

private:
    struct Shelf {
        Reading reading;
        QList<ItemRewardInfoSaved> things;
        bool hasFailed = false;  ///< then it only looks empty
    };

    template <class Response>
    void ReadIfMissing(GuildVaultItemType type,
                       void (*endpoint)(int, const ParameterTable&, const CallbackFor<Response>&),
                       int guildId);

    std::map<GuildVaultItemType, Shelf> m_shelves;
};

}  // namespace Trovenna
