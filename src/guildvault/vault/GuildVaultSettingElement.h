#pragma once

#include <variant>

#include "api/records/GuildVaultRecords.h"
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/List.h"
#include "engine/controls/Text.h"

namespace Trovenna {
using namespace engine;

/// One line of the vault's books, of any kind.
using IGuildVaultReward = std::variant<GuildVaultCoinRewardRecord, GuildVaultNftRewardRecord,
                                       GuildVaultNonNftRewardRecord, GuildVaultNftTicketRewardRecord>;

struct GuildVaultSettingData {
    int Index = 0;  ///< among all pages
    IGuildVaultReward GuildVaultReward;
};

/// A row of the vault: how much there is of one thing, how much of it is promised, and how much was paid out.
class GuildVaultSettingElement : public Cell<GuildVaultSettingData> {
public:
    static bool IsSame(const GuildVaultSettingData& before, const GuildVaultSettingData& now);

    Text _textNo{this, "_textNo"};
    Image _imgIcon{this, "_imgIcon"};
    Text _textType{this, "_textType"};
    Text _textItem{this, "_textItem"};
    Image _imgRarity{this, "_imgRarity"};
    Text _textRarity{this, "_textRarity"};
    Text _textQuantity{this, "_textQuantity"};
    Text _textInUse{this, "_textInUse"};
    Text _textTotalReward{this, "_textTotalReward"};
    Button _btnShowDetail{this, "_btnShowDetail"};  ///< only NFT items have something behind their row

    void OnCreated() override;
    void UpdateContent(const std::shared_ptr<GuildVaultSettingData>& item) override { Setup(*item); }
    void Setup(const GuildVaultSettingData& data);

private:
    void Show(const GuildVaultCoinRewardRecord& coins);
    void Show(const GuildVaultNftRewardRecord& items);
    void Show(const GuildVaultNonNftRewardRecord& boosters);
    void Show(const GuildVaultNftTicketRewardRecord& tickets);
    void ShowNames(const QString& type, const QString& item = {}, const QString& rarity = {});
    void ShowCounts(int quantity, int inUse, int totalReward);
    void OnShowDetail();

    GuildVaultSettingData mCachedGuildVaultSettingData;
};

}  // namespace Trovenna
