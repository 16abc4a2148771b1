/*
 * Turns the GameDataConfig table into sprites and colours that are looked up by the server's
 * values. Everything is converted once in the constructor, and the shared instance is const, so
 * lookups change nothing. Most tables are plain maps; energy and lending colours are searched in
 * lists, where the order of the entries matters.
 */
#include "content/GameDataConfig.h"

namespace Trovenna {

using namespace DataAsset;

const GameDataConfig& GameDataConfig::Instance() {
    // Created at the first call; later changes to the table have no effect on it.
    static const GameDataConfig config(Load("GameDataConfig"));
    return config;
}

GameDataConfig::GameDataConfig(const Json& tables)
    : energyBarConfig(ToList(tables["energyBarConfig"],
                             [](const Json& range) {
                                 // The values follow the order of the fields in EnergyBar, as they
                                 // are assigned by position.
                                 return EnergyBar{ToColour(range["m_color"]), range["min"].ToDouble(),
                                                  range["max"].ToDouble()};
                             })),
      lendingStatusDatas(ToList(tables["lendingStatusDatas"],
                                [](const Json& status) {
                                    return LendingStatusData{status["Status"].ToText(),
                                                             ToColour(status["Color1"]),
                                                             ToColour(status["Color2"])};
                                })),
      rarityConfig(ToMap<RarityType>(tables["rarityConfig"], ToSprite)),
      dopingUsedConfig(ToMap<int>(tables["dopingUsedConfig"], ToSprite)),
      leaderboardBarConfig(ToMap<int>(tables["leaderboardBarConfig"], ToSprite)),
      guildStatusConfig(ToMap<GuildFarmMyHorseStatus>(tables["guildStatusConfig"], ToSprite)),
      iconCurrencyConfig(ToMap<QString>(tables["iconCurrencyConfig"], ToSprite)),
      _dicBgShopItem(ToMap<RarityType>(tables["_dicBgShopItem"], ToSprite)),
      _dicBgCardItem(ToMap<RarityType>(tables["_dicBgCardItem"], ToSprite)) {}

QColor GameDataConfig::GetEnergyBarColor(int value) const {
    QColor colour = Qt::white;
    for (const EnergyBar& range : energyBarConfig)
        if (range.min <= value && value < range.max) colour = range.m_color;
    return colour;
}

std::pair<QColor, QColor> GameDataConfig::GetLendingStatusColor(const QString& status) const {
    const auto found = std::find_if(lendingStatusDatas.begin(), lendingStatusDatas.end(),
                                    [&](const LendingStatusData& data) { return data.Status == status; });
    // The comparison is exact, including letter case. With an empty list, value(0) gives a default
    // record and so two invalid colours.
    const LendingStatusData data = found == lendingStatusDatas.end() ? lendingStatusDatas.value(0) : *found;
    return {data.Color1, data.Color2};
}

}  // namespace Trovenna
