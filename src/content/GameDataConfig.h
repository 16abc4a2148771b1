#pragma once

#include <utility>

#include "api/records/ItemRecords.h"
#include "content/DataAsset.h"

namespace Trovenna {
using namespace engine;

/// Where a guild member's horse is.
enum class GuildFarmMyHorseStatus { IN_FARM, GUILD_FARM, ON_MARKET, RENTING };

/// Pictures and colours for what the server's records say of horses, items and currencies. A key that isn't
/// in a table gives no picture.
class GameDataConfig {
public:
    static const GameDataConfig& Instance();
    explicit GameDataConfig(const Json& tables);

    /// White where no range holds the value; of ranges that overlap the later one counts.
    QColor GetEnergyBarColor(int value) const;
    Sprite GetRarityImage(RarityType rarity) const { return rarityConfig.value(rarity); }
    Sprite GetDopingUsedImage(int level) const { return dopingUsedConfig.value(level); }
    Sprite GetLeaderboardBarConfig(int position) const { return leaderboardBarConfig.value(position); }
    Sprite GetIconCurrency(const QString& currency) const { return iconCurrencyConfig.value(currency); }
    Sprite GetBackgroundShopItem(RarityType rarity) const { return _dicBgShopItem.value(rarity); }
    Sprite GetBackgroundCardItem(RarityType rarity) const { return _dicBgCardItem.value(rarity); }
    Sprite GetGuildStatusSprite(GuildFarmMyHorseStatus status) const {
        return guildStatusConfig.value(status);
    }
    /// The two colours of a status; those of the first status for one that isn't in the table.
    std::pair<QColor, QColor> GetLendingStatusColor(const QString& status) const;

private:
    struct EnergyBar {
        QColor m_color;
        double min;
        double max;
    };
    struct LendingStatusData {
        QString Status;
        QColor Color1;
        QColor Color2;
    };

    QList<EnergyBar> energyBarConfig;
    QList<LendingStatusData> lendingStatusDatas;
    QHash<RarityType, Sprite> rarityConfig;
    QHash<int, Sprite> dopingUsedConfig;
    QHash<int, Sprite> leaderboardBarConfig;
    QHash<GuildFarmMyHorseStatus, Sprite> guildStatusConfig;
    QHash<QString, Sprite> iconCurrencyConfig;
    QHash<RarityType, Sprite> _dicBgShopItem;
    QHash<RarityType, Sprite> _dicBgCardItem;
};

}  // namespace Trovenna
