#pragma once

#include "api/records/GuildRecords.h"
#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "kit/Action.h"
#include "kit/Reading.h"

namespace Trovenna {

/// What one level allows a guild, and what it brings.
class GuildLevelFigures : public Control {
public:
    using Control::Control;

    Text level{this, "level"};
    Text managers{this, "managers"};
    Text members{this, "members"};
    Text horses{this, "horses"};
    Text changeNameDiscount{this, "changeNameDiscount"};
    Text levelUpDiscount{this, "levelUpDiscount"};
    Text expBonus{this, "expBonus"};
    Text attributeBuff{this, "attributeBuff"};

    void Show(const GuildUpgradingInfo& info);
};

/// Sets the guild's level beside the next one, and buys that with the guild's revenue.
class GuildSettingUpgrade : public Control {
public:
    GuildSettingUpgrade(Component* owner, const QString& name);

    GuildLevelFigures present{this, "present"};
    GuildLevelFigures next{this, "next"};
    Text _textFeeToUpgrade{this, "_textFeeToUpgrade"};
    Control objMaxLevel{this, "objMaxLevel"};
    Button _btnEdit{this, "_btnEdit"};
    Text _textButtonEdit{this, "_textButtonEdit"};
    Button _btnUpgrade{this, "_btnUpgrade"};
    Button _btnCancel{this, "_btnCancel"};
    Button btnRetry{this, "btnRetry"};

    void Setup(int guildId);

private:
    void Load();
    void ShowLevels(const GuildUpgradingData& levels);
    void ControlEditUI(bool isEditUI);
    void ConfirmToUpgradeGuild();
    void OnUpgraded(const QString& level);

    int mGuildId = 0;
    std::optional<GuildUpgradingInfo> m_nextLevel;  ///< none while it is being read
    Reading m_levels{this};
    Action m_upgrade{this};
};

}  // namespace Trovenna
